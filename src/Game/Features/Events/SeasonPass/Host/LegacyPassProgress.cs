/*
 * Copies points, tier, purchase and claims from UserInfo into BattlePassUserData when the bridge
 * takes up a season whose record is current.
 */
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>Brings over what a player had earned in the older pass, which numbered its seasons in the same way.</summary>
static class LegacyPassProgress
{
    /// <summary>
    /// An int holds 32 claim bits, and C# wraps larger shifts: tier 33 would read tier 1's bit.
    /// </summary>
    const int MaskBits = 32;

    public static void MigrateLegacyProgressIfNeeded(BattlePassConfig config)
    {
        var old = UserInfo.Instance;
        // Progress from another season is left behind, and a record already in use is not
        // overwritten.
        if (old.PremiumPassSeasonId != config.seasonId || !BattlePassUserData.IsUntouched)
            return;
        BattlePassUserData.TotalPoints = old.PremiumPassWordsCompleted;
        BattlePassUserData.RaiseTierTo(config.GetTierFromPoints(old.PremiumPassWordsCompleted));
        BattlePassUserData.HasPremiumPass = old.PremiumPassPurchased;
        BattlePassUserData.PremiumPurchasedTicks = old.PremiumPassPurchasedTicks;
        BattlePassUserData.ClaimedFreeTiers.AddRange(TiersOf(old.PremiumPassFreeClaimMask, config));
        BattlePassUserData.ClaimedPremiumTiers.AddRange(TiersOf(old.PremiumPassPremiumClaimMask, config));
    }

    /// <summary>
    /// Bit 0 stands for tier 1, so a mask of 5 (binary 101) yields tiers 1 and 3.
    /// </summary>
    static IEnumerable<int> TiersOf(int mask, BattlePassConfig config) =>
        Enumerable.Range(1, Math.Clamp(config.totalTiers, 0, MaskBits)).Where(tier => (mask >> (tier - 1) & 1) == 1);
}
