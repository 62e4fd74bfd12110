namespace Kestrane.Game.Core.Levels;

/// <summary>
/// Answers those who ask for levels with categories. Levels have none any more: whoever is told so shows nothing of them.
/// </summary>
public sealed class LevelManager : Singleton<LevelManager>
{
    public int TotalLevels { get; set; }

    public CompatibilityLevelData CurrentLevel { get; private set; } = new();

    public int CurrentLevelNumber { get; private set; }

    /// <summary>Whether a level, counted from 1, can be played without a download.</summary>
    public static bool LevelExists(int levelNumber) =>
        levelNumber >= 1 && LevelDownloadManager.Instance.IsLevelAvailable(levelNumber - 1);

    public CompatibilityLevelData LoadLevel(int levelNumber)
    {
        CurrentLevelNumber = levelNumber;
        return CurrentLevel = new();
    }
}
