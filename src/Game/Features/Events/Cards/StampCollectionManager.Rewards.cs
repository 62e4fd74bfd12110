/*
 * Pays for completed sets, full albums and chests bought with sparks. Set and grand prizes go
 * through Pay, which grants the reward and records the claim in one SaveTransaction; chests go
 * through Buy, which spends before it grants. PayGrandPrize runs while a pack is being stored and
 * again from ClaimGrandPrize, and the claimed flags read by UnclaimedGrandPrize keep the second
 * run from paying twice. Analytics reports are built before the payment and sent after it.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>What the collection pays: set rewards, the grand prize, and the chests that card stars buy.</content>
public static partial class StampCollectionManager
{
    public static void ClaimSetReward(string setId, Action<bool>? onComplete = null)
    {
        // GetSetState answers RewardClaimed once the id is recorded, so a second claim is refused
        // here. A prize without rewards is refused too, and the set then stays claimable.
        if (FindSet(setId) is not { } set || GetSetState(setId) != SetState.Completed
            || Config!.GetSetReward(set) is not { } prize || prize.GetRewards() is not { Count: > 0 } rewards)
        {
            onComplete?.Invoke(false);
            return;
        }
        var report = ReportOf(rewards);
        report["collectionId"] = setId;
        Pay(prize, rewards, $"set_completion_{setId}", markPaid: () => StampCollectionUserData.ClaimSetReward(setId));
        LogChest(prize, $"set {setId}");
        Track("card_collection_complete", report);
        onComplete?.Invoke(true);
    }

    /// <summary>
    /// Shows the prize of a full album, which was paid with its last card, once. Calls back when the player has closed its popup.
    /// </summary>
    public static void ClaimGrandPrize(Action<bool>? onComplete = null)
    {
        // Catches up on a prize that is due but still unpaid, so that its news exists before the
        // next line looks for it.
        PayGrandPrize();
        if (IsInitialized && News.Tell(StampCollectionUserData.PrizeNews) is { } popup)
            popup.OnClosed.Add(() => onComplete?.Invoke(true));
        else
            onComplete?.Invoke(false);
    }

    internal static QVWindow? ShowGrandPrize(IReadOnlyList<RewardItem> rewards)
    {
        // The mode at the time of showing picks title and icon, while the amounts come from the
        // list passed in.
        var (title, prize) = StampCollectionUserData.IsPrestigeMode
            ? ("Prestige Complete!", Config!.prestigeGrandPrize)
            : ("Album Complete!", Config!.grandPrize);
        return Callbacks.ShowRewardPopup(rewards, title, onDismissed: null, ChestManager.GetChest(prize?.chestId)?.icon);
    }

    static void PayGrandPrize()
    {
        if (UnclaimedGrandPrize() is not { } prize || prize.GetRewards() is not { Count: > 0 } rewards)
            return;
        var isPrestige = StampCollectionUserData.IsPrestigeMode;
        // Only prestige prizes that are not chests are multiplied. MathF.Round takes halves to the
        // even number: with a factor of 1.5, 5 becomes 7.5 and then 8, but 3 becomes 4.5 and then
        // 4. The copies leave the source items' amounts as they were.
        if (isPrestige && !prize.UsesChest && Config!.prestigeRewardMultiplier is > 1 and var factor)
            rewards = rewards.ConvertAll(reward => reward with { amount = (int)MathF.Round(reward.amount * factor) });
        var report = ReportOf(rewards);
        report["isPrestige"] = isPrestige;
        Pay(prize, rewards, isPrestige ? "prestige_grand_prize" : "grand_prize", markPaid: () =>
        {
            if (isPrestige)
                StampCollectionUserData.PrestigeGrandPrizeClaimed = true;
            else
                StampCollectionUserData.GrandPrizeClaimed = true;
            // Stored along with the claimed flag, so a prize that was paid during a pack opening
            // can still be shown later.
            rewards.ForEach(reward => News.Add(StampCollectionUserData.PrizeNews, reward));
        });
        LogChest(prize, "grand prize");
        Track("card_collection_grand_prize", report);
    }

    /// <summary>
    /// Zero also stands for a missing config or tier, so it does not prove that a chest is free.
    /// </summary>
    public static int GetChestCost(DuplicatesStoreChestTier tier) => Config?.GetChest(tier)?.sparksCost ?? 0;

    /// <summary>
    /// A missing config or tier makes the left side null, and comparing null gives false. A balance
    /// equal to the cost is enough.
    /// </summary>
    public static bool CanAffordChest(DuplicatesStoreChestTier tier) =>
        Config?.GetChest(tier)?.sparksCost <= StampCollectionUserData.SparksBalance;

    /// <summary>Buys a chest and opens its pack. Returns what it held, or null when it is refused or no season runs.</summary>
    public static List<RewardItem>? OpenDuplicatesChest(DuplicatesStoreChestTier tier)
    {
        if (!IsSeasonActive || !CanAffordChest(tier))
            return null;
        var chest = Config.GetChest(tier)!;
        // A new list, because Buy may add a wild card to it. The report holds this same list, so
        // that card also reaches the analytics event sent afterwards.
        List<RewardItem> granted = [.. chest.additionalRewards, new("card_pack", 1, $"{chest.includedPackType}")];
        var report = ReportOf(granted);
        (report["sourceCategory"], report["chestId"]) = ("cardcollection", $"{tier}");
        SaveTransaction.Run(() => CurrencyController.WithoutReports(() => Buy(chest, granted)));
        Track("open_chest", report);
        Callbacks.ShowNewestPack();
        return granted;
    }

    // In prestige mode the sets stay recorded from the first pass, so only the cards tell whether the album is full again.
    static AlbumRewardConfig? UnclaimedGrandPrize()
    {
        if (!IsInitialized || StampCollectionUserData.TimesCompleted < 1)
            return null;
        if (!StampCollectionUserData.IsPrestigeMode)
            return StampCollectionUserData.GrandPrizeClaimed ? null : Config.grandPrize;
        // With 59 of 60 cards the percentage is about 98.3 and nothing is due yet.
        return StampCollectionUserData.PrestigeGrandPrizeClaimed || CompletionPercentage < 100 ? null : Config.prestigeGrandPrize;
    }

    static void Buy(DuplicatesStoreChestConfig chest, List<RewardItem> granted)
    {
        var before = StampCollectionUserData.SparksBalance;
        StampCollectionUserData.SpendSparks(chest.sparksCost);
        OnSparksChanged.Raise(before, StampCollectionUserData.SparksBalance);
        if (chest.additionalRewards.Count > 0)
            Callbacks.GrantRewards(chest.additionalRewards, $"duplicates_store_{chest.tier}");
        AwardPack(chest.includedPackType, PackAcquisitionSource.DuplicatesStore);
        // With a chance of 0.25, a draw of 0.1 gives the card and a draw of 0.25 does not.
        if (chest.wildCardChance <= 0 || Rng.Shared.Unit() >= chest.wildCardChance)
            return;
        StampCollectionUserData.AddWildCards(1);
        OnWildCardsChanged.Raise(StampCollectionUserData.WildCards);
        granted.Add(new("wild_card", 1));
    }

    /// <summary>
    /// Marking comes after granting, so a grant that throws leaves the prize unclaimed. For a chest
    /// prize the rewards list is not granted here; ChestManager gets the chest's id instead.
    /// </summary>
    static void Pay(AlbumRewardConfig prize, List<RewardItem> rewards, string source, Action markPaid) =>
        SaveTransaction.Run(() => CurrencyController.WithoutReports(() =>
        {
            if (prize.UsesChest)
                ChestManager.GrantChest(prize.chestId, source);
            else
                Callbacks.GrantRewards(rewards, source);
            markPaid();
        }));

    static void LogChest(AlbumRewardConfig prize, string occasion)
    {
        if (prize.UsesChest)
            Log.Info($"{Tag} Granted chest '{prize.chestId}' for {occasion}");
    }

    /// <summary>To be made before paying, because it holds the coin balance.</summary>
    static Dictionary<string, object?> ReportOf(List<RewardItem> rewards) =>
        new() { ["grantedRewards"] = rewards, ["currentBalanceBeforeGrant"] = GameServices.Coins.Coins };

    static void Track(string eventName, Dictionary<string, object?> parameters) =>
        Callbacks.TrackAnalyticsEvent(eventName, parameters);
}
