/*
 * Condenses separate facts about a tier into one enum value. GetTierState is added to
 * BattlePassManager itself and combines progress with the saved claims, while GetTierType looks
 * only at the tier's definition.
 */
using Kestrane.Game.Dormant.Features.Events.SeasonPass.Seasons;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

/// <summary>How the tiers of the pass stand, in a word each. The game's screens ask for the single facts instead.</summary>
public static class PassStates
{
    extension(BattlePassManager)
    {
        public static TierState GetTierState(int tierNumber)
        {
            // Being locked comes before any claim. The current tier itself is open: at tier 3,
            // tier 3 passes and tier 4 is Locked.
            if (!BattlePassManager.IsInitialized || BattlePassManager.CurrentTier < tierNumber)
                return TierState.Locked;
            var isFreeClaimed = BattlePassUserData.HasClaimedFreeReward(tierNumber);
            return BattlePassUserData.HasClaimedPremiumReward(tierNumber)
                ? isFreeClaimed ? TierState.FullyClaimed : TierState.PremiumClaimed
                : isFreeClaimed ? TierState.FreeClaimed : TierState.Unlocked;
        }
    }

    /// <summary>
    /// Shared is also the answer for a tier with no rewards at all, since the last arm takes both
    /// remaining pairs.
    /// </summary>
    public static TierType GetTierType(this BattlePassTierDefinition tier) => (tier.HasFreeRewards, tier.HasPremiumRewards) switch
    {
        (true, false) => TierType.FreeOnly,
        (false, true) => TierType.PremiumOnly,
        _ => TierType.Shared,
    };
}
