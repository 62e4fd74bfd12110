/*
 * Connects the store to the story through two handlers. Grant claims coin packs and pays them out
 * wherever they were bought; OnItemPurchased reacts to any successful purchase, but only while the
 * story's scene is active.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Records.Analytics.Story;

namespace Kestrane.Game.Features.Story.Shell;

/// <summary>Grants the story's coin packs. Whatever is bought from the story also ends the ads.</summary>
static class StoryModeShopListener
{
    /// <summary>Raised with the product's id and its coins.</summary>
    public static readonly Signal<string, int> OnCoinsGranted = new();

    public static void Register()
    {
        GamePurchaseListener.Register(GrantOrder.Other, Grant);
        Store.OnPurchaseSuccess.Add(OnItemPurchased);
    }

    static GrantResult Grant(IAPItem item, int index)
    {
        // NotMine tells the caller that this product was not granted here.
        if (!ShopItemData.IsCoinPack(item))
            return GrantResult.NotMine;
        Log.Info($"[StoryModeShopListener] Granting {item.FreemiumCurrency} coins from {item.ProductID}");
        // Added without reports, since the purchase sends its own report below.
        CurrencyController.WithoutReports(() => GameServices.Coins.AddCoins(item.FreemiumCurrency));
        GameAdManager.Instance.RemoveAds();
        GameAnalyticsHelper.SendIAPBuyCoins(item.FreemiumCurrency);
        Log.Info($"[StoryModeShopListener] New balance: {GameServices.Coins.Coins}");
        // Raised after the coins are added, so that listeners who read the balance find the new
        // one.
        OnCoinsGranted.Raise(item.ProductID, item.FreemiumCurrency);
        return GrantResult.Granted;
    }

    static void OnItemPurchased(IAPItem item, int index)
    {
        if (Scenes.Active.Name != StoryScene.Name)
            return;
        GameAdManager.Instance.RemoveAds();
        // Does nothing where no tracker is registered.
        GameServices.ActiveRunPurchaseTracker?.RecordActiveRunPurchase(item.ProductID);
        Log.Info($"[StoryModeShopListener] Purchase complete: {item.ProductID}");
    }
}
