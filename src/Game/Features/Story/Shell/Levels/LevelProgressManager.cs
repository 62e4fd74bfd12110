/*
 * Keeps the best stars, completions and attempts of each level, along with running totals, in
 * QVPrefs. A level's start goes through RegisterLevelAttempt and its win through CompleteLevel,
 * which stores everything before it tells the on-demand packs and the listeners. The player's
 * position is not held here but in Prefs, which CurrentLevel translates.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Providers;

namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>The stars and attempts of the levels that were played from the story.</summary>
public sealed partial class LevelProgressManager : Singleton<LevelProgressManager>, ILevelProgressProvider
{
    const string KEY_HIGHEST_LEVEL = "PQ_HighestLevel";
    const string KEY_TOTAL_STARS = "PQ_TotalStars";
    const string KEY_LEVEL_STARS_PREFIX = "PQ_Level_Stars_";
    const string KEY_LEVEL_COMPLETED_PREFIX = "PQ_Level_Completed_";
    const string KEY_LEVEL_ATTEMPTS_PREFIX = "PQ_Level_Attempts_";
    const string KEY_GAMES_PLAYED = "PQ_GamesPlayed";
    const string KEY_GAMES_WON = "PQ_GamesWon";

    public Listeners<int, int> OnLevelCompleted { get; } = new();

    public int HighestUnlockedLevel
    {
        get => QVPrefs.GetInt(KEY_HIGHEST_LEVEL, 1);
        private set => QVPrefs.SetInt(KEY_HIGHEST_LEVEL, value);
    }

    /// <summary>
    /// Prefs counts from 0 and levels count from 1: an UnlockedLevel of 4 is level 5.
    /// </summary>
    public int CurrentLevel { get => Prefs.UnlockedLevel + 1; set => Prefs.UnlockedLevel = value - 1; }

    public int TotalStars => QVPrefs.GetInt(KEY_TOTAL_STARS);

    public int GamesWon => QVPrefs.GetInt(KEY_GAMES_WON);

    public int GetNextLockedLevel() => HighestUnlockedLevel + 1;

    public int GetLevelStars(int levelNumber) => QVPrefs.GetInt(KEY_LEVEL_STARS_PREFIX + levelNumber);

    public bool IsLevelCompleted(int levelNumber) => QVPrefs.GetInt(KEY_LEVEL_COMPLETED_PREFIX + levelNumber) == 1;

    public void CompleteLevel(int levelNumber, int stars)
    {
        stars = Math.Clamp(stars, 1, 3);
        // Only the improvement is added, so the total stays the sum of each level's best. Going
        // from 1 star to 3 adds 2; a later win with 2 gives -1 and changes neither number.
        if (stars - GetLevelStars(levelNumber) is > 0 and var gained)
        {
            QVPrefs.SetInt(KEY_LEVEL_STARS_PREFIX + levelNumber, stars);
            QVPrefs.Increment(KEY_TOTAL_STARS, gained);
            Log.Info($"[LevelProgressManager] Level {levelNumber} completed with {stars} stars (improved from {stars - gained})");
        }
        QVPrefs.SetInt(KEY_LEVEL_COMPLETED_PREFIX + levelNumber, 1);
        if (levelNumber + 1 >= GetNextLockedLevel())
            Log.Info($"[LevelProgressManager] Unlocked level {levelNumber + 1}");
        // The maximum keeps a replay of an earlier level from setting the player back.
        CurrentLevel = Math.Max(CurrentLevel, levelNumber + 1);
        Log.Info($"[LevelProgressManager] CurrentLevel set to {CurrentLevel}");
        QVPrefs.Increment(KEY_GAMES_WON, 1);
        GameServices.OnDemandPacks?.OnLevelCompleted(CurrentLevel);
        // Listeners get the clamped stars of this win, which may be fewer than the stored best.
        OnLevelCompleted.Raise(levelNumber, stars);
    }

    public void RecordGameStarted() => QVPrefs.Increment(KEY_GAMES_PLAYED, 1);

    public void RegisterLevelAttempt(int levelNumber)
    {
        // Comes before the check, so a game with a number below 1 still counts as played but gets
        // no attempts key.
        RecordGameStarted();
        if (levelNumber < 1)
            return;
        var attempts = QVPrefs.Increment(KEY_LEVEL_ATTEMPTS_PREFIX + levelNumber, 1);
        Log.Info($"[LevelProgressManager] RegisterLevelAttempt({levelNumber}) -> {attempts}");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Log.Info($"[LevelProgressManager] Initialized - Highest Level: {HighestUnlockedLevel}, Total Stars: {TotalStars}");
    }
}
