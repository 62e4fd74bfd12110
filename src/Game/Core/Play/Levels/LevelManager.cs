namespace Kestrane.Game.Core.Play.Levels;

/// <summary>Level queries for callers that expect categories. Levels no longer have categories, so callers show none.</summary>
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
