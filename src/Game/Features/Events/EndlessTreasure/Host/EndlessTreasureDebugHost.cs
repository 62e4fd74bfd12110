using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.EndlessTreasure.Screens;

namespace Kestrane.Game.Features.Events.EndlessTreasure.Host;

/// <summary>Hosts the endless treasure in development builds, once the console has asked for it. It reports to the log.</summary>
sealed class EndlessTreasureDebugHost : EndlessTreasureCallbacksBase
{
    const string SwitchKey = "EndlessTreasureDebugHost";
    const string Tag = "[EndlessTreasure]";

    static readonly string[] products =
        ["endless.treasure.01", "endless.treasure.02", "endless.treasure.03", "endless.treasure.04"];

    static readonly PerGame<Action<bool>?> buyer = new(() => null);

    public static bool IsOn
    {
        get => GameInstance.Current.Options.Development && QVPrefs.GetInt(SwitchKey) == 1;
        set => QVPrefs.SetInt(SwitchKey, value ? 1 : 0);
    }

    public static void Start()
    {
        EndlessTreasureIapConfig.Configure(
            products.Select((id, index) => new EndlessTreasurePriceTier(index, id, Store.Find(id)!.PriceText)));
        EndlessTreasureManager.Initialize(new EndlessTreasureDebugHost());
    }

    /// <summary>The store's rule for the four price tiers. A receipt may also be left over from an earlier start.</summary>
    public static GrantResult Grant(IAPItem item, int index)
    {
        if (!products.Contains(item.ProductID))
            return GrantResult.NotMine;
        if (!EndlessTreasureManager.IsInitialized)
            return GrantResult.Later;
        if (!AnswerBuyer(true) && !EndlessTreasureManager.SettlePurchase(item.ProductID))
            MakeUpFor(Array.IndexOf(products, item.ProductID));
        return GrantResult.Granted;
    }

    // By the run and not by the purchases so far: the chain must not change under the player.
    public override void LoadConfig(Action<EndlessTreasureConfig?> onComplete) =>
        onComplete(CreateConfig(EndlessTreasureUserData.RunTrackIsPayer));

    public override int GetPlayerLevel() => KestraneEventProgress.GetSharedEventLevel();

    public override IReadOnlyList<EndlessTreasurePriceTier> GetPriceTiers() => EndlessTreasureIapConfig.ResolvePriceTiers();

    public override void GrantRewards(IReadOnlyList<RewardItem> rewards, string source) =>
        RewardHelper.GrantRewards(rewards, source);

    // The popup would hide the card that is leaving.
    public override void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action? onDismissed) =>
        QVGameManager.Instance.Schedule(
            Find.First<EndlessTreasurePopup>() is { IsMovingOn: true } ? EndlessTreasurePopup.MoveOnSeconds : 0,
            () => RewardPopup.ShowRewards(title, null, RewardHelper.ConvertRewards(rewards), onDismissed));

    // Success is told by the grant rule, within the store's transaction.
    public override void PurchaseDeal(string productId, Action<bool> onComplete)
    {
        buyer.Value = onComplete;
        Store.Buy(productId, _ => AnswerBuyer(false), EndlessTreasureFeature.Picture);
    }

    public override void TrackDealClaimed(int dealIndex, bool isFree, string? eventId) =>
        Log.Info($"{Tag} Claimed deal {dealIndex} of {eventId}");

    public override void TrackDealPurchased(int dealIndex, string productId, string? eventId) =>
        Log.Info($"{Tag} Bought deal {dealIndex} of {eventId} as {productId}");

    public override void TrackEventCompleted(string? eventId, int totalPaidDeals) =>
        Log.Info($"{Tag} Ended {eventId}, {totalPaidDeals} bought");

    public override void TrackNewRunStarted(string runId, int everPaid, int lastPaid, int lastFree, string firstPrice) =>
        Log.Info($"{Tag} Began {runId} at {firstPrice}; bought {everPaid}, last run {lastPaid} paid and {lastFree} free");

    static EndlessTreasureConfig CreateConfig(bool isPayer)
    {
        var config = isPayer ? EndlessTreasureConfig.CreateDefaultPayer() : EndlessTreasureConfig.CreateDefaultLowSpender();
        config.deals.ForEach(deal => deal.rewards = deal.rewards.ConvertAll(BoardBoosterExchange.Convert));
        return config;
    }

    static bool AnswerBuyer(bool isPaid)
    {
        (var waiting, buyer.Value) = (buyer.Value, null);
        waiting?.Invoke(isPaid);
        return waiting is not null;
    }

    /// <summary>Pays what a tier usually buys, when the deal that it was paid for is gone.</summary>
    static void MakeUpFor(int tier)
    {
        var rewards = CreateConfig(isPayer: false).deals.First(deal => deal.paidDealSequence == tier).rewards;
        EndlessTreasureUserData.TotalHistoricPaidDealCount++;
        RewardHelper.GrantRewards(rewards, "endless_treasure_late");
        RewardHelper.ShowMissedRewards(rewards);
    }
}
