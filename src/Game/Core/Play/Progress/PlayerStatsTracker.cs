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
        var won = QVGameManager.Available ? QVGameManager.Instance.Levels.Take(Prefs.UnlockedLevel) : [];
        var stats = new PlayerStatsSummary { firstTryWins = won.Sum(level => GameLevel.Split(level.answers).Length) };
        if (SaveFileManager.IsLoaded)
            Feature.TellAll(feature => feature.AddStats(stats));
        (stats.albumsCompleted, stats.setsCompleted) = (Math.Max(0, stats.albumsCompleted), Math.Max(0, stats.setsCompleted));
        return stats;
    }

    public int GetCollectionsCompletedCount() => GetStatsSummary().albumsCompleted;

    public int GetSetsCompletedCount() => GetStatsSummary().setsCompleted;
}
