using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Purchases;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Screens;
using Kestrane.Game.Features.Events.EndlessTreasure.Screens;

namespace Kestrane.Game.Features.Events.EndlessTreasure.Host;

/// <summary>Hosts the endless treasure in development builds, once the console has asked for it. It reports to the log.</summary>
sealed class EndlessTreasureDebugHost : Singleton<EndlessTreasureDebugHost>, IEndlessTreasureCallbacks
{
    const string SwitchKey = "EndlessTreasureDebugHost";
    const string Tag = "[EndlessTreasure]";

    static readonly string[] products =
        ["endless.treasure.01", "endless.treasure.02", "endless.treasure.03", "endless.treasure.04"];

    Action<bool>? buyer;

    public static bool IsOn
    {
        get => GameInstance.Current.Options.Development && QVPrefs.GetInt(SwitchKey) == 1;
        set => QVPrefs.SetInt(SwitchKey, value ? 1 : 0);
    }

    /// <summary>The store's rule for the four price tiers. A receipt may also be left over from an earlier start.</summary>
    public static GrantResult Grant(IAPItem item, int index)
    {
        if (!products.Contains(item.ProductID))
            return GrantResult.NotMine;
        if (!EndlessTreasureManager.IsInitialized)
            return GrantResult.Later;
        if (!Instance.AnswerBuyer(true) && !EndlessTreasureManager.SettlePurchase(item.ProductID))
            Instance.MakeUpFor(Array.IndexOf(products, item.ProductID));
        return GrantResult.Granted;
    }

    // By the run and not by the purchases so far: the chain must not change under the player.
    public void LoadConfig(Action<EndlessTreasureConfig?> onComplete) =>
        onComplete(EndlessTreasureChains.Create(EndlessTreasureUserData.RunTrackIsPayer));

    public int GetPlayerLevel() => KestraneEventProgress.GetSharedEventLevel();

    public IReadOnlyList<EndlessTreasurePriceTier> GetPriceTiers() =>
        [.. products.Select(id => new EndlessTreasurePriceTier(id, Store.Find(id)!.PriceText))];

    public void GrantRewards(IReadOnlyList<RewardItem> rewards, string source) => RewardHelper.GrantRewards(rewards, source);

    // The popup would hide the card that is leaving.
    public void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action? onDismissed) =>
        this.Schedule(
            Find.First<EndlessTreasurePopup>() is { IsMovingOn: true } ? EndlessTreasurePopup.MoveOnSeconds : 0,
            () => RewardPopup.ShowRewards(title, null, RewardHelper.ConvertRewards(rewards), onDismissed));

    // Success is told by the grant rule, within the store's transaction.
    public void PurchaseDeal(string productId, Action<bool> onComplete)
    {
        buyer = onComplete;
        Store.Buy(productId, _ => AnswerBuyer(false), EndlessTreasureFeature.Picture);
    }

    public void TrackDealClaimed(int dealIndex, bool isFree, string? eventId) =>
        Log.Info($"{Tag} Claimed deal {dealIndex} of {eventId}");

    public void TrackDealPurchased(int dealIndex, string productId, string? eventId) =>
        Log.Info($"{Tag} Bought deal {dealIndex} of {eventId} as {productId}");

    public void TrackEventCompleted(string? eventId, int totalPaidDeals) =>
        Log.Info($"{Tag} Ended {eventId}, {totalPaidDeals} bought");

    public void TrackNewRunStarted(string runId, int everPaid, int lastPaid, int lastFree, string firstPrice) =>
        Log.Info($"{Tag} Began {runId} at {firstPrice}; bought {everPaid}, last run {lastPaid} paid and {lastFree} free");

    bool AnswerBuyer(bool isPaid)
    {
        (var waiting, buyer) = (buyer, null);
        waiting?.Invoke(isPaid);
        return waiting is not null;
    }

    /// <summary>Pays what a tier usually buys, when the deal that it was paid for is gone.</summary>
    void MakeUpFor(int tier)
    {
        var rewards = EndlessTreasureChains.Create(isPayer: false).deals.First(deal => deal.paidDealSequence == tier).rewards;
        EndlessTreasureUserData.TotalHistoricPaidDealCount++;
        GrantRewards(rewards, "endless_treasure_late");
        RewardHelper.ShowMissedRewards(rewards);
    }
}
