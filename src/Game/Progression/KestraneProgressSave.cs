using Kestrane.Game.Foundation;
using Kestrane.Game.Foundation.Saves;

namespace Kestrane.Game.Progression;

/// <summary>
/// Keeps how far the player is both with the saves and on this device. Where the two differ, the higher number holds.
/// </summary>
public static class KestraneProgressSave
{
    const string File = "kestrane_progress";

    static bool IsLoaded => SaveFileManager.LoadedStatus == LoadStatus.Loaded;

    public static int GetInt(string key, int defaultValue = 0)
    {
        var here = CPlayerPrefs.GetInt(key, defaultValue);
        if (!IsLoaded || !SaveFileManager.IsSet(key, File))
            return here;
        var saved = SaveFileManager.Get(key, defaultValue, File);
        return CPlayerPrefs.HasKey(key) ? Math.Max(saved, here) : saved;
    }

    public static void SetInt(string key, int value)
    {
        if (IsLoaded)
            SaveFileManager.Set(key, value, File);
        CPlayerPrefs.SetInt(key, value);
    }
}
