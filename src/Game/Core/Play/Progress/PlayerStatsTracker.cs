/*
 * Builds a new summary on each request: the answer count comes from the level list, then features
 * add their numbers to the same object if the save is loaded.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Play.Progress;

/// <summary>Works out the profile's statistics when asked; it stores nothing.</summary>
public sealed class PlayerStatsTracker
{
    public static PlayerStatsTracker Instance { get; } = new();

    public PlayerStatsSummary GetStatsSummary()
    {
        var stats = new PlayerStatsSummary { firstTryWins = QVGameManager.Available ? CountWords() : 0 };
        if (SaveFileManager.IsLoaded)
            Feature.TellAll(feature => feature.AddStats(stats));
        (stats.albumsCompleted, stats.setsCompleted) = (Math.Max(0, stats.albumsCompleted), Math.Max(0, stats.setsCompleted));
        return stats;
    }

    public int GetCollectionsCompletedCount() => GetStatsSummary().albumsCompleted;

    public int GetSetsCompletedCount() => GetStatsSummary().setsCompleted;

    static int CountWords()
    {
        var words = QVGameManager.Instance.Levels.Select(level => GameLevel.Split(level.answers).Length).ToList();
        // Sums the answers of levels 0 to UnlockedLevel - 1, so with UnlockedLevel 3 the levels 0,
        // 1 and 2 count; a place outside the list adds 0.
        return Enumerable.Range(0, Prefs.UnlockedLevel).Sum(level => words.ElementAtOrDefault(Utils.PlaceInList(level)));
    }
}
