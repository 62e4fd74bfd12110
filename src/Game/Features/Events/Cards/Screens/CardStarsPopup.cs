/*
 * Sells chests for the sparks that duplicates have earned. OnCreated builds the two counters and
 * starts AddOffers, which fills the offers by tier over several frames. A purchase runs through
 * Buy, which shows the price being paid, asks StampCollectionManager for the chest and then sets
 * the display to the real balance. AllowedToClose doubles as the lock that keeps purchases apart.
 */
using System.Collections;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>Where the card stars of duplicates buy chests. Each can be bought again and again.</summary>
sealed class CardStarsPopup : CollectionPopup
{
    const float Gap = 26;

    readonly Dictionary<DuplicatesStoreChestTier, StarChestOffer> offers = [];
    Counter yourStarsCount = null!;
    Counter coins = null!;

    public static void ShowPopup() => new CardStarsPopup().Open();

    protected override void OnCreated()
    {
        var card = Card("Sparks", (980, 1330), (1480, 1020), CardLooks.Theme.Card);
        card.Text("Duplicate cards turn into sparks. Trade them for chests!", Top(), 44, Palette.White, 860, lines: 2)
            .Node.Turns(Top(108), Top(130).Sized(720, 116));
        yourStarsCount = card.Counter(CardLooks.CardStar, Top(), StampCollectionUserData.SparksBalance);
        yourStarsCount.Node.Turns(Top(232, right: -170), TopLeft(60, 136));
        coins = card.PrizeCounter(Top());
        coins.Node.Turns(Top(232, right: 170), TopRight(60, 136));
        this.Run(AddOffers(card));
        CloseWhen(() => StampCollectionManager.HasSeasonEnded);
    }

    static void SetTierPurchased(DuplicatesStoreChestTier tier)
    {
        // The flags are only ever switched on here: buying one tier leaves those of the others as
        // they are.
        StampCollectionUserData.BronzeTierChestOpened |= tier == DuplicatesStoreChestTier.Bronze;
        StampCollectionUserData.SilverTierChestOpened |= tier == DuplicatesStoreChestTier.Silver;
        StampCollectionUserData.GoldTierChestOpened |= tier == DuplicatesStoreChestTier.Gold;
    }

    // One in each frame: painting them all at once would hold up the opening.
    IEnumerator AddOffers(Node card)
    {
        var (row, column) = (StarChestOffer.RowSize, StarChestOffer.ColumnSize);
        // One chest for each tier, the first in the config, since the tier is both the key in
        // offers and what decides the place.
        foreach (var chest in CardLooks.Config.duplicatesStoreChests.DistinctBy(chest => chest.tier))
        {
            yield return null;
            // Counts tiers from Silver, which gets 0 and the middle place. A tier one higher lies
            // one row plus the gap lower, or one column plus the gap to the right.
            var fromMiddle = chest.tier - DuplicatesStoreChestTier.Silver;
            var node = card.Part($"{chest.tier}", Middle()).Turns(
                Middle(up: -150 - fromMiddle * (row.Y + Gap)).Sized(row.X, row.Y),
                Middle(fromMiddle * (column.X + Gap), -110).Sized(column.X, column.Y));
            offers[chest.tier] = node.Add(new StarChestOffer(chest, () => this.Run(Buy(chest.tier))));
            node.PopIn();
        }
    }

    IEnumerator Buy(DuplicatesStoreChestTier tier)
    {
        if (!AllowedToClose)
            yield break; // Another one is being bought.
        // Taken before the first yield, so a second tap finds the lock already set.
        AllowedToClose = false;
        var (offer, cost) = (offers[tier], StampCollectionManager.GetChestCost(tier));
        offer.Node.BringToFront();
        // This runs ahead of the purchase. With a balance of 500 and a cost of 300 it counts to
        // 200; if OpenDuplicatesChest then returns null and the balance is unchanged, Refresh
        // brings back 500.
        yourStarsCount.CountTo(StampCollectionUserData.SparksBalance - cost, seconds: 0.4);
        yield return offer.SpringOpen();

        if (StampCollectionManager.OpenDuplicatesChest(tier) is not null)
        {
            SetTierPurchased(tier);
            Log.Info($"[CardStarsPopup] {tier} tier purchased for {cost} stars");
        }
        AllowedToClose = true;
        Refresh();

        // The pack's show lies above until then.
        yield return Wait.Until(IsTopModal);
        // The counter still holds the old amount, so a higher balance means that coins have come
        // in, and they fly from the chest.
        if (CurrencyController.GetBalance() > coins.Value)
            offer.Chest.FlyTo(coins, CurrencyController.GetBalance());
    }

    void Refresh()
    {
        yourStarsCount.Set(StampCollectionUserData.SparksBalance);
        foreach (var offer in offers.Values)
            offer.Refresh();
    }
}
