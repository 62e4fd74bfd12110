/*
 * Lays out an offer with its picture and coins at the left, its boosters on a strip and its name
 * and price on the foot. The starter pack does without the coloured rim, but its buy button gets a
 * sheen.
 */
namespace Kestrane.Game.Features.Shop.Screens.Offers;

/// <summary>The shop's row of the starter pack or of a bundle.</summary>
sealed class ShopItem2026(ShopProductData product, string picture, Skin skin) : Component
{
    protected override void OnCreated()
    {
        var panel = new FramedPanel(skin.Top, skin.Top.Mix(Palette.White, 0.85f)) { IsAcross = true, RaysAt = new(0.2f, 0.36f) };
        Node.Add(new Image { Painting = product.IsStarterPack ? panel : panel.WithRim(skin) });
        Node.Picture(picture, TopLeft(84, -22), 232);
        Node.Outlined($"{product.Coins:N0}", TopLeft(50, 148), 70, skin.Lip, 300);
        var strip = Node.GoodsStrip(skin);
        foreach (var (place, (type, count)) in product.Boosters.Index())
        {
            strip.Goods(place, ShopParts.Look(type, count).Icon, $"x{count}", skin);
            // Uses the same spacing as ShopParts.Goods, so places 0, 1 and 2 put the sign at -190,
            // 0 and 190, centred over its booster.
            strip.LevelSign(type, Top(-24, right: (place - 1) * 190), 176);
        }

        var foot = Node.OfferFoot(skin, product.DisplayName);
        var buy = foot.Button(Skin.Green, product.PriceText, Right(22), OnBuyClicked, 266, 102).Guard();
        if (product.IsStarterPack)
            buy.Sheen();
    }

    void OnBuyClicked() => ShopParts.Buy(product, picture);
}
