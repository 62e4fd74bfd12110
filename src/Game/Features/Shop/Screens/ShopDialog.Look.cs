/*
 * Builds the shop's card for the rest of the class, either whole or around one offer. BuildShop
 * collects the extra rows first, since their number sets the card's height, then fills the pack
 * grid and the list and leaves their placing to ShopFrame. BuildOffer makes a smaller card for one
 * catalogue entry. Each price button comes from BuildPrice and leads to BuyItemClicked with the
 * entry's catalogue index.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Online.Social;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.Shop.Screens;

/// <content>What it looks like: a card with everything, or one with a single offer.</content>
sealed partial class ShopDialog
{
    static int NoAdsIAPIdx => Store.IndexOf(GamePurchaseListener.NoAdsProduct);

    Node BuildShop()
    {
        // GetExtras is lazy and adds a FacebookManager when it runs, so ToList runs it just once;
        // going through it again would add another.
        var rows = GetExtras().ToList();
        // Each row takes 170 with its gap of 20, and the last needs no gap: two rows make 320,
        // four make 660. The card's size and ShopFrame must get the same figure.
        var extrasHeight = rows.Count * 170 - 20;
        var card = Card("Shop", ShopFrame.Size(extrasHeight), ShopFrame.WideSize, EventTheme.Shop.Card);
        card.CoinCounter(Top(104)).Opaque();
        var packs = card.Part("Packs", Top());
        // Three cells of 280 with two gaps make 880, and two rows of 360 with one gap make 740,
        // which is the size ShopFrame gives this part. Six packs fill it.
        packs.Add(new GridLayout { CellSize = new(280, 360), Spacing = new(20), Columns = 3, Align = Align.Upper });
        // Stops before the one-time offer's index, because that pack has its own row among the
        // extras. A shorter catalogue ends the loop earlier.
        for (var i = 0; i < Math.Min(GamePurchaseListener.OneTimeOffer, Store.Catalogue.Count); i++)
            BuildPack(packs, i);
        if (QVGameManager.Instance.ShowAds && NoAdsIAPIdx >= 0)
            BuildPack(packs, NoAdsIAPIdx);
        var extras = card.List(Top());
        rows.ForEach(build => build(extras));
        card.Add(new ShopFrame(packs, extras.Node, extrasHeight));
        return card;
    }

    Node BuildOffer(ShopDialogType type)
    {
        var index = type == ShopDialogType.NoAd ? NoAdsIAPIdx : GamePurchaseListener.OneTimeOffer;
        var card = this.EventCard(EventTheme.Shop, "Shop", (900, 1020));
        // Needs the card first, as it writes to the card's title.
        UpdateDialogType(type);
        // An index of -1 or one past the end gives null here, and the card stays without picture,
        // text or price.
        if (Store.Catalogue.ElementAtOrDefault(index) is not { } item)
            return card;

        card.Sunburst(Top(0), 700, Palette.Sunlight).Node.SendToBack();
        card.Picture(Products.PictureOf(item), Top(160), 380);
        var about = type == ShopDialogType.NoAd
            ? "Play level after level without interruptions."
            : $"{item.PremiumCurrency:N0} coins at a one-time price.";
        card.Text(about, Top(570), 50, Palette.White, lines: 3);
        BuildPrice(card, Skin.Gold, index, Bottom(60), (560, 180));
        return card;
    }

    void BuildPack(Node packs, int index)
    {
        var item = Store.Catalogue[index];
        var pack = packs.Framed(FramedPanel.Of(Skin.Violet) with { RaysAt = new(0.5f, 0.28f), RimWidth = 6 }, Top()).Node;
        pack.Picture(Products.PictureOf(item), Top(14), 170);
        // The pack without ads goes by its product name, the others by their number of coins.
        var name = index == NoAdsIAPIdx ? item.ProductName : $"{item.PremiumCurrency:N0} Coins";
        pack.Outlined(name, Top(180), 44, Skin.Violet.Lip, width: 250).IsVerbatim = index == NoAdsIAPIdx;
        BuildPrice(pack, Skin.Green, index, Bottom(20), (236, 100));
        pack.GrowIn(0.03 * packs.Children.Count);
    }

    // What else there is: the pack that comes only once, and coins for those who do not want to pay.
    IEnumerable<Action<ScrollView>> GetExtras()
    {
        // Gives out build steps and not nodes, so that the rows can be counted before there is a
        // card to hold them. The last two always come, the first two only when available: two to
        // four rows.
        var friends = Node.Add<FacebookManager>();
        if (!GamePurchaseListener.IsOneTimeOfferTaken && Store.Catalogue.Count > GamePurchaseListener.OneTimeOffer)
            yield return BuildOneTimeOffer;
        var (forAd, forShare) = (QVGameManager.Instance.CoinsToRewardAfterWatchingAd, FacebookManager.SHARE_RUBY);
        if (GameAdManager.Instance.IsRewardedLoaded)
            yield return Extra("Icons/Television", "Watch an ad", $"+{forAd} Coins", "Watch", OfferFreeCoins);
        yield return Extra("Icons/Megaphone", "Tell your friends", $"+{forShare} Coins", "Share", friends.OnShareGameClick);
        yield return Extra("Icons/LoveLetter", "Invite Friends", "Play together", "Invite", friends.OnInviteFriendClick);

        static Action<ScrollView> Extra(string picture, string title, string note, string button, Action action) =>
            list => list.Row(picture, title, note, right: 305).Button(Skin.Violet, button, Right(20), action, 270, 110);
    }

    void BuildOneTimeOffer(ScrollView list)
    {
        const int index = GamePurchaseListener.OneTimeOffer;
        var row = list.Row("Icons/Gift", "Starter pack", $"{Store.Catalogue[index].PremiumCurrency:N0} Coins", right: 305);
        BuildPrice(row, Skin.Gold, index, Right(20), (270, 110));
    }

    void BuildPrice(Node parent, Skin skin, int index, Place place, (float Width, float Height) size)
    {
        // The click handler needs the button that is being created, so it captures the variable,
        // which is assigned before anyone can press.
        PushButton button = null!;
        var price = Store.Catalogue[index].PriceText;
        button = parent.Button(skin, price, place, () => BuyItemClicked(button, index), size.Width, size.Height).Guard();
    }
}
