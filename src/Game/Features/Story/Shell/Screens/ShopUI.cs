using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Lives;
using Kestrane.Game.Core.Purchases;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>The story's shop: coin packs, and the way to the season pass.</summary>
sealed class ShopUI : TurningPopup
{
    const string PremiumPassProduct = "com.word.premium.pass";
    const float Gap = 24, BannerHeight = 170;

    protected override void Build()
    {
        var packs = ShopItemData.From(Store.Catalogue);
        var pass = Feature.All.Select(feature => feature.RoomEntry)
            .FirstOrDefault(entry => entry?.Earning == Earning.Keys)?.Entry;
        var hasPass = pass?.IsShown() == true;
        var columns = IsWide ? 6 : 3;
        var rows = (packs.Count + columns - 1) / columns;
        var width = columns * (ShopItemUI.Width + Gap) + Gap + 24;
        var packsTop = 236 + (hasPass ? BannerHeight + 36 : 0);
        var height = packsTop + rows * (ShopItemUI.Height + 2 * Gap) + (NoAdsPopup.IsOffered ? 130 : 30);

        var card = Card("Shop", (width, height), look: new(EventTheme.Shop.Ground, EventTheme.Shop.Ink, Theme.Ribbon));
        CoinDisplay.Build(card, Top(100));
        if (hasPass)
            BuildPass(card.Framed(EventTheme.SeasonPass.Panel, Top(226), (width - 72, BannerHeight)).Node, pass!);
        foreach (var pack in packs)
        {
            var (x, y) = (pack.Position % columns * (ShopItemUI.Width + Gap),
                pack.Position / columns * (ShopItemUI.Height + 2 * Gap));
            ShopItemUI.Build(card, TopLeft(Gap + 12 + x, packsTop + y), pack, Take);
        }
        if (NoAdsPopup.IsOffered)
            BuildAdFreePromo(card.Plate(EventTheme.Shop.Pill, Bottom(40), (860, 96)).Node);
    }

    static void BuildAdFreePromo(Node pill)
    {
        pill.Picture("Ads/NoAds", Left(-10), 116);
        pill.Text("Any purchase removes all ads!", at => at.Fill(left: 120, right: 30), 44, Palette.White);
    }

    void BuildPass(Node banner, HomeEntry pass)
    {
        var isOwned = LifeManager.HasPremiumPass();
        var price = isOwned ? "Active" : Store.Find(PremiumPassProduct)?.PriceText ?? "$9.99";
        banner.Picture(pass.Picture, Left(22), 136);
        banner.Outlined(pass.Title, at => at.Fill(176, 18, 340, 76), 56, pass.Skin.Lip).Align = Align.Left;
        banner.Text(price, at => at.Fill(176, 90, 340, 20), 44, Palette.White).Align = Align.Left;
        banner.Button(Skin.Gold, isOwned ? "Open" : "Activate", Right(24), () =>
        {
            CloseWindow();
            pass.Open();
        }, 300, 116);
    }

    void Take(ShopItemData pack, Node origin)
    {
        var from = origin.ToScreen(origin.Middle);
        Store.Buy(pack.Product.ProductID, picture: pack.Picture, done: isGranted =>
        {
            if (!isGranted)
                return;
            TopBarUI.Instance?.PlayCoinAddedEffect(from);
            CloseWindow();
        });
    }
}
