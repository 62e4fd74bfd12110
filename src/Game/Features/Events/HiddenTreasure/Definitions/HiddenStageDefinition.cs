using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

/// <summary>A square grid with gems in it, and what finding them all pays.</summary>
public sealed record HiddenStageDefinition
{
    public int stageNumber;
    public int gridSize;

    /// <summary>Taken from the door when there are none. A gem's place in this list is its index on the board.</summary>
    public TreasureDefinition[]? treasures;

    public RewardItem[]? rewards;
    public string? doorPrefabName;

    internal int TotalTiles => gridSize * gridSize;

    internal int TotalTreasureTiles => treasures?.Sum(gem => gem.Area) ?? 0;

    /// <summary>A stage for each reward, behind "door_1" and so on; the grid begins at 4 and grows every second stage.</summary>
    public static List<HiddenStageDefinition> Doors(params RewardItem[] rewards) =>
    [
        .. rewards.Select((reward, i) => new HiddenStageDefinition
        {
            stageNumber = i + 1,
            gridSize = 4 + i / 2,
            doorPrefabName = $"door_{i + 1}",
            rewards = [reward],
        }),
    ];
}
