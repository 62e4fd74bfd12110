namespace Kestrane.Game.Core.Player.Rewards.Chests;

/// <summary>One entry of a chest.</summary>
public sealed record ChestRewardItem : RewardItem
{
    /// <summary>A copy that may be changed; the definitions themselves are shared.</summary>
    public RewardItem ToRewardItem() => new(rewardType, amount, itemId);
}
