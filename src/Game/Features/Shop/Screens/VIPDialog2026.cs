using Kestrane.Game.Core.Boosters;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>Tells what a week of VIP brings, and sells it.</summary>
[DialogSlot(DialogType.VIPSubscription2026)]
sealed class VIPDialog2026 : Dialog
{
    static readonly EventTheme theme = EventTheme.Dusk;

    protected override void OnCreated()
    {
        var vip = ShopConfig.Vip;
        var card = this.EventCard(theme, vip.DisplayName, (920, 1300));
        card.Sunburst(Top(-30), 620, 0xD0FFE08A);
        card.Picture("UI/crown_icon", Top(110), 320).Node.PopIn(0.1);
        Perk(card, 0, Resources.Picture("Ads/NoAds"), "No more ads");
        Perk(card, 1, Resources.Picture("UI/coins_2"), $"{vip.Coins} coins every day");
        Perk(card, 2, ShopParts.Look(BoosterType.Hand, vip.HandCount).Icon, $"{vip.HandCount} hands every day");
        card.Outlined($"{vip.PriceText}/week", Top(896), 68, theme.Ink).Color = 0xFFFFE58A;
        card.Button(Skin.Gold, "Subscribe", Bottom(146), () => ShopParts.Buy(vip), 560, 156)
            .Interactable = !ShopManager2026.IsSubscriptionActive;
        Link(card, "Privacy Policy", -205, static () => QVGameManager.Instance.OpenPrivacy());
        Link(card, "Terms of Use", 205, static () => QVGameManager.Instance.ShowTermsOfUse());
        ShopManager2026.OnPurchaseSuccess.Add(OnShopPurchaseSuccess, this);
    }

    static void Perk(Node card, int index, Picture? picture, string text)
    {
        var row = card.Plate(theme.Pill with { Corner = 40 }, Top(450 + index * 146), (780, 130)).Node;
        row.Icon(picture, Left(16), 120);
        row.Text(text, at => at.Fill(left: 156, right: 110), 50, Palette.White).Align = Align.Left;
        row.Tick(Right(28)).PopIn(0.2 + index * 0.1);
    }

    static void Link(Node card, string text, float right, Action open)
    {
        var link = card.Part(text, Bottom(36, right), (390, 96));
        var label = link.Text(text, Fill(), 36, 0xFFD8C8FF);
        label.MinSize = 28;
        Buttons.Pressable(link, label.Node, open);
    }

    void OnShopPurchaseSuccess(ShopProductData product)
    {
        if (product.IsSubscription)
            Close();
    }
}
