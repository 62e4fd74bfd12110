/*
 * Builds two gallery pages for trying out pass screens. SharedScreens sets up the bridge and the
 * product id, then offers a button for each window and places three components directly on the
 * page. OlderPass works on PremiumPassManager instead: its buttons change the pass, and the
 * manager's change signal brings the bar, the tier icon and the Activate button up to date.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;

/// <summary>The screens of the pass that nothing in the game opens, on the player's own record.</summary>
static class SeasonPassPages
{
    [GalleryPage("Pass screens", NeedsGame = true)]
    static void SharedScreens(Node page)
    {
        // This setup comes before the components below are added, because they read the pass.
        KestraneBattlePassBridge.EnsureInitialized();
        BattlePassIapConfig.Configure(KestraneBattlePassBridge.ProductId);
        (string Name, Func<QVWindow> Make)[] windows =
        [
            ("Shared screen", () => new BattlePassController()), ("Framework screen", () => new BattlePassPopup()),
            ("New season", () => new BattlePassNewSeasonPopup()), ("Offer", () => new BattlePassPurchasePopup()),
            ("Summary", () => new BattlePassSimplePopup()),
        ];
        // Two buttons go in each row: index 3 gives row 1 at 20 + 140 = 160 and a sideways offset
        // of 500 - 250 = 250. Each tap calls the factory, so it opens a new window.
        foreach (var (index, (name, make)) in windows.Index())
            page.Button(Skin.Violet, name, Top(20 + index / 2 * 140, index % 2 * 500 - 250), () => make().Open(), 470, 120);
        page.Part("Store button", Top(300, 250), (470, 120)).Add(new PurchaseButton(KestraneBattlePassBridge.ProductId));
        page.Part("Shop card", Top(460), (980, 200)).Add<ShopCardBattlePass>();
        page.Part("Entry", Top(710), (250, 230)).Add<BattlePassButton>();
    }

    [GalleryPage("Older pass", NeedsGame = true)]
    static void OlderPass(Node page)
    {
        var pass = PremiumPassManager.Instance;
        var bar = page.EventBar(PassLook.Theme, Top(50, -60), 760);
        var tier = page.Part("Tier", Top(30, 380), (108, 108)).Add<BattlePassTierIcon>();
        page.Button(Skin.Violet, "Find 12 words", Top(180), () => pass.AddWordsCompleted(12), height: 130);
        var activate = page.Button(Skin.Gold, "Activate", Top(330), pass.OnPremiumPassPurchased, height: 130);
        // The claim happens while the message text is being built, so the toast shows what this
        // very call returned.
        page.Button(Skin.Green, "Claim All", Top(480), () => Toast.ShowMessage($"+{pass.ClaimAllAvailable()}"), height: 130);
        pass.OnProgressChanged.Add(Show, bar);
        // The signal reports only later changes, so the first state has to be drawn by hand.
        Show();

        void Show()
        {
            bar.ShowProgress(pass.WordsCompleted, pass.TotalWords);
            tier.SetTier(pass.CurrentTier);
            activate.Interactable = !pass.IsPremiumActive;
        }
    }
}
