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

    public static bool HasUnclaimedFreeDeal() =>
        EventState == EndlessTreasureEventState.Active && IsOpen(NextDealIndex, isFree: true);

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

    public static EndlessTreasurePriceTier? GetPriceTierForDeal(int index) => TierOf(Deals.ElementAtOrDefault(index));

    /// <param name="index">The open deal.</param>
    /// <param name="onComplete">Called when the player has seen the rewards, or at once when the claim is refused.</param>
    public static void ClaimFreeDeal(int index, Action? onComplete = null)
    {
        if (!IsOpen(index, isFree: true))
        {
            Log.Warning($"{Tag} ClaimFreeDeal({index}) — no open free deal: {GetDealState(index)}");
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
        if (!IsOpen(index, isFree: false) || GetPriceTierForDeal(index) is not { } tier)
        {
            Log.Warning($"{Tag} PurchasePaidDeal({index}) — no open deal with a price: {GetDealState(index)}");
            onComplete?.Invoke(false);
            return;
        }

        Callbacks.PurchaseDeal(tier.ProductId, isPaid =>
        {
            if (isPaid)
                TakePaidDeal(index, tier.ProductId, () => onComplete?.Invoke(true));
            else
                onComplete?.Invoke(false);
        });
    }

    /// <summary>Takes the open deal for a payment that arrives unasked; false when it is not sold for this product.</summary>
    public static bool SettlePurchase(string productId)
    {
        if (RunCompleted || GetPriceTierForDeal(NextDealIndex)?.ProductId != productId)
            return false;
        TakePaidDeal(NextDealIndex, productId, null);
        return true;
    }

    static bool IsOpen(int index, bool isFree) =>
        GetDealState(index) == EndlessTreasureDealState.Available && Deals[index].isFree == isFree;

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

    static void Grant(int index, string kind)
    {
        NextDealIndex = Math.Max(NextDealIndex, index + 1);
        Callbacks.GrantRewards(Deals[index].rewards, $"endless_treasure_{kind}_{index}");
    }

    static void Finish(int index, string title, Action? onDismissed)
    {
        OnOfferUpdated.Raise();
        if (!RunCompleted && !HasUncompletedDeals())
        {
            RunCompleted = true;
            Callbacks.TrackEventCompleted(Config!.eventId, PurchasedPaidDeals.Count);
            OnEventCompleted.Raise();
        }

        Callbacks.ShowRewardPopup(Deals[index].rewards, title, onDismissed);
    }
}
