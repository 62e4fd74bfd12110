/*
 * Forwards further reads and claims from the bridge to BattlePassManager and PassRewardLooks, and
 * keeps no state of its own. Tiers passes on a null season definition as null, and the point sum
 * of a tier is 0 while there is no config.
 */
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <content>What the game does not call.</content>
public static partial class KestraneBattlePassBridge
{
    public static BattlePassSeasonDefinition? SeasonDefinition => BattlePassManager.SeasonDefinition;

    public static IReadOnlyList<BattlePassTierDefinition>? Tiers => SeasonDefinition?.tiers;

    public static int TotalPoints => BattlePassManager.TotalPoints;

    public static int GetCumulativePointsForTier(int tierNumber) => Config?.GetCumulativePointsForTier(tierNumber) ?? 0;

    public static bool CanClaimReward(int tierNumber, bool isPremium) => BattlePassManager.CanClaim(tierNumber, isPremium);

    public static string GetRewardDisplayName(BattlePassRewardItem reward) => PassRewardLooks.GetRewardDisplayName(reward);

    /// <summary>Claims all that waits, and reports how many rewards it was.</summary>
    public static void ClaimAllAvailable(Action<int>? onComplete)
    {
        // The claim goes through even without a callback, and a callback is answered before this
        // method returns.
        var granted = BattlePassManager.ClaimAllAvailable();
        onComplete?.Invoke(granted.Count);
    }
}
