/*
 * Builds the shop window: a painted backdrop, a counter with a sign, and a scrolling list of
 * offers. PopulateItems makes one row of equal size for each offer, and ShopShelves then sets the
 * rows in columns according to the width. Purchases are reported through
 * ShopManager2026.OnPurchaseSuccess, which plays a sound and closes the window. The manager is
 * also told when the window has opened and when it is closing.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Features.Shop.Screens.Offers;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>
/// The shop: VIP, the starter pack, the bundles and the coin packs in one column, or two in a wide window.
/// It closes when something is bought.
/// </summary>
[DialogSlot(DialogType.Shop2026)]
sealed class ShopDialog2026 : EventWindow
{
    const float HeaderHeight = 356;
    const float CounterTop = 26;

    const double SecondsPerRow = 0.04;
    /// <summary>
    /// Matched to the bundles by position. Zip stops at the shorter side, so a sixth bundle needs a
    /// sixth look here before it gets a row.
    /// </summary>
    static readonly (string Picture, Skin Skin)[] bundleLooks =
    [
        ("UI/coins_3", EventTheme.SeasonPass.Skin), ("UI/coins_4", EventTheme.SurvivalRun.Skin),
        ("UI/coins_5", EventTheme.Jigsaw.Skin), ("UI/coins_6", Skin.Crimson),
        ("UI/chest_gold_open", Skin.Gold),
    ];

    static readonly FramedPanel sign = new(0xFF7E2FB8, 0xFF4C1A86) { Corner = 54, RimWidth = 14 };
    static readonly Plate bulb = Plate.Flat(Palette.White) with { Rim = 0xFFFFF0A0, RimWidth = 3 };

    Node wideCounter = null!;

    protected override bool SpansWideWindow => true;

    protected override Painting Backdrop(Vector2 sun, float horizon) => new ShopFront(sun, horizon);

    protected override void OnCreated()
    {
        Build(EventTheme.Shop, "Shop", HeaderHeight);
        // The sign made in BuildCounter carries the title, so the one that Build made goes,
        // together with its parent.
        TitleLabel.Node.Parent!.Destroy();
        BuildCounter();
        WindowRect.CoinCounter(TopLeft(36, 30)).Opaque();
        PopulateItems(Body.Part("List", Fill()).Add<ScrollView>().Content);
        ShopManager2026.OnPurchaseSuccess.Add(OnPurchaseSuccess, this);
        OnClosing.Add(ShopManager2026.OnDialogClosed);
        // Raised last, when the rows are there and this window already listens for purchases.
        ShopManager2026.OnShopOpened.Raise();
    }

    /// <summary>
    /// The outer goods stand 660 to 880 from the middle, where only a wide window has room for
    /// them.
    /// </summary>
    protected override void OnResized() => wideCounter.ActiveSelf = Screen.IsLandscape;

    static void PopulateItems(Node list)
    {
        Row("VIP").Add(new ShopVIPItem2026(ShopConfig.Vip));
        // GetStarterPack returns null when there is no pack to offer, and the list then goes from
        // VIP straight to the bundles.
        if (ShopManager2026.GetStarterPack() is { } starter)
            Bundle(starter, StarterPackDialog2026.Picture, EventTheme.Shop.Skin).Tag("Only once", TopLeft(318, -24));
        foreach (var (bundle, (picture, skin)) in ShopManager2026.GetProductsByType(ShopProductType.SaleBundle).Zip(bundleLooks))
            Bundle(bundle, picture, skin);
        // Chunk fills each row up to Capacity, and the last row takes what is left. The component
        // must sit on the row itself, because ShopShelves looks for it there to start the coin
        // packs on a new line.
        foreach (var packs in ShopManager2026.GetProductsByType(ShopProductType.CoinPack).Chunk(ShopCoinRow2026.Capacity))
            Row("Coins").Add(new ShopCoinRow2026(packs));
        list.Add<ShopShelves>();

        // One after another, which also spreads their painting over several frames.
        foreach (var (place, row) in list.Children.Index())
            row.GrowIn(SecondsPerRow * (place + 1));
        Node Row(string name) => list.Part(name, Top(), (ShopParts.RowWidth, ShopParts.RowHeight));

        Node Bundle(ShopProductData product, string picture, Skin skin) =>
            Row(product.DisplayName).Add(new ShopItem2026(product, picture, skin)).Node;
    }

    void BuildCounter()
    {
        wideCounter = Scenery.Part("Further goods", Fill());
        wideCounter.Picture("UI/chest_gold_open", Bottom(CounterTop - 12, right: -680), 210);
        wideCounter.Picture("UI/coins_2", Bottom(CounterTop - 20, right: -880), 170);
        wideCounter.Picture("UI/coins_5", Bottom(CounterTop - 26, right: 660), 220);
        wideCounter.Picture("UI/chest_blue_open", Bottom(CounterTop - 12, right: 880), 190);
        Scenery.Picture("Shop/Purse", BottomLeft(36, CounterTop - 6), 108);
        Scenery.Picture("UI/coins_3", BottomLeft(140, CounterTop - 24), 190);
        Scenery.Picture("Icons/Gift", BottomRight(176, CounterTop - 6), 134);
        Scenery.Picture("Icons/MoneyBag", BottomRight(50, CounterTop - 6), 120);

        var board = Header.Framed(sign, Bottom(CounterTop + 2), (420, 180)).Node;
        board.Title("Shop", at => at.Fill(left: 30, right: 30, bottom: 12), 112, 0xFF35105E).Color = Palette.PaleGold;
        // From -154 to 154 in steps of 44 gives eight bulbs along each edge, evenly about the
        // middle.
        for (var x = -154; x <= 154; x += 44)
        {
            board.Plate(bulb, Top(-1, x), (16, 16));
            board.Plate(bulb, Bottom(8, x), (16, 16));
        }

        board.PopIn(0.05);
    }

    /// <summary>
    /// Closes for whichever product was bought, unlike the starter pack's dialog, which checks for
    /// its own.
    /// </summary>
    void OnPurchaseSuccess(ShopProductData product)
    {
        Sound.Play(Sound.Others.Win);
        Close();
    }
}
