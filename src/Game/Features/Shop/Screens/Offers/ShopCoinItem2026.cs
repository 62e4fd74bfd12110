/*
 * Builds the tile of a coin pack when it is created: a panel painting shared by all tiles, the
 * picture and amount of coins, and a price button that passes the pack to ShopParts.Buy.
 */
using Kestrane.Game.Core.Commerce.Purchases;

namespace Kestrane.Game.Features.Shop.Screens.Offers;

/// <summary>One coin pack of the shop.</summary>
sealed class ShopCoinItem2026(ShopProductData pack) : Component
{
    static readonly FramedPanel panel =
        FramedPanel.Of(new(0xFFA566F0, 0xFF5E30BE, 0xFF35167A)) with { RaysAt = new(0.5f, 0.33f) };

    protected override void OnCreated()
    {
        Node.Add(new Image { Painting = panel });
        Node.Picture(Products.CoinPicture(pack.Coins), Top(2), 216);
        Node.Outlined($"{pack.Coins:N0}", Top(168), 64, panel.Lip, 280);
        Node.Button(Skin.Green, pack.PriceText, Bottom(20), () => ShopParts.Buy(pack), 270, 100).Guard();
    }
}
