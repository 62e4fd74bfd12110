namespace Kestrane.Game.Core.Player.Providers;

/// <summary>The story's view of the word levels, counted from 1.</summary>
public interface ILevelProgressProvider
{
    int HighestUnlockedLevel { get; }

    /// <summary>The sum of the best results of all levels.</summary>
    int TotalStars { get; }

    /// <summary>The level to play next.</summary>
    int CurrentLevel { get; set; }

    /// <summary>Raised with the level and its stars.</summary>
    Listeners<int, int> OnLevelCompleted { get; }

    bool IsLevelCompleted(int levelNumber);

    int GetLevelStars(int levelNumber);

    bool IsLevelUnlocked(int levelNumber);

    /// <summary>Records a win, keeps the best result and makes the next level the current one.</summary>
    void CompleteLevel(int levelNumber, int stars);

    void RegisterLevelAttempt(int levelNumber);

    void ResetLevelAttemptCount(int levelNumber);
}
