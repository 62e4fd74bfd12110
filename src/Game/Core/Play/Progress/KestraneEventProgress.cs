namespace Kestrane.Game.Core.Play.Progress;

/// <summary>The level by which events are opened to a player and made harder.</summary>
public static class KestraneEventProgress
{
    public static int GetSharedEventLevel() => Prefs.UnlockedLevel;

    public static int GetJigsawEventLevel() => Prefs.UnlockedLevel + 1;

    /// <summary>
    /// Copies the reached level to where older versions look for it. <see cref="Prefs.UnlockedLevel"/> does so with every
    /// change and at every start.
    /// </summary>
    public static void SyncLegacyLevelPrefs()
    {
        if (!KestraneProgressSave.SavesLoaded)
            return;
        var (level, next) = (Prefs.UnlockedLevel, Prefs.UnlockedLevel + 1); // The story counts from 1.
        QVPrefs.SetInt("currentLevel", level);
        SyncPrefIfLower("PQ_HighestLevel", Math.Max(next, QVPrefs.GetInt("PQ_CurrentLevel")));
        QVPrefs.SetInt("PQ_CurrentLevel", next);
    }

    static void SyncPrefIfLower(string key, int value)
    {
        if (QVPrefs.GetInt(key) < value)
            QVPrefs.SetInt(key, value);
    }
}
