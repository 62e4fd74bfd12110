namespace Kestrane.Game.Core.Rewards.Chests;

/// <summary>One entry of a chest.</summary>
public sealed record ChestRewardItem : RewardItem
{
    /// <summary>A copy that may be changed; the definitions themselves are shared.</summary>
    public RewardItem ToRewardItem() => new(rewardType, amount, itemId);
}
