namespace Kestrane.Game.Foundation.Prefs;

/// <summary>Stores string arrays in <see cref="CPlayerPrefs"/>.</summary>
/// <remarks>The format: a type marker and each string's length, in Base64; then "|" and the concatenated strings.</remarks>
public static class CryptoPlayerPrefsX
{
    const byte StringArrayMarker = 3;
    const int MaxLength = byte.MaxValue;

    /// <summary>Stores an array. Returns false and stores nothing if it is empty or an element does not fit the format.</summary>
    public static bool SetStringArray(string key, IReadOnlyList<string?> array)
    {
        var fault = array.Count == 0 ? "The string array cannot have 0 entries when setting "
            : array.Contains(null) ? "Can't save null entries in the string array when setting "
            : array.Any(text => text!.Length > MaxLength) ? "Strings cannot be longer than 255 characters when setting "
            : null;
        if (fault is not null)
        {
            Log.Error(fault + key);
            return false;
        }
        byte[] head = [StringArrayMarker, .. array.Select(text => (byte)text!.Length)];
        CPlayerPrefs.SetString(key, $"{Convert.ToBase64String(head)}|{string.Concat(array)}");
        return true;
    }

    /// <summary>The array under a key; empty when it is missing or unreadable.</summary>
    public static string[] GetStringArray(string key)
    {
        if (!CPlayerPrefs.HasKey(key))
            return [];
        var stored = CPlayerPrefs.GetString(key);
        var start = stored.IndexOf('|') + 1;
        var head = new byte[stored.Length];
        if (start <= 4
            || !Convert.TryFromBase64String(stored[..(start - 1)], head, out var size)
            || head[1..size].Sum(length => length) != stored.Length - start)
        {
            Log.Error("Corrupt preference file for " + key);
            return [];
        }
        if (head[0] != StringArrayMarker)
        {
            Log.Error(key + " is not a string array");
            return [];
        }
        return [.. head[1..size].Select(length => stored[start..(start += length)])];
    }
}
