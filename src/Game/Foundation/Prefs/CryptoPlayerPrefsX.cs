namespace Kestrane.Game.Foundation.Prefs;

/// <summary>Keeps lists of short texts in <see cref="CPlayerPrefs"/>.</summary>
/// <remarks>
/// Stored are, in Base64, a mark and the length of each text; then "|" and the texts, one right behind the other.
/// </remarks>
public static class CryptoPlayerPrefsX
{
    const byte TextList = 3;
    const int MostLetters = byte.MaxValue;

    /// <summary>Stores a list. False, and nothing happens, when it is empty or holds something that does not fit.</summary>
    public static bool SetStringArray(string key, IReadOnlyList<string?> array)
    {
        var fault = array.Count == 0 ? "The string array cannot have 0 entries when setting "
            : array.Contains(null) ? "Can't save null entries in the string array when setting "
            : array.Any(text => text!.Length > MostLetters) ? "Strings cannot be longer than 255 characters when setting "
            : null;
        if (fault is not null)
        {
            Log.Error(fault + key);
            return false;
        }
        byte[] head = [TextList, .. array.Select(text => (byte)text!.Length)];
        CPlayerPrefs.SetString(key, $"{Convert.ToBase64String(head)}|{string.Concat(array)}");
        return true;
    }

    /// <summary>The list under a key; empty when there is none that can be read.</summary>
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
        if (head[0] != TextList)
        {
            Log.Error(key + " is not a string array");
            return [];
        }
        return [.. head[1..size].Select(length => stored[start..(start += length)])];
    }
}
