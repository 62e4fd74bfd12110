using Kestrane.Game.Core.Providers;

namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>The stars and attempts of the levels that were played from the story.</summary>
public sealed class LevelProgressManager : Singleton<LevelProgressManager>, ILevelProgressProvider
{
    const string KEY_HIGHEST_LEVEL = "PQ_HighestLevel";
    const string KEY_CURRENT_LEVEL = "PQ_CurrentLevel";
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

    public int CurrentLevel { get => QVPrefs.GetInt(KEY_CURRENT_LEVEL, 1); set => QVPrefs.SetInt(KEY_CURRENT_LEVEL, value); }

    public int TotalStars => QVPrefs.GetInt(KEY_TOTAL_STARS);

    public int GamesPlayed => QVPrefs.GetInt(KEY_GAMES_PLAYED);

    public int GamesWon => QVPrefs.GetInt(KEY_GAMES_WON);

    /// <summary>In percent.</summary>
    public float WinRate => GamesPlayed == 0 ? 0 : 100f * GamesWon / GamesPlayed;

    public string GetProgressSummary() =>
        $"Highest Level: {HighestUnlockedLevel}, Total Stars: {TotalStars}, Games Played: {GamesPlayed}, "
        + $"Games Won: {GamesWon}, Win Rate: {WinRate:F1}%";

    public int GetLevelStars(int levelNumber) => QVPrefs.GetInt(KEY_LEVEL_STARS_PREFIX + levelNumber);

    public bool IsLevelCompleted(int levelNumber) => QVPrefs.GetInt(KEY_LEVEL_COMPLETED_PREFIX + levelNumber) == 1;

    public bool IsLevelUnlocked(int levelNumber) => levelNumber <= Math.Max(1, HighestUnlockedLevel);

    /// <summary>Follows the word game, whose levels are also played outside the story.</summary>
    public void CatchUpWith(int levelNumber) =>
        (CurrentLevel, HighestUnlockedLevel) = (levelNumber, Math.Max(HighestUnlockedLevel, levelNumber));

    public void CompleteLevel(int levelNumber, int stars)
    {
        stars = Math.Clamp(stars, 1, 3);
        if (stars - GetLevelStars(levelNumber) is > 0 and var gained)
        {
            QVPrefs.SetInt(KEY_LEVEL_STARS_PREFIX + levelNumber, stars);
            QVPrefs.Increment(KEY_TOTAL_STARS, gained);
        }
        QVPrefs.SetInt(KEY_LEVEL_COMPLETED_PREFIX + levelNumber, 1);
        CatchUpWith(levelNumber + 1);
        QVPrefs.Increment(KEY_GAMES_WON, 1);
        GameServices.OnDemandPacks?.OnLevelCompleted(CurrentLevel);
        OnLevelCompleted.Raise(levelNumber, stars);
    }

    public void RegisterLevelAttempt(int levelNumber)
    {
        QVPrefs.Increment(KEY_GAMES_PLAYED, 1);
        if (levelNumber >= 1)
            QVPrefs.Increment(KEY_LEVEL_ATTEMPTS_PREFIX + levelNumber, 1);
    }

    public void ResetLevelAttemptCount(int levelNumber) => QVPrefs.DeleteKey(KEY_LEVEL_ATTEMPTS_PREFIX + levelNumber);

    public void ResetAllProgress()
    {
        var ofLevels =
            from level in Enumerable.Range(1, Math.Max(CurrentLevel, HighestUnlockedLevel) + 1)
            from prefix in new[] { KEY_LEVEL_STARS_PREFIX, KEY_LEVEL_COMPLETED_PREFIX, KEY_LEVEL_ATTEMPTS_PREFIX }
            select prefix + level;
        foreach (var key in ofLevels.Concat([KEY_HIGHEST_LEVEL, KEY_TOTAL_STARS, KEY_GAMES_PLAYED, KEY_GAMES_WON]))
            QVPrefs.DeleteKey(key);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (CurrentLevel != HighestUnlockedLevel)
            CatchUpWith(Math.Max(CurrentLevel, HighestUnlockedLevel));
    }
}
