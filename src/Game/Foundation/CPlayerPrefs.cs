/*
 * Keeps typed values in Preferences as encrypted text. Every setter ends in Write, which seals the
 * UTF-8 bytes and stores them as Base64; every typed getter ends in Read, which undoes this and
 * gives null where there is no usable value, so that the caller's default applies. Whole numbers
 * and booleans travel as long, fractions as double.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Kestrane.Game.Foundation;

/// <summary>Preferences that a curious player cannot read or change with a text editor: balances and the unfinished level.</summary>
public static class CPlayerPrefs
{
    static readonly PerGame<Cipher> cipher = new(() => new(Settings.Current.PreferencesPassword));

    public static int GetInt(string key, int defaultValue = 0) => (int)GetLong(key, defaultValue);

    public static void SetInt(string key, int value) => SetLong(key, value);

    /// <summary>
    /// TryParse fails on null and on text that is no whole number, such as "1.5", and the default
    /// is returned.
    /// </summary>
    public static long GetLong(string key, long defaultValue = 0) =>
        long.TryParse(Read(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static void SetLong(string key, long value) => Write(key, value.ToString(CultureInfo.InvariantCulture));

    public static float GetFloat(string key, float defaultValue = 0) => (float)GetDouble(key, defaultValue);

    public static void SetFloat(string key, float value) => SetDouble(key, value);

    public static double GetDouble(string key, double defaultValue = 0) =>
        double.TryParse(Read(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>
    /// Written in the invariant culture, as it is read: a comma from the device's language would
    /// turn 1.5 into "1,5", which reads back as 15.
    /// </summary>
    public static void SetDouble(string key, double value) => Write(key, value.ToString("R", CultureInfo.InvariantCulture));

    /// <summary>
    /// Only a stored 1 is true; the default goes through the same numbers.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue ? 1 : 0) == 1;

    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public static string GetString(string key, string defaultValue = "") => Read(key) ?? defaultValue;

    public static void SetString(string key, string value) => Write(key, value);

    /// <summary>
    /// Looks at the key only: an entry that cannot be opened still counts as present, though the
    /// getters return the default.
    /// </summary>
    public static bool HasKey(string key) => Preferences.Has(key);

    public static void DeleteKey(string key) => Preferences.Delete(key);

    public static void DeleteAll() => Preferences.DeleteAll();

    /// <summary>Writes what has changed to the disk now.</summary>
    public static void Save() => Preferences.Flush();

    static void Write(string key, string value) =>
        Preferences.SetString(key, Convert.ToBase64String(cipher.Value.Seal(Encoding.UTF8.GetBytes(value))));

    static string? Read(string key)
    {
        var stored = Preferences.GetString(key);
        if (stored.Length == 0)
            return null;
        // Damaged Base64 raises FormatException. These failures are logged and treated as a
        // missing value, and the entry stays until it is written again or deleted.
        try
        {
            return Encoding.UTF8.GetString(cipher.Value.Open(Convert.FromBase64String(stored)));
        }
        catch (Exception e) when (e is FormatException or InvalidDataException or CryptographicException)
        {
            Log.Error($"[CPlayerPrefs] '{key}' cannot be read", e);
            return null;
        }
    }
}
