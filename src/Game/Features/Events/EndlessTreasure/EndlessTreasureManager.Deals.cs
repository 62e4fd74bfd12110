/*
 * Decides which deal is open and carries out claims and purchases. NextDealIndex, kept in the user
 * data, marks the one open deal, and taking that deal moves the chain on. ClaimFreeDeal takes it
 * at once; PurchasePaidDeal first lets the host collect the payment, and SettlePurchase handles a
 * payment nobody waits for. Both kinds record the deal, then pass through Grant, their report and
 * signal, and Finish, so listeners find the chain already advanced. The manager must be
 * initialized, or every deal reads as locked.
 */
using static Kestrane.Game.Features.Events.EndlessTreasure.EndlessTreasureUserData;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <content>Showing, pricing and taking the deals.</content>
public static partial class EndlessTreasureManager
{
    public static readonly Signal<int> OnDealClaimed = new();

    public static readonly Signal<int> OnDealPurchased = new();

    /// <summary>Follows each claim and each purchase.</summary>
    public static readonly Signal OnOfferUpdated = new();

    /// <summary>The whole chain is taken. A window that closes does not raise it.</summary>
    public static readonly Signal OnEventCompleted = new();

    static List<EndlessTreasureDealDefinition> Deals => Config?.deals ?? [];

    /// <summary>
    /// Looks at the open deal alone: a free deal behind an unpaid one does not count.
    /// </summary>
    public static bool HasUnclaimedFreeDeal() =>
        EventState == EndlessTreasureEventState.Active && IsOpen(NextDealIndex, isFree: true);

    /// <summary>
    /// Goes by the deal's own index while GetDealState goes by position, so the two must agree in a
    /// loaded chain.
    /// </summary>
    public static bool HasUncompletedDeals() => Deals.Exists(deal => !HasTakenDeal(deal.index));

    public static EndlessTreasureDealState GetDealState(int index) =>
        index < 0 || index >= Deals.Count ? EndlessTreasureDealState.Locked
        : HasTakenDeal(index) ? EndlessTreasureDealState.Claimed
        : index == NextDealIndex ? EndlessTreasureDealState.Available
        : EndlessTreasureDealState.Locked;

    /// <summary>The deals that are taken already, the open one, and the next few.</summary>
    public static List<EndlessTreasureDealView> GetVisibleDeals() =>
    [
        .. Deals.Take(Config is { } config ? NextDealIndex + config.visibleDealCount : 0)
            .Select((deal, index) => new EndlessTreasureDealView(index, GetDealState(index), deal)),
    ];

    /// <summary>
    /// Null for a free deal, an index outside the chain, or a host without tiers.
    /// </summary>
    public static EndlessTreasurePriceTier? GetPriceTierForDeal(int index) => TierOf(Deals.ElementAtOrDefault(index));

    /// <param name="index">The open deal.</param>
    /// <param name="onComplete">Called when the player has seen the rewards, or at once when the claim is refused.</param>
    public static void ClaimFreeDeal(int index, Action? onComplete = null)
    {
        if (IsRefused(nameof(ClaimFreeDeal), index, isFree: true))
        {
            onComplete?.Invoke();
            return;
        }

        SaveTransaction.Run(() =>
        {
            ClaimedDeals.Add(index);
            Grant(index, "free");
            Callbacks.TrackDealClaimed(index, true, Config!.eventId);
            OnDealClaimed.Raise(index);
            Finish(index, "Treasure Claimed!", onComplete);
        });
    }

