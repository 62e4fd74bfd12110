/*
 * Keeps settings in two stores: PrefFile, which belongs to the player's saves, and the engine's
 * Preferences. The typed methods hand their Preferences accessor to Get and Set, which ask IsEarly
 * for the store to use. An early key is remembered in EarlyKeys and stays with Preferences even
 * after loading; for other keys, Get moves a value that only Preferences has into PrefFile. Writes
 * to early keys also go through EarlyKeys, which repeats them in PrefFile once the saves have
 * loaded.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Kestrane.Game.Foundation.Prefs;

/// <summary>
/// The game's small settings and flags, stored with the player's saves. A key that is used before the saves have loaded, or that
/// is forced, is served by the engine's preferences for the rest of the run.
/// </summary>
/// <remarks>The first read after loading stores its result, even if that is the caller's default.</remarks>
public static partial class QVPrefs
{
    public const string SaveKey = "PrefData";

    /// <summary>
    /// Month first, as the invariant culture parses it: 03/04 is 4 March. Fractions of a second and
    /// the time zone are not kept.
    /// </summary>
    const string DateFormat = "MM/dd/yyyy HH:mm:ss";

    static readonly PerGame<EarlyKeys> early = new(() => new());

    static SaveFile PrefFile => SaveFileManager.GetSaveFile(SaveKey, useValueCache: true, cacheCapacity: 20);

    public static int GetInt(string key, int defaultValue = 0, bool forcePlayerPrefs = false) =>
        Get(key, forcePlayerPrefs, defaultValue, Preferences.GetInt);

    public static void SetInt(string key, int value, bool forcePlayerPrefs = false) =>
        Set(key, forcePlayerPrefs, value, Preferences.SetInt);

    public static float GetFloat(string key, float defaultValue = 0, bool forcePlayerPrefs = false) =>
        Get(key, forcePlayerPrefs, defaultValue, Preferences.GetFloat);

    public static void SetFloat(string key, float value, bool forcePlayerPrefs = false) =>
        Set(key, forcePlayerPrefs, value, Preferences.SetFloat);

    public static string GetString(string key, string defaultValue = "", bool forcePlayerPrefs = false) =>
        Get(key, forcePlayerPrefs, defaultValue, Preferences.GetString);

    public static void SetString(string key, string value, bool forcePlayerPrefs = false) =>
        Set(key, forcePlayerPrefs, value, Preferences.SetString);

    /// <summary>
    /// Preferences holds a flag as a number, of which only 1 is true; PrefFile holds it as a bool.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false, bool forcePlayerPrefs = false) =>
        Get(key, forcePlayerPrefs, defaultValue, (key, otherwise) => Preferences.GetInt(key, otherwise ? 1 : 0) == 1);

    public static void SetBool(string key, bool value, bool forcePlayerPrefs = false) =>
        Set(key, forcePlayerPrefs, value, (key, value) => Preferences.SetInt(key, value ? 1 : 0));

    public static int[] GetIntArr(string key, int defaultLen = 0, int defaultVal = 0, bool forcePlayerPrefs = false)
    {
        if (IsEarly(key, forcePlayerPrefs))
            return GetIntArrFromPref(key, defaultLen, defaultVal);
        if (PrefFile.Get<int[]>(key) is { } known)
            return known;
        // The saves have no array yet, so the one from Preferences, or the default, becomes the
        // saved one. The text in Preferences is not deleted here, but the saved array is found
        // first from now on.
        var moved = GetIntArrFromPref(key, defaultLen, defaultVal);
        PrefFile.Set(key, moved);
        return moved;
    }

    public static void SetIntArr(string key, int[] value, bool forcePlayerPrefs = false) =>
        Set(key, forcePlayerPrefs, value, (key, value) => Preferences.SetString(key, IntArrToStr(value)));

    public static bool HasKey(string key, bool forcePlayerPrefs = false)
    {
        // A value that has not been moved yet counts as well. Before loading, a key that only the
        // saves hold is reported as missing; asking does not make it early.
        var onPlatform = Preferences.Has(key);
        if (forcePlayerPrefs || early.Value.Contains(key))
            return onPlatform;
        if (SaveFileManager.IsLoaded)
            return onPlatform || PrefFile.IsSet(key);
        Log.Warning($"Checking key for early access: {key}");
        return onPlatform;
    }

    public static void DeleteKey(string key, bool forcePlayerPrefs = false)
    {
        // Both stores must lose the key, as a value left in Preferences would be moved into the
        // saves by the next Get.
        Preferences.Delete(key);
        if (forcePlayerPrefs)
            return;
        if (!SaveFileManager.IsLoaded && !early.Value.Contains(key))
            Log.Warning($"Flagging key for early access: {key}");
        early.Value.NoteWrite(key, () => PrefFile.Delete(key));
    }

    /// <summary>
    /// Stops at the bounds: 95 + 10 with a maximum of 100 stores 100. Math.Clamp throws if minValue
    /// exceeds maxValue, before a new value is stored.
    /// </summary>
    public static int Increment(
        string key, int amount = 1, int minValue = int.MinValue, int maxValue = int.MaxValue, int defaultValue = 0) =>
        Store(key, Math.Clamp(unchecked(GetInt(key, defaultValue) + amount), minValue, maxValue));

    /// <summary>
    /// The lower priority gives Increment(key) to the int overload, as the call would otherwise be
    /// ambiguous; this one is chosen when an argument is a float.
    /// </summary>
    [OverloadResolutionPriority(-1)]
    public static float Increment(
        string key, float amount = 1, float minValue = float.MinValue, float maxValue = float.MaxValue, float defaultValue = 0) =>
        Store(key, Math.Clamp(GetFloat(key, defaultValue) + amount, minValue, maxValue));

    public static DateTime GetDate(string dateKey, DateTime defaultValue)
    {
        var text = GetString(dateKey);
        if (text.Length == 0)
        {
            // Later calls return this same moment, cut to whole seconds, even if they pass another
            // default.
            SetDate(dateKey, defaultValue);
            return defaultValue;
        }
        try
        {
            return DateTime.Parse(text, CultureInfo.InvariantCulture);
        }
        catch (FormatException e)
        {
            Log.Error($"Error parsing saved date for key {dateKey}: {text}\n{e.Message}");
            return defaultValue;
        }
    }

    public static void SetDate(string dateKey, DateTime value) =>
        SetString(dateKey, value.ToString(DateFormat, CultureInfo.InvariantCulture));

    /// <summary>Writes numbers as "[1,2,3]".</summary>
    public static string IntArrToStr(int[] arr) => $"[{string.Join(',', arr)}]";

    /// <summary>Parses numbers written as "[1,2,3]"; a malformed element counts as 0.</summary>
    public static int[] IntArrFromStr(string? arr) =>
        arr is null or "" or "[]"
            ? []
            : [.. arr.Replace("[", "").Replace("]", "").Split(',')
                .Select(each => int.TryParse(each, out var number) ? number : 0)];

    /// <summary>
    /// A stored "[]" is not empty text, so it gives an empty array. Missing text gives the default:
    /// length 3 and value -1 make [-1, -1, -1].
    /// </summary>
    static int[] GetIntArrFromPref(string key, int defaultLen, int defaultVal) =>
        Preferences.GetString(key) is { Length: > 0 } text ? IntArrFromStr(text) : [.. Enumerable.Repeat(defaultVal, defaultLen)];

    static T Get<T>(string key, bool force, T otherwise, Func<string, T, T> fromPlatform)
    {
        if (IsEarly(key, force))
            return fromPlatform(key, otherwise);
        if (PrefFile.IsSet(key))
            return PrefFile.Get(key, otherwise)!;
        var value = fromPlatform(key, otherwise);
        PrefFile.Set(key, value);
        Preferences.Delete(key);
        return value;
    }

    static void Set<T>(string key, bool force, T value, Action<string, T> toPlatform)
    {
        if (!IsEarly(key, force))
        {
            PrefFile.Set(key, value);
            return;
        }
        toPlatform(key, value);
        if (!force)
            early.Value.NoteWrite(key, () => PrefFile.Set(key, value));
    }

    /// <summary>
    /// Answers and also marks: an unforced key met before loading is added and stays early
    /// afterwards. False therefore means that the saves have loaded, which callers rely on before
    /// they touch PrefFile.
    /// </summary>
    static bool IsEarly(string key, bool force)
    {
        if (force || early.Value.Contains(key))
            return true;
        if (SaveFileManager.IsLoaded)
            return false;
        early.Value.Add(key);
        Log.Warning($"Flagging key for early access: {key}");
        return true;
    }

    static int Store(string key, int value)
    {
        SetInt(key, value);
        return GetInt(key);
    }

    static float Store(string key, float value)
    {
        SetFloat(key, value);
        return GetFloat(key);
    }

    /// <summary>
    /// The keys that were used before the saves had loaded. Values written under them are copied into the saves as soon as
    /// possible; otherwise the next run would read an older value there.
    /// </summary>
    sealed class EarlyKeys
    {
        readonly HashSet<string> keys = [];
        readonly Dictionary<string, Action> writes = [];

        public bool Contains(string key) => keys.Contains(key);

        public void Add(string key) => keys.Add(key);

        /// <summary>
        /// Copies at once if the saves are loaded. Until then the last action for each key replaces
        /// earlier ones, so a deletion after a write leaves only the deletion.
        /// </summary>
        public void NoteWrite(string key, Action copy)
        {
            if (SaveFileManager.IsLoaded)
            {
                copy();
                return;
            }
            // Only the first waiting write registers CopyWrites, so that it is not registered
            // again for each key.
            if (writes.Count == 0)
                SaveFileManager.OnDataLoaded(CopyWrites);
            writes[key] = copy;
        }

        void CopyWrites()
        {
            foreach (var copy in writes.Values)
                copy();
            writes.Clear();
        }
    }
}
