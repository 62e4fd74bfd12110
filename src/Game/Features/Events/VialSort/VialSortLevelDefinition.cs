using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.VialSort;

/// <summary>One stage: how many vials it has, the seed of their hidden order, and what solving it pays.</summary>
public sealed record VialSortLevelDefinition(int levelNumber, int vialCount, int seed, RewardItem[]? rewards);
