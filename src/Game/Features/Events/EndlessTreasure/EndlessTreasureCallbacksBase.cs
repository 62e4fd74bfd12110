/*
 * Gives hosts of the deal chain empty reports and an empty tier list to override, and leaves
 * loading, rewards and payment abstract.
 */
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>The base of a host. Reports and price tiers are optional: without tiers, only free deals can be taken.</summary>
public abstract class EndlessTreasureCallbacksBase : IEndlessTreasureCallbacks
{
    /// <summary>
    /// Must call onComplete, since the manager counts as initializing until then. Null fails the
    /// first load; when a run reloads its chain, null keeps the current config.
    /// </summary>
    public abstract void LoadConfig(Action<EndlessTreasureConfig?> onComplete);

    public abstract int GetPlayerLevel();

    public abstract void GrantRewards(IReadOnlyList<RewardItem> rewards, string source);

    public abstract void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action? onDismissed);

    /// <summary>
    /// The manager calls it only after it has found a tier.
    /// </summary>
    public abstract void PurchaseDeal(string productId, Action<bool> onComplete);

    public virtual void TrackDealClaimed(int dealIndex, bool isFree, string? eventId) { }

    public virtual void TrackDealPurchased(int dealIndex, string productId, string? eventId) { }

    public virtual void TrackEventCompleted(string? eventId, int totalPaidDeals) { }

    public virtual void TrackNewRunStarted(string runId, int everPaid, int lastPaid, int lastFree, string firstPrice) { }

    public virtual IReadOnlyList<EndlessTreasurePriceTier> GetPriceTiers() => [];
}
