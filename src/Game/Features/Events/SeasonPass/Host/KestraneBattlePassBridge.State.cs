/*
 * Answers questions about the pass by asking BattlePassManager, the callbacks object or the store
 * anew at each read, so nothing here can go stale. Product and price come from the callbacks
 * object, which has defaults until the configuration is read.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <content>The state of the pass, as the game's screens ask for it; an empty one before it has started.</content>
public static partial class KestraneBattlePassBridge
{
    public static bool IsInitialized => BattlePassManager.IsInitialized;

    public static string ProductId => Callbacks.ProductId;

    public static float BasePrice => Callbacks.BasePrice;

    /// <summary>The store's price, else the configured one.</summary>
    public static string PriceText => Store.Find(ProductId)?.PriceText ?? Products.PriceText(BasePrice);

    public static BattlePassConfig? Config => BattlePassManager.Config;

    public static int CurrentTier => BattlePassManager.CurrentTier;

    public static int TotalTiers => BattlePassManager.TotalTiers;

    public static bool HasPremiumPass => BattlePassManager.HasPremiumPass;

    public static TimeSpan TimeUntilSeasonReset => BattlePassManager.GetTimeRemaining();

    public static int GetTierProgress() => BattlePassManager.GetCurrentTierProgress();

    /// <summary>
    /// The order of the checks matters: Config is taken as present once IsInitialized holds. A
    /// finished season gives 0, as there is no tier left to fill.
    /// </summary>
    public static int GetPointsForNextTier() =>
        IsInitialized && !IsSeasonCompleted() ? Config!.GetPointsForTier(CurrentTier) : 0;

    public static bool HasAnyClaimableReward() => BattlePassManager.HasClaimableRewards();

    public static int GetClaimableRewardCount() =>
        BattlePassManager.GetUnclaimedFreeCount() + BattlePassManager.GetUnclaimedPremiumCount();

    /// <summary>
    /// Without the check on TotalTiers, a pass with no tiers would count as completed, since 0
    /// &gt;= 0 holds.
    /// </summary>
    public static bool IsSeasonCompleted() => IsInitialized && TotalTiers > 0 && CurrentTier >= TotalTiers;
}
