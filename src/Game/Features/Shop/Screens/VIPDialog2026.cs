/*
 * Builds a dialog of two cards, a crown on the upper one and the perks, price and buttons on the
 * lower one. OnCreated takes name, numbers and price from ShopConfig.Vip, the record from which
 * ShopManager2026 also pays the bonus, so the promise and the grant change together. The Subscribe
 * button starts the purchase through ShopParts.Buy but does not close the dialog. That happens
 * once the shop's grant raises OnPurchaseSuccess for a subscription.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Shop.Screens.Offers;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>Tells what a week of VIP brings, and sells it.</summary>
[DialogSlot(DialogType.VIPSubscription2026)]
sealed class VIPDialog2026 : Dialog
{
    static readonly EventTheme theme = EventTheme.Dusk with { Ribbon = Skin.Crimson, Ground = 0xFFA85AF0 };
    static readonly Plate perk = Plates.Tile with { Corner = 40 };

    protected override void OnCreated()
    {
        var vip = ShopConfig.Vip;
        var (stage, offer) = this.PairCard(theme, vip.DisplayName, firstHeight: 400, secondHeight: 810);
        BuildCrown(stage.Part("Crown", Middle(), (600, 400)));
        Perk(offer, 0, Resources.Picture("Ads/NoAds"), "No more ads");
        Perk(offer, 1, Resources.Picture("UI/coins_2"), $"{vip.Coins:N0} coins every day");
        Perk(offer, 2, ShopParts.Look(BoosterType.Hand, vip.HandCount).Icon, $"{vip.HandCount} hands every day")
            .LevelSign(BoosterType.Hand, TopRight(112, -20), 220);
        offer.Outlined($"{vip.PriceText}/week", Top(452), 76, theme.Ink).Color = Palette.PaleGold;
        var subscribe = offer.Button(Skin.Gold, "Subscribe", Bottom(84), () => ShopParts.Buy(vip), 600, 164).Guard();
        // Read once, while the dialog is built: during a running VIP week the button shows but
        // cannot be pressed.
        subscribe.Interactable = !ShopManager2026.IsSubscriptionActive;
        subscribe.Sheen();
        Link(offer, "Privacy Policy", -205, static () => QVGameManager.Instance.OpenPrivacy());
        Link(offer, "Terms of Use", 205, static () => QVGameManager.Instance.ShowTermsOfUse());
        ShopManager2026.OnPurchaseSuccess.Add(OnShopPurchaseSuccess, this);
    }

    static void BuildCrown(Node crown)
    {
        crown.Add(new Orientation_LocalScale(new(1, 1.35f)));
        crown.Sunburst(Middle(), 640, 0xD0FFE08A);
        crown.Picture("UI/coins_3", Middle(-200, -110), 210).Node.GrowIn(0.2);
        crown.Picture("UI/coins_2", Middle(200, -114), 200).Node.GrowIn(0.25);
        var picture = crown.Picture("UI/vip_crown", Middle(up: 10), 380).Node;
        picture.GrowIn(0.1).Then(picture.Glitter);
        picture.Hover();
    }

    static Node Perk(Node card, int index, Picture? picture, string text)
    {
        // Rows are 134 high at steps of 148, which leaves gaps of 14. The third starts at 296 and
        // ends at 430, just above the price at 452, so a fourth would cover it.
        var row = card.Plate(perk, Top(index * 148), (820, 134)).Node;
        row.Icon(picture, Left(16), 120);
        row.Text(text, at => at.Fill(left: 156, right: 110), 52, Palette.Ink).Align = Align.Left;
        row.Tick(Right(28)).GrowIn(0.2 + index * 0.1);
        return row;
    }

    static void Link(Node card, string text, float right, Action open)
    {
        // With a width of 390 and offsets of -205 and 205, the two links keep 20 units between
        // them.
        var link = card.Part(text, Bottom(-26, right), (390, 96));
        var label = link.Text(text, Fill(), 36, 0xFFD8C8FF);
        label.MinSize = 28;
        Buttons.Pressable(link, label.Node, open);
    }

    void OnShopPurchaseSuccess(ShopProductData product)
    {
        // The signal comes for coin packs and bundles too, and those leave the dialog open.
        if (product.IsSubscription)
            Close();
    }
}
