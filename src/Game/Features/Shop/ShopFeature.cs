/*
 * Connects the shop to the game: its grant rule, its home button and the offers that appear when a
 * level starts. OnInstalled registers the grant through ShopManager2026.Initialize, and the screen
 * hooks put a VipWatch on the scene's root to pay the daily bonus. OnLevelStarted picks at most
 * one offer and clears TakesOffer to mark the turn as used. HasStarterPack decides in one place
 * whether the starter pack may still be shown.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Shop.Screens;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.Shop;

sealed class ShopFeature : Feature
{
    const int FirstLevelWithOffers = 11;
    const int LevelsBetweenOffers = 10;

    // Coming back to a level brings no second offer.
    static readonly PerGame<int> offeredAt = new(() => 0);

    /// <summary>
    /// HasStarterPack is handed over as a method, not as a value, so the answer can change after a
    /// purchase.
    /// </summary>
    public override IEnumerable<Opener> Openers =>
        [new(Destination.StarterPack, OpenStarterPack) { IsAvailable = HasStarterPack }];

    public override HomeEntry HomeEntry =>
        new("Sale", "Icons/Bag", Side.Right, OpenStarterPack) { Skin = EventTheme.Shop.Skin, IsShown = HasStarterPack };

    public override void OnInstalled()
    {
        ShopManager2026.Initialize();
        News.TellWith<string>(Store.PurchaseNews, PurchaseCelebration.Show);
    }

    public override void OnGameScreenOpened(Node screen)
    {
        Scenes.Active.Root.GetOrAdd<VipWatch>();
        var offer = MainController.Instance.Canvas.FreeCoinsButtonGO;
        Store.OnPurchaseSuccess.Add((_, _) => offer.ActiveSelf = HasStarterPack(), MainController.Instance);
    }

    public override void OnEntriesShown() => Scenes.Active.Root.GetOrAdd<VipWatch>();

    /// <summary>
    /// The first rule that fits wins. Index 20 brings the starter pack again even if it was shown
    /// before, but not twice in a row, since offeredAt then holds 20. Index 0 is divisible by 10
    /// too, but equals the initial offeredAt and brings nothing.
    /// </summary>
    public override void OnLevelStarted(LevelStart start)
    {
        if (!start.TakesOffer)
            return;
        if (start.Index >= FirstLevelWithOffers && !QVGameManager.Instance.ShownStarterPack && HasStarterPack())
            OfferStarterPack(start.Index);
        else if (!ShopManager2026.IsFeatureEnabled && Prefs.ShowNoAdsDialog)
            OfferNoAds();
        else if (start.Index % LevelsBetweenOffers == 0 && start.Index != offeredAt.Value && HasStarterPack())
            OfferStarterPack(start.Index);
        else
            return;
        start.TakesOffer = false;
    }

    /// <summary>
    /// Each interface keeps its own record of the purchase, so the experiment decides which one is
    /// asked.
    /// </summary>
    static bool HasStarterPack() =>
        ShopManager2026.IsFeatureEnabled
            ? !ShopManager2026.IsStarterPackPurchased
            : !GamePurchaseListener.IsOneTimeOfferTaken;

    static void OpenStarterPack() => ExperimentHelper.OpenStarterPack();

    static void OfferStarterPack(int level)
    {
        offeredAt.Value = level;
        if (!HasStarterPack())
            return;
        if (!GameModes.HoldsPopups)
        {
            PopupQueue.Add(PopupTurn.Offer, ShowStarterPack);
            return;
        }
        // A mode that holds popups uses up the first offer unseen. The next chance is then an
        // index divisible by 10.
        QVGameManager.Instance.ShownStarterPack = true;
        Log.Info("[RushMode] in rush mode or rush reward not redeemed, not showing starter sale");
    }

    static void ShowStarterPack()
    {
        QVGameManager.Instance.ShownStarterPack = true;
        OpenStarterPack();
    }

    static void OfferNoAds()
    {
        // Cleared before queueing, so the next level start does not queue the dialog again.
        Prefs.ShowNoAdsDialog = false;
        PopupQueue.Add(PopupTurn.Offer, static () => DialogController.Instance.ShowDialog(DialogType.NoAds));
    }
}
