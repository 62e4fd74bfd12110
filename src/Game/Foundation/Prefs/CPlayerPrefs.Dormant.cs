using System.Globalization;

namespace Kestrane.Game.Foundation.Prefs;

/// <content>The game does not call these.</content>
public static partial class CPlayerPrefs
{
    public static float GetFloat(string key, float defaultValue = 0) =>
        float.TryParse(Read(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static void SetFloat(string key, float value) => Write(key, value.ToString("R", CultureInfo.InvariantCulture));

    public static void DeleteAll() => Preferences.DeleteAll();

    /// <summary>Whether values are also XOR-scrambled.</summary>
    public static void UseXor(bool on) => modes.Value.IsScrambled = on;

    /// <summary>Changes the salt; values written with the previous one can no longer be read.</summary>
    public static void SetSalt(string value) => modes.Value.Cipher = new(Settings.Current.PreferencesPassword + value);
}
