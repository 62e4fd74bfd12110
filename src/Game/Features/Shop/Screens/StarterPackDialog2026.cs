using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>Offers the pack that each player can buy once.</summary>
[DialogSlot(DialogType.StarterPack2026)]
sealed class StarterPackDialog2026 : Dialog
{
    public const string Picture = "UI/chest_blue_open";

    protected override void OnCreated()
    {
        var (pack, theme) = (ShopConfig.Starter, EventTheme.Shop);
        var card = this.EventCard(theme, pack.DisplayName, (920, 1160));
        card.Sunburst(Top(-10), 760, 0xD0FFE9A0);
        card.Picture(Picture, Top(120), 420).Node.PopIn(0.1);
        card.Picture("UI/coins_2", Top(330, -270), 240).Node.PopIn(0.2);
        card.Picture("UI/coins_3", Top(320, 270), 250).Node.PopIn(0.25);
        card.Outlined($"{pack.Coins}", Top(500), 110, theme.Ink);
        card.BoosterStrip(pack, theme.Skin, Top(660), 720);
        card.Text("A welcome offer, only once!", Top(868), 44, 0xFFFFE9C8);
        card.Button(Skin.Green, pack.PriceText, Bottom(54), () => ShopParts.Buy(pack, Picture), 520, 160);
        card.Glitter();
        ShopManager2026.OnPurchaseSuccess.Add(OnPurchaseSuccess, this);
    }

    protected override void OnStart()
    {
        if (ShopManager2026.GetStarterPack() is not null)
            return;

        Log.Info("[StarterPackDialog2026] Starter pack null, closing");
        Close();
    }

    void OnPurchaseSuccess(ShopProductData product)
    {
        if (product != ShopConfig.Starter)
            return;

        Sound.Play(Sound.Others.Win);
        Close();
    }
}
