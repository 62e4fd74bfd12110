/*
 * Builds ready-made rows for a shop list: VIP, a bundle or starter pack, and coin packs side by
 * side. Each row method adds its node to the given list, fills it from the product data and
 * returns it, so the caller can decorate or move it. BundleRow gets its goods from BoosterStrip
 * and its lower band from RowFoot. The product buttons go through Buy to the store, while the VIP
 * button runs the action the caller gives.
 */
using Kestrane.Game.Core.Boosters;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Purchases;
using Kestrane.Game.Core.Rewards;
using SkiaSharp;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>Builds the shop's offers.</summary>
static class ShopParts
{
    public const float RowWidth = 1008;

    static readonly Skin pink = EventTheme.Shop.Skin;
    static readonly Skin blue = EventTheme.SeasonPass.Skin;

    static readonly FramedPanel starterPanel = new(0xFFFF8FB4, 0xFFFFE9C8) { IsAcross = true, RaysAt = new(0.2f, 0.36f) };
    /// <summary>
    /// Static fields are set in the order they are written, so starterPanel and blue must stay
    /// above this line; otherwise they would still be null here.
    /// </summary>
    static readonly FramedPanel bundlePanel = (starterPanel with { Top = 0xFF7FB8FF, Foot = 0xFFF4F8FF }).WithRim(blue);
    static readonly FramedPanel vipPanel = new(0xFF5B2FC0, 0xFF2C1670) { IsAcross = true, RaysAt = new(0.13f, 0.5f) };
    static readonly FramedPanel coinPanel =
        FramedPanel.Of(new(0xFFA566F0, 0xFF5E30BE, 0xFF35167A)) with { RaysAt = new(0.5f, 0.33f) };

    /// <summary>
    /// The reward is looked up by the enum member's name, so renaming a BoosterType member changes
    /// what is asked for.
    /// </summary>
    public static RewardItemVis Look(BoosterType type, int count) => RewardHelper.ConvertReward(new($"{type}", count));

    /// <summary>
    /// The picture is handed on to the store with the purchase. Coin packs pass none.
    /// </summary>
    public static void Buy(ShopProductData product, string? picture = null) => Store.Buy(product.ProductId, picture: picture);

    /// <summary>
    /// The subscription state is read once, while the row is built. The caller decides what
    /// activating does.
    /// </summary>
    public static Node VipRow(this Node list, Action activate)
    {
        var (vip, isActive) = (ShopConfig.Vip, ShopManager2026.IsSubscriptionActive);
        var row = list.Framed(vipPanel, Top(), (RowWidth, 240)).Node;
        row.Name = "VIP";
        row.Picture("UI/crown_icon", Left(36, up: 10), 200).Node.Rotation = 8;
        var title = row.Outlined(vip.DisplayName, TopLeft(270, 20), 72, 0xFF26105E, 430);
        (title.Align, title.Color) = (Align.Left, 0xFFFFE58A);
        row.Picture("Icons/Coin", BottomLeft(270, 40), 72);
        row.Text($"{vip.Coins}", BottomLeft(344, 44), 46, Palette.White, 96);
        row.Icon(Look(BoosterType.Hand, vip.HandCount).Icon, BottomLeft(440, 40), 72);
        row.Text($"x{vip.HandCount}", BottomLeft(508, 44), 46, Palette.White, 64);
        row.Text("daily", BottomLeft(574, 48), 36, 0xFFD8C8FF, 130).Align = Align.Left;
        row.Button(Skin.Gold, isActive ? "Activated" : "Activate", Right(30, up: 4), activate, 266, 120).Interactable = !isActive;
        return row;
    }

    /// <summary>The starter pack or a bundle.</summary>
    public static Node BundleRow(this Node list, ShopProductData product, string picture)
    {
        // Panel and skin are chosen together, so that rim, band and lettering match: pink for the
        // starter pack, blue for the bundles.
        var (panel, skin) = product.IsStarterPack ? (starterPanel, pink) : (bundlePanel, blue);
        var row = list.Framed(panel, Top(), (RowWidth, 380)).Node;
        row.Name = product.DisplayName;
        // The band is 16 narrower than the row, which leaves 8 on each side for the panel's rim.
        var foot = row.Part("Foot", Bottom(17), (RowWidth - 16, 124)).Add(new Image { Painting = new RowFoot(skin) }).Node;
        foot.Outlined(product.DisplayName, Left(36), 60, skin.Lip, 640).Align = Align.Left;
        foot.Button(Skin.Green, product.PriceText, Right(22), () => Buy(product, picture), 266, 102);
        row.Picture(picture, TopLeft(80, -14), 240);
        row.Outlined($"{product.Coins}", TopLeft(50, 166), 70, skin.Lip, 300);
        row.BoosterStrip(product, skin, TopRight(34, 32), 580);
        return row;
    }

    public static Node BoosterStrip(this Node parent, ShopProductData product, Skin skin, Place place, float width)
    {
        var strip = parent.Plate(
            new(skin.Lip.Mix(skin.Foot, 0.55f), skin.Foot.Mix(skin.Top, 0.35f)) { Corner = 32 }, place, (width, 186)).Node;
        foreach (var (index, (type, count)) in product.Boosters.Index())
        {
            // Centres three boosters: at a width of 580 the step is about 190, so they stand at
            // -190, 0 and 190. A fourth would be at 380, beyond the strip's half width of 290.
            var x = (index - 1) * width / 3.05f;
            // The halo is only decoration, so it lets touches through. It is added before the icon
            // to lie beneath it.
            strip.Part("Glow", Middle(x, 14), (200, 200))
                .Add(new Image { Painting = new Halo(0x90FFFFFF), CatchesTouches = false });
            strip.Icon(Look(type, count).Icon, Middle(x, 18), 128);
            strip.Outlined($"x{count}", Middle(x + 34, -52), 54, skin.Lip, 120);
        }

        return strip;
    }

    /// <summary>Up to three coin packs side by side.</summary>
    public static Node CoinRow(this Node list, IEnumerable<ShopProductData> packs)
    {
        var row = list.Part("Coins", Top(), (RowWidth, 404));
        foreach (var (index, pack) in packs.Index())
        {
            // Three packs of 320 with gaps of 24 fill the row exactly: they start at 0, 344 and
            // 688, and the last ends at 1008. More than three would run out of the row, so the
            // caller must split them.
            var item = row.Framed(coinPanel, Left(index * 344), (320, 404)).Node;
            item.Name = pack.DisplayName;
            item.Picture(Products.CoinPicture(pack.Coins), Top(8), 220);
            item.Outlined($"{pack.Coins}", Top(196), 64, coinPanel.Lip, 280);
            item.Button(Skin.Green, pack.PriceText, Bottom(30), () => Buy(pack), 270, 100);
        }

        return row;
    }

    /// <summary>The band at the foot of a bundle: straight at the top, and following the panel's corners below.</summary>
    sealed record RowFoot(Skin Skin) : Painting
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var face = Brush.Down(0, size.Height, Skin.Top, Skin.Foot);
            using var edge = Brush.Flat(Palette.White.Fade(0.45f));
            canvas.ClipRect(SKRect.Create(size));
            // The shape is twice the band's height and starts one height above it. For a band of
            // 124 it runs from -124 to 124, and the clip cuts off the upper half with its round
            // corners.
            canvas.DrawRoundRect(0, -size.Height, size.Width, 2 * size.Height, 36, 36, face);
            canvas.DrawRect(0, 0, size.Width, 6, edge);
        }
    }
}
