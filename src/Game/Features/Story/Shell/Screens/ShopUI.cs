/*
 * Lays out the coin packs as a grid, with a banner for the season pass and a note on ads where
 * these apply, and carries out the purchase. Build runs again after the view turns, so it reads
 * the catalogue, the pass and the screen's shape afresh. A tap on a pack goes to Take, which hands
 * it to the store; only a granted purchase goes on to OnPurchaseSuccess, which tells the
 * listeners, sends coins to the top bar and closes the shop.
 */
using System.Numerics;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>The story's shop: coin packs, and the way to the season pass.</summary>
sealed class ShopUI : TurningPopup
{
    const float Gap = 24, BannerHeight = 170;

    /// <summary>Raised with a pack that was bought here, after its coins have been granted.</summary>
    public Listeners<ShopItemData> OnPurchaseCompleted { get; } = new();

    public static List<ShopItemData> GetCoinPackages() => ShopItemData.From(Store.Catalogue);

    // Null while no season is open to the player.
    static HomeEntry? FindPass() =>
        Feature.All.Select(feature => feature.RoomEntry).FirstOrDefault(entry =>
            entry is { Earning: Earning.Keys } && entry.Entry.IsShown() && BattlePassManager.IsSeasonActive)?.Entry;

    protected override void Build()
    {
        Log.Info("[ShopUI] Showing shop");
        var (packs, pass, columns) = (GetCoinPackages(), FindPass(), IsWide ? 6 : 3);
        // One tile with its gaps takes 302 across and 578 down.
        var step = new Vector2(ShopItemUI.Width + Gap, ShopItemUI.Height + 2 * Gap);
        var width = columns * step.X + Gap + 24;
        var packsTop = 246 + (pass is null ? 0 : BannerHeight + 36);
        // The division rounds up to whole rows: seven packs in three columns make (7 + 2) / 3 = 3
        // rows.
        var height = packsTop + (packs.Count + columns - 1) / columns * step.Y + (NoAdsPopup.IsOffered ? 130 : 20);
        var card = Card("Shop", (width, height), look: new(EventTheme.Shop.Ground, EventTheme.Shop.Ink, Theme.Ribbon));
        CoinDisplay.Build(card, Top(100));
        if (pass is not null)
            BuildPass(card.Framed(EventTheme.SeasonPass.Panel, Top(226), (width - 72, BannerHeight)).Node, pass);
        foreach (var pack in packs)
        {
            // Position counts from zero, so position 4 in three columns is row 1, column 1.
            // Positions must run without gaps, or tiles would leave the height reckoned from the
            // count.
            var (row, column) = Math.DivRem(pack.Position, columns);
            ShopItemUI.Setup(card, TopLeft(Gap + 12 + column * step.X, packsTop + row * step.Y), pack, Take);
        }
        if (NoAdsPopup.IsOffered)
            BuildAdFreePromo(card.Plate(EventTheme.Shop.Pill, Bottom(40), (860, 96)).Node);
    }

    static void BuildAdFreePromo(Node pill)
    {
        pill.Picture("Ads/NoAds", Left(-10), 116);
        pill.Text("Any purchase removes all ads!", at => at.Fill(left: 120, right: 30), 44, Palette.White);
    }

    void BuildPass(Node banner, HomeEntry pass)
    {
        // Owned or not, the button leads to the same pass; only the words on the banner differ.
        var isOwned = LifeManager.HasPremiumPass();
        var price = isOwned ? "Active" : KestraneBattlePassBridge.PriceText;
        banner.Picture(pass.Picture, Left(22), 136);
        var name = banner.Outlined(pass.Title, at => at.Fill(176, 10, 340, 54), 56, pass.Skin.Lip);
        name.Align = Align.Left;
        name.Explain(pass.Subtitle, share: 0.42f);
        banner.Text(price, at => at.Fill(176, 110, 340, 14), 42, Palette.White).Align = Align.Left;
        banner.Button(Skin.Gold, isOwned ? "Open" : "Activate", Right(24), () =>
        {
            CloseWindow();
            pass.Open();
        }, 300, 116).Guard();
    }

    void Take(ShopItemData pack, Node origin)
    {
        // Measured before the purchase, because the tile may be gone when the answer comes, for
        // example if the view has turned and the shop was rebuilt.
        var from = origin.ToScreen(origin.Middle);
        Store.Buy(pack.Product.ProductID, picture: pack.Picture, done: isGranted =>
        {
            if (isGranted)
                OnPurchaseSuccess(pack, from);
        });
    }

    void OnPurchaseSuccess(ShopItemData pack, Vector2 origin)
    {
        Log.Info($"[ShopUI] Purchase success: {pack.Product.ProductID}");
        OnPurchaseCompleted.Raise(pack);
        TopBarUI.Instance?.PlayCoinAddedEffect(origin, pack.CoinAmount);
        CloseWindow();
    }
}
