using System.Text.Json.Serialization;
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>One picture of the event, and what it pays.</summary>
public sealed record JigsawStageDefinition
{
    /// <summary>Counted from 1.</summary>
    public int stageNumber;

    /// <summary>Pieces on a side.</summary>
    public int gridSize;

    public string? imageName;
    public RewardItem[]? rewards;

    [JsonIgnore]
    public int TotalPieces => gridSize * gridSize;
}
