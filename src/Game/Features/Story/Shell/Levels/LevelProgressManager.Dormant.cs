/*
 * Lets the console read, unlock and wipe the story's progress, on the same stored keys that the
 * rest of the class writes as levels are started and won. Figures are worked out from those
 * counters at each read, so nothing has to be kept in step. Unlocking and wiping change the store
 * directly and raise no OnLevelCompleted.
 */
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <content>What the game does not call.</content>
public sealed partial class LevelProgressManager
{
    public int GamesPlayed => QVPrefs.GetInt(KEY_GAMES_PLAYED);

    /// <summary>In percent.</summary>
    public float WinRate => GamesPlayed == 0 ? 0 : 100f * GamesWon / GamesPlayed;

    public ProgressSummary GetProgressSummary() => new(HighestUnlockedLevel, TotalStars, GamesPlayed, GamesWon, WinRate);

    /// <summary>
    /// Level 1 counts as unlocked even if the stored highest level is 0.
    /// </summary>
    public bool IsLevelUnlocked(int levelNumber) => levelNumber <= Math.Max(1, HighestUnlockedLevel);

    /// <summary>Stores nothing: the losses are the games played less those won.</summary>
    public void RecordGameLost() => Log.Info($"[LevelProgressManager] {GamesPlayed - GamesWon} games not won");

    public void ResetLevelAttemptCount(int levelNumber)
    {
        if (levelNumber < 1)
            return;
        QVPrefs.SetInt(KEY_LEVEL_ATTEMPTS_PREFIX + levelNumber, 0);
        Log.Info($"[LevelProgressManager] ResetLevelAttemptCount({levelNumber})");
    }

    public void UnlockAllLevels()
    {
        // The larger of the two level counts wins; with 50 levels the stored value becomes 51.
        var total = Math.Max(LevelManager.Instance.TotalLevels, QVGameManager.Instance.Levels.Count);
        HighestUnlockedLevel = total + 1;
        Log.Info($"[LevelProgressManager] All levels unlocked (up to {total})!");
    }

    public void ResetAllProgress()
    {
        // The range is fixed here, before any key is deleted, since it depends on the stored
        // highest level. CurrentLevel lies in Prefs and keeps its value.
        var ofLevels =
            from level in Enumerable.Range(1, Math.Max(CurrentLevel, HighestUnlockedLevel) + 1)
            from prefix in new[] { KEY_LEVEL_STARS_PREFIX, KEY_LEVEL_COMPLETED_PREFIX, KEY_LEVEL_ATTEMPTS_PREFIX }
            select prefix + level;
        foreach (var key in ofLevels.Concat([KEY_HIGHEST_LEVEL, KEY_TOTAL_STARS, KEY_GAMES_PLAYED, KEY_GAMES_WON]))
            QVPrefs.DeleteKey(key);
        Log.Info("[LevelProgressManager] All progress reset!");
    }
}
