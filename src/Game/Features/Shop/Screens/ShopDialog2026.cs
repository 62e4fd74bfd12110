using System.Numerics;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>
/// The shop: VIP, the starter pack, the bundles and the coin packs in one column. It closes when something is bought.
/// </summary>
[DialogSlot(DialogType.Shop2026)]
sealed class ShopDialog2026 : EventWindow
{
    const float HeaderHeight = 356;
    const float CounterTop = 26;

    static readonly string[] bundlePictures = ["UI/coins_3", "UI/coins_4", "UI/coins_5", "UI/coins_6", "UI/chest_gold_open"];
    static readonly FramedPanel sign = new(0xFF7E2FB8, 0xFF4C1A86) { Corner = 54, RimWidth = 14 };
    static readonly Plate bulb = Plate.Flat(Palette.White) with { Rim = 0xFFFFF0A0, RimWidth = 3 };

    Node showpiece = null!;
    Node cabinet = null!;

    protected override Painting Backdrop(Vector2 sun, float horizon) => new ShopFront(sun, horizon);

    protected override void OnCreated()
    {
        Build(EventTheme.Shop, "Shop", HeaderHeight);
        TitleLabel.Node.Parent!.Destroy();
        BuildCounter();
        WindowRect.Plate(Plate.Flat(Palette.Night), TopLeft(36, 45), (270, 74));
        WindowRect.CoinCounter(TopLeft(36, 30));
        cabinet = Body.Framed(Theme.DarkPanel, at => at.Fill(top: -8, bottom: -17)).Node;
        PopulateItems(Body.List(Fill(), spacing: 30).Content);
        ShopManager2026.OnPurchaseSuccess.Add(OnPurchaseSuccess, this);
        OnClosing.Add(ShopManager2026.OnShopClosed.Raise);
        ShopManager2026.OnShopOpened.Raise();
    }

    // Only a wide window has room above the sign, and its list needs a ground before the awning.
    protected override void OnResized() => showpiece.ActiveSelf = cabinet.ActiveSelf = Screen.IsLandscape;

    static void PopulateItems(Node list)
    {
        var layout = list.Get<StackLayout>()!;
        (layout.Widths, layout.Align) = (Sizing.Own, Align.Upper);
        list.Part("Air", Top(), (0, 0));
        list.VipRow(
            static () => DialogController.Instance.ShowDialog(DialogType.VIPSubscription2026, DialogShow.REPLACE_CURRENT));
        if (ShopManager2026.GetStarterPack() is { } starter)
            list.BundleRow(starter, StarterPackDialog2026.Picture);
        foreach (var (bundle, picture) in ShopManager2026.GetProductsByType(ShopProductType.SaleBundle).Zip(bundlePictures))
            list.BundleRow(bundle, picture);
        foreach (var packs in ShopManager2026.GetProductsByType(ShopProductType.CoinPack).Chunk(3))
            list.CoinRow(packs);
        list.Part("Air", Top(), (0, 20));
    }

    void BuildCounter()
    {
        showpiece = Scenery.Part("Showpiece", Bottom(160), (440, 440));
        showpiece.Sunburst(Middle(), 760, 0xA0FFE9A0);
        showpiece.Picture("UI/coins_6", Middle(), 440);
        Scenery.Picture("Shop/Purse", BottomLeft(36, CounterTop - 6), 108);
        Scenery.Picture("UI/coins_3", BottomLeft(140, CounterTop - 24), 190);
        Scenery.Picture("Icons/Gift", BottomRight(176, CounterTop - 6), 134);
        Scenery.Picture("Icons/MoneyBag", BottomRight(50, CounterTop - 6), 120);

        var board = Header.Framed(sign, Bottom(CounterTop + 2), (420, 180)).Node;
        board.Title("Shop", at => at.Fill(left: 30, right: 30, bottom: 12), 112, 0xFF35105E).Color = 0xFFFFE58A;
        for (var x = -154; x <= 154; x += 44)
        {
            board.Plate(bulb, Top(-1, x), (16, 16));
            board.Plate(bulb, Bottom(8, x), (16, 16));
        }

        board.PopIn(0.05);
    }

    void OnPurchaseSuccess(ShopProductData product)
    {
        Sound.Play(Sound.Others.Win);
        Close();
    }
}