    /// <param name="index">The open deal.</param>
    /// <param name="onComplete">Told true when the player has seen the rewards, and false when nothing was bought.</param>
    public static void PurchasePaidDeal(int index, Action<bool>? onComplete = null)
    {
        if (IsRefused(nameof(PurchasePaidDeal), index, isFree: false))
        {
            onComplete?.Invoke(false);
            return;
        }

        if (GetPriceTierForDeal(index) is not { } tier)
        {
            Log.Error($"{Tag} No price tier found for deal {index}");
            onComplete?.Invoke(false);
            return;
        }

        Callbacks.PurchaseDeal(tier.productId, isPaid =>
        {
            if (isPaid)
                TakePaidDeal(index, tier.productId, () => onComplete?.Invoke(true));
            else
                onComplete?.Invoke(false);
        });
    }

    /// <summary>Takes the open deal for a payment that arrives unasked; false when it is not sold for this product.</summary>
    public static bool SettlePurchase(string productId)
    {
        // Compares with the price of the open deal alone. A free open deal has no tier and so
        // matches no product.
        if (RunCompleted || GetPriceTierForDeal(NextDealIndex)?.productId != productId)
            return false;
        TakePaidDeal(NextDealIndex, productId, null);
        return true;
    }

    static bool IsOpen(int index, bool isFree) =>
        GetDealState(index) == EndlessTreasureDealState.Available && Deals[index].isFree == isFree;

    static bool IsRefused(string operation, int index, bool isFree)
    {
        if (IsOpen(index, isFree))
            return false;

        var dealState = GetDealState(index);
        // An available deal gets here only by being of the other kind, so the log names the
        // opposite of isFree.
        if (dealState == EndlessTreasureDealState.Available)
            Log.Warning($"{Tag} {operation}({index}) called on {(isFree ? "paid" : "free")} deal");
        else if (IsInitialized)
            Log.Warning($"{Tag} {operation}({index}) — invalid state: {dealState}");

        return true;
    }

    /// <summary>
    /// StartPriceTierIndex shifts the deal's sequence unless RunTrackIsPayer is set. With four
    /// tiers, sequence 1 and a start of 2 give tier 3; sequence 3 would give 5 and is held at 3.
    /// </summary>
    static EndlessTreasurePriceTier? TierOf(EndlessTreasureDealDefinition? deal) =>
        deal is { isFree: false, paidDealSequence: >= 0 } && Callbacks.GetPriceTiers() is [_, ..] tiers
            ? tiers[Math.Clamp(deal.paidDealSequence + (RunTrackIsPayer ? 0 : StartPriceTierIndex), 0, tiers.Count - 1)]
            : null;

    static void TakePaidDeal(int index, string productId, Action? onDismissed)
    {
        PurchasedPaidDeals.Add(index);
        TotalHistoricPaidDealCount++;
        Grant(index, "paid");
        Callbacks.TrackDealPurchased(index, productId, Config!.eventId);
        OnDealPurchased.Raise(index);
        Finish(index, "Purchase Successful!", onDismissed);
    }

    /// <summary>
    /// Never moves back: taking deal 3 opens deal 4, and an older index changes nothing.
    /// </summary>
    static void AdvanceChain(int processedIndex) => NextDealIndex = Math.Max(NextDealIndex, processedIndex + 1);

    static void Grant(int index, string kind)
    {
        // Advances before the host grants anything, so host code that asks sees the next deal as
        // open.
        AdvanceChain(index);
        Callbacks.GrantRewards(Deals[index].rewards, $"endless_treasure_{kind}_{index}");
    }

    static void Finish(int index, string title, Action? onDismissed)
    {
        OnOfferUpdated.Raise();
        // Comes before the popup, so the run is already marked when onDismissed runs.
        CheckRunCompleted();
        Callbacks.ShowRewardPopup(Deals[index].rewards, title, onDismissed);
    }

    static void CheckRunCompleted()
    {
        if (RunCompleted || HasUncompletedDeals())
            return;

        // Set before the report and the signal; the check above then keeps them from repeating for
        // a completed run.
        RunCompleted = true;
        Callbacks.TrackEventCompleted(Config!.eventId, PurchasedPaidDeals.Count);
        OnEventCompleted.Raise();
        Log.Info($"{Tag} Run completed!");
    }
}
