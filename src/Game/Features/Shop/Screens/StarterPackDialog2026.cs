/*
 * Shows the starter pack by itself, with its treasure above and its boosters and price button
 * below. OnCreated builds the card from ShopConfig.Starter whether or not the pack can still be
 * had; OnStart then asks ShopManager2026 and closes the dialog if it cannot. A purchase is started
 * through ShopParts.Buy and comes back through OnPurchaseSuccess.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Shop.Screens.Offers;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>Offers the pack that each player can buy once.</summary>
[DialogSlot(DialogType.StarterPack2026)]
sealed class StarterPackDialog2026 : Dialog
{
    /// <summary>
    /// The shop's starter row uses it too, so the pack looks the same in both places.
    /// </summary>
    public const string Picture = "UI/chest_blue_open";

    protected override void OnCreated()
    {
        var (pack, theme) = (ShopConfig.Starter, EventTheme.Shop);
        var (stage, offer) = this.PairCard(theme, pack.DisplayName, firstHeight: 500, secondHeight: 610);
        BuildTreasure(stage.Part("Treasure", Middle(), (780, 500)), pack, theme);
        var boosters = offer.Part("Boosters", Top(), (offer.Width, 330)).Add(new RewardDisplay { AnimDelay = 0.1 });
        boosters.ShowWithDelay(
            [.. pack.Boosters.Select(booster => ShopParts.Look(booster.Type, booster.Count))], firstDelay: 0.25);
        // Pairs signs with items by position, so the rewards above must keep the order of
        // pack.Boosters.
        foreach (var (item, booster) in boosters.Items.Zip(pack.Boosters))
            item.Node.LevelSign(booster.Type, Top(-32), 240);
        offer.Text("You can buy this welcome offer once!", Top(356), 48, 0xFFFFE9C8).MinSize = 36;
        offer.Button(Skin.Green, pack.PriceText, Bottom(4), () => ShopParts.Buy(pack, Picture), 560, 164).Guard().Sheen();
        Log.Info($"[StarterPackDialog2026] Product {pack.ProductId} price: {pack.PriceText}");
        ShopManager2026.OnPurchaseSuccess.Add(OnPurchaseSuccess, this);
    }

    protected override void OnStart()
    {
        if (ShopManager2026.GetStarterPack() is not null)
            return;

        Log.Info("[StarterPackDialog2026] Starter pack null, closing");
        Close();
    }

    static void BuildTreasure(Node treasure, ShopProductData pack, EventTheme theme)
    {
        treasure.Add(new Orientation_LocalScale(new(1, 1.08f)));
        treasure.Sunburst(Middle(up: 20), 760, Palette.Sunlight);
        // The chest comes first, at 0.1 seconds, and glitters once it has grown; the coins follow
        // at 0.2 and 0.25.
        treasure.Picture(Picture, Middle(up: 40), 440).Node.GrowIn(0.1).Then(treasure.Glitter);
        treasure.Picture("UI/coins_2", Middle(-270, -70), 250).Node.GrowIn(0.2);
        treasure.Picture("UI/coins_3", Middle(270, -66), 260).Node.GrowIn(0.25);
        treasure.Title($"{pack.Coins:N0}", Bottom(-14), 130, theme.Ink).Color = Palette.PaleGold;
    }

    void OnPurchaseSuccess(ShopProductData product)
    {
        // The event reports other products too, and those must not close this offer.
        if (product != ShopConfig.Starter)
            return;

        Sound.Play(Sound.Others.Win);
        Close();
    }
}
