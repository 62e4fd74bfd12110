/*
 * Filters a season's tiers and adds up what its tracks pay: the two totals choose the rewards, and
 * Sum expands them into one summary.
 */
using Kestrane.Game.Core.Player.Rewards.Chests;

namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <content>What the game does not call.</content>
public sealed partial record BattlePassSeasonDefinition
{
    public List<BattlePassTierDefinition> GetMilestoneTiers() => tiers.FindAll(tier => tier.isMilestone);

    public ChestValueSummary CalculateFreeTotals() => Sum(tiers.SelectMany(tier => tier.RewardsOf(isPremium: false)));

    /// <summary>All that an owner of the premium pass gets, the free track included.</summary>
    public ChestValueSummary CalculatePremiumTotals() => Sum(GetAllRewards());

    /// <summary>
    /// Goes tier by tier, with the free rewards of each before its premium ones.
    /// </summary>
    public IEnumerable<BattlePassRewardItem> GetAllRewards() =>
        tiers.SelectMany(tier => tier.RewardsOf(isPremium: false).Concat(tier.RewardsOf(isPremium: true)));

    static ChestValueSummary Sum(IEnumerable<BattlePassRewardItem> rewards)
    {
        var totals = new ChestValueSummary();
        // A chest is expanded by its id once ChestManager is initialized; before that it goes in
        // as its plain reward.
        foreach (var reward in rewards.SelectMany(reward => reward.GetExpandedRewards()))
            totals.AddReward(reward);
        return totals;
    }
}
