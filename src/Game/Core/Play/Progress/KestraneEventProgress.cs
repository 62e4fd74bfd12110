namespace Kestrane.Game.Core.Play.Progress;

/// <summary>The level by which events are opened to a player and made harder.</summary>
public static class KestraneEventProgress
{
    const string LevelKey = "currentLevel";

    public static int GetSharedEventLevel() =>
        Math.Max(Math.Max(GameState.CurrentLevel, Prefs.UnlockedLevel), Math.Max(0, QVPrefs.GetInt(LevelKey)));

    public static int GetJigsawEventLevel() => Math.Max(GetSharedEventLevel(), GameState.CurrentLevel + 1);

    /// <summary>Lets features that keep a level of their own know a higher one.</summary>
    public static void SyncLegacyLevelPrefs()
    {
        var level = GetSharedEventLevel();
        SyncPrefIfLower(LevelKey, level);
        SyncPrefIfLower("PQ_CurrentLevel", level);
    }

    static void SyncPrefIfLower(string key, int value)
    {
        if (QVPrefs.GetInt(key) < value)
            QVPrefs.SetInt(key, value);
    }
}
