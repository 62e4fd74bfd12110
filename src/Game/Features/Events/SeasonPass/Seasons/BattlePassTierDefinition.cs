namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <summary>One rung of the ladder, with its free and its premium rewards.</summary>
public sealed record BattlePassTierDefinition
{
    /// <summary>From 1 on.</summary>
    public int tierNumber;
    public List<BattlePassRewardItem>? freeRewards = [];
    public List<BattlePassRewardItem>? premiumRewards = [];
    public bool isMilestone;
    public bool isFeatured;

    public List<BattlePassRewardItem> RewardsOf(bool isPremium) => (isPremium ? premiumRewards : freeRewards) ?? [];

    public TierType GetTierType() => (RewardsOf(false).Count, RewardsOf(true).Count) switch
    {
        ( > 0, 0) => TierType.FreeOnly,
        (0, > 0) => TierType.PremiumOnly,
        _ => TierType.Shared,
    };
}
