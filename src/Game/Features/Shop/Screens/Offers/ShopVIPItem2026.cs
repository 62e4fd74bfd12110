/*
 * Fills one shop row with the VIP product's picture, its daily goods and a button. Everything is
 * built once in OnCreated, from the product handed to the constructor and the subscription state
 * at that moment. The button buys nothing itself: it opens the VIP dialog in place of the current
 * one.
 */
using Kestrane.Game.Core.Player.Boosters;

namespace Kestrane.Game.Features.Shop.Screens.Offers;

/// <summary>The shop's row that leads to VIP.</summary>
sealed class ShopVIPItem2026(ShopProductData vip) : Component
{
    static readonly FramedPanel panel = new(0xFF7A45E8, 0xFF2C1670) { IsAcross = true, RaysAt = new(0.2f, 0.36f) };

    protected override void OnCreated()
    {
        var (skin, isActive) = (Skin.Violet, ShopManager2026.IsSubscriptionActive);
        Node.Add(new Image { Painting = panel });
        Node.Picture("UI/vip_crown", TopLeft(84, 0), 236).Node.Hover(8);
        var strip = Node.GoodsStrip(skin);
        strip.Picture("Ads/NoAds", Left(24), 156);
        strip.Goods(1, Resources.Picture("UI/coins_2"), $"{vip.Coins:N0}", skin);
        strip.Goods(2, ShopParts.Look(BoosterType.Hand, vip.HandCount).Icon, $"x{vip.HandCount}", skin);
        strip.Tag("Every day", Top(-42, right: 95));
        // An active subscription changes both the button's label and whether it can be pressed.
        Node.OfferFoot(skin, vip.DisplayName)
            .Button(Skin.Gold, isActive ? "Activated" : "Activate", Right(22), OnActivateClicked, 266, 102).Guard()
            .Interactable = !isActive;
    }

    static void OnActivateClicked() =>
        DialogController.Instance.ShowDialog(DialogType.VIPSubscription2026, DialogShow.REPLACE_CURRENT);
}
