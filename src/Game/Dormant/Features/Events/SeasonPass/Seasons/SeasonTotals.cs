using Kestrane.Game.Dormant.Core.Player.Rewards.Chests;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Seasons;

/// <summary>What a whole season holds, and adds up to.</summary>
public static class SeasonTotals
{
    extension(BattlePassSeasonDefinition season)
    {
        public List<BattlePassTierDefinition> GetMilestoneTiers() => season.tiers.FindAll(tier => tier.isMilestone);

        public ChestValueSummary CalculateFreeTotals() => Sum(season.tiers.SelectMany(tier => tier.RewardsOf(isPremium: false)));

        /// <summary>All that an owner of the premium pass gets, the free track included.</summary>
        public ChestValueSummary CalculatePremiumTotals() => Sum(season.GetAllRewards());

        public IEnumerable<BattlePassRewardItem> GetAllRewards() =>
            season.tiers.SelectMany(tier => tier.RewardsOf(isPremium: false).Concat(tier.RewardsOf(isPremium: true)));
    }

    static ChestValueSummary Sum(IEnumerable<BattlePassRewardItem> rewards) =>
        ChestValueSummary.Of(rewards.SelectMany(reward => reward.GetExpandedRewards()));
}
