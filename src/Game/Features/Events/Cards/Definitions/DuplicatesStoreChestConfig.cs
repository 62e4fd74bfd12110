using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>A chest that card stars buy.</summary>
public sealed record DuplicatesStoreChestConfig
{
    public DuplicatesStoreChestTier tier;
    public int sparksCost;

    /// <summary>From 0 to 1.</summary>
    public float wildCardChance;
    public CardPackType includedPackType;
    public List<RewardItem> additionalRewards = [];
}
