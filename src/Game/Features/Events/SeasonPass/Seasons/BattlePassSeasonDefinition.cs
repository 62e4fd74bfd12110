using Kestrane.Game.Core.Player.Rewards.Chests;

namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <summary>The tiers of a season.</summary>
public sealed record BattlePassSeasonDefinition
{
    public string? seasonId;
    public List<BattlePassTierDefinition> tiers = [];
    public string? bannerSpriteName;
    public string? backgroundSpriteName;
    public string themeColor = "#4CAF50";

    public BattlePassTierDefinition? GetTier(int tierNumber) => tiers.Find(tier => tier.tierNumber == tierNumber);

    public List<BattlePassTierDefinition> GetFeaturedTiers() => tiers.FindAll(tier => tier.isFeatured);

    public List<BattlePassTierDefinition> GetMilestoneTiers() => tiers.FindAll(tier => tier.isMilestone);

    public ChestValueSummary CalculateFreeTotals() => Sum(tiers.SelectMany(tier => tier.RewardsOf(isPremium: false)));

    /// <summary>All that an owner of the premium pass gets, the free track included.</summary>
    public ChestValueSummary CalculatePremiumTotals() => Sum(GetAllRewards());

    public IEnumerable<BattlePassRewardItem> GetAllRewards() =>
        tiers.SelectMany(tier => tier.RewardsOf(isPremium: false).Concat(tier.RewardsOf(isPremium: true)));

    static ChestValueSummary Sum(IEnumerable<BattlePassRewardItem> rewards)
    {
        var totals = new ChestValueSummary();
        foreach (var reward in rewards.SelectMany(reward => reward.GetExpandedRewards()))
            totals.AddReward(reward);
        return totals;
    }
}
