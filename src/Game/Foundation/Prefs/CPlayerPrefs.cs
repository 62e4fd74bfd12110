/*
 * Turns values into text, scrambles and encrypts it as Modes says and hands it to the engine's
 * Preferences; reading undoes these steps in reverse. Integers and flags pass through the long
 * methods, and these and the strings end in Write and Read, while doubles go straight to
 * Preferences. Write and Open share the switches and the cipher in Modes, so a value reads back
 * correctly only under the modes it was written with. When a stored text cannot be opened, Read
 * falls back on the backup from Preferences.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Kestrane.Game.Foundation.Prefs;

/// <summary>
/// Encrypted preferences, which a player cannot change with a text editor: balances and the unfinished level. A plain copy of
/// each value is stored for support; the game never reads it.
/// </summary>
public static partial class CPlayerPrefs
{
    static readonly PerGame<Modes> modes = new(() => new());

    public static int GetInt(string key, int defaultValue = 0) => (int)GetLong(key, defaultValue);

    public static void SetInt(string key, int value) => SetLong(key, value);

    public static long GetLong(string key, long defaultValue = 0) =>
        long.TryParse(Read(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static void SetLong(string key, long value) => Write(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Reads a number that is stored unencrypted.</summary>
    public static double GetDouble(string key, double defaultValue = 0) =>
        !HasKey(key) ? defaultValue
        : double.TryParse(Preferences.GetString(key), CultureInfo.InvariantCulture, out var value) ? value
        : 0;

    public static void SetDouble(string key, double value) =>
        Preferences.SetString(key, value.ToString("R", CultureInfo.InvariantCulture));

    /// <summary>
    /// Only 1 is true: a stored 2 reads as false, and a missing or unreadable value gives the
    /// default.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue ? 1 : 0) == 1;

    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public static string GetString(string key, string defaultValue = "") => Read(key) ?? defaultValue;

    public static void SetString(string key, string value) => Write(key, value);

    public static bool HasKey(string key) => Preferences.Has(key);

    public static void DeleteKey(string key)
    {
        Preferences.Delete(key);
        // The readable copy would otherwise outlive its value.
        Preferences.Delete(CopyOf(key));
    }

    /// <summary>Starts writing the changes to disk.</summary>
    public static void Save() => Preferences.Save();

    /// <summary>Whether values are encrypted from now on, and expected to be so when read.</summary>
    public static void UseRijndael(bool on) => modes.Value.IsEncrypted = on;

    static string CopyOf(string key) => "c" + key;

    static void Write(string key, string value)
    {
        var text = modes.Value.Scramble(key, value);
        if (modes.Value.IsEncrypted)
            text = Convert.ToBase64String(modes.Value.Cipher.Seal(Encoding.UTF8.GetBytes(text)));
        Preferences.SetString(key, text);
        Preferences.SetString(CopyOf(key), value);
    }

    /// <summary>
    /// Null stands for missing and for unreadable, so callers give their default for either; an
    /// empty stored text counts as missing.
    /// </summary>
    static string? Read(string key)
    {
        var stored = Preferences.GetString(key);
        if (stored.Length == 0)
            return null;
        if (Open(key, stored) is { } value)
            return value;
        var before = Preferences.GetBackupString(key);
        // A backup equal to the text that has just failed would fail again, so it is not tried.
        if (before.Length == 0 || before == stored || Open(key, before) is not { } older)
            return null;
        // The backup becomes the current text, so the next read need not fall back again.
        Preferences.SetString(key, before);
        return older;
    }

    static string? Open(string key, string stored)
    {
        // Three failures become null: text that is not Base64, bytes that are too few or lack the
        // cipher's mark, and a failed authentication.
        try
        {
            if (modes.Value.IsEncrypted)
                stored = Encoding.UTF8.GetString(modes.Value.Cipher.Open(Convert.FromBase64String(stored)));
            return modes.Value.Scramble(key, stored);
        }
        catch (Exception e) when (e is FormatException or InvalidDataException or CryptographicException)
        {
            Log.Error($"[CPlayerPrefs] '{key}' cannot be read", e);
            return null;
        }
    }

    sealed class Modes
    {
        public bool IsEncrypted { get; set; } = true;

        /// <summary>
        /// The mask is 1 + key length % 15, so 1 to 15: under a key of six letters it is 7, and "1"
        /// is stored as "6".
        /// </summary>
        public bool IsScrambled { get; set; }

        public Cipher Cipher { get; set; } = new(Settings.Current.PreferencesPassword);

        // Its own inverse. Changing only the low bits never breaks a surrogate pair.
        public string Scramble(string key, string text) =>
            IsScrambled ? string.Concat(text.Select(letter => (char)(letter ^ (1 + key.Length % 15)))) : text;
    }
}
