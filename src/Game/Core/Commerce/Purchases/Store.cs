using Kestrane.Game.Core.Hooks;
using Kestrane.Services.Purchases;

namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>Sells what the catalogue offers: asks the player, takes the product from the store and has it granted.</summary>
public static class Store
{
    /// <summary>The news of what was bought, by its product's id. It waits when the player is not at the store.</summary>
    internal const string PurchaseNews = "purchase";

    static readonly PerGame<IAPItem[]> catalogue = new(IAPCatalog.Load);
    static readonly PerGame<bool> isBusy = new(() => false);

    /// <summary>Raised with what was bought, and its place in the catalogue, when it has been granted and saved.</summary>
    public static readonly Signal<IAPItem, int> OnPurchaseSuccess = new();

    /// <summary>Raised with a product whose purchase failed: the player cancelled, or the store did not answer.</summary>
    public static readonly Signal<IAPItem> OnPurchaseFailed = new();

    public static IReadOnlyList<IAPItem> Catalogue => catalogue.Value;

    /// <summary>Whether the player has ever bought anything.</summary>
    public static bool HasPurchased => StoreService.Receipts.Count > 0;

    public static IAPItem? Find(string productId) => Catalogue.ElementAtOrDefault(IndexOf(productId));

    /// <summary>The product's place in the catalogue, or -1.</summary>
    public static int IndexOf(string productId) => Array.FindIndex(catalogue.Value, item => item.ProductID == productId);

    /// <summary>Whether the player has bought a product that is bought only once.</summary>
    public static bool Owns(string productId) =>
        Find(productId)?.ProductType == PType.NonConsumable && LastTaken(productId) is not null;

    /// <summary>When a product was last bought, by the game's clock; null if never.</summary>
    public static DateTime? LastTaken(string productId) =>
        StoreService.Receipts.LastOrDefault(receipt => receipt.Product == productId)?.TakenAt;

    /// <summary>
    /// Grants what these saves were not paid for yet, from any device of the account, and applies again what was bought for good.
    /// </summary>
    public static void Restore()
    {
        HandOver();
        StoreService.RestorePurchases().ThenOnMain(static _ => HandOver());
    }

    /// <summary>Offers a product to the player.</summary>
    /// <param name="productId">Which one.</param>
    /// <param name="done">Told whether it was granted. It is for the screen only: the goods come from the grant rules.</param>
    /// <param name="picture">What the sheet shows, if not the product's coins.</param>
    /// <param name="coins">What a product holds now that does not always hold the same.</param>
    public static void Buy(string productId, Action<bool>? done = null, string? picture = null, int coins = 0)
    {
        var item = Find(productId);
        if (item is null || isBusy.Value)
        {
            Log.Warning($"[Store] '{productId}' is not in the catalogue, or another purchase is under way.");
            done?.Invoke(false);
        }
        else if (Owns(productId))
        {
            GamePurchaseListener.OnPurchaseSuccess(item, IndexOf(productId));
            OnPurchaseSuccess.Raise(item, IndexOf(productId));
            News.Add(PurchaseNews, productId);
            News.Tell(PurchaseNews);
            done?.Invoke(true);
        }
        else
        {
            new PurchaseSheet(item, picture, sheet => Take(item, coins, sheet, done), () => Fail(item, done)).Open();
        }
    }

    static void HandOver()
    {
        ReceiptDesk.Instance.DeliverOpenReceipts();
        foreach (var item in Catalogue.Where(item => Owns(item.ProductID)))
            GamePurchaseListener.OnPurchaseSuccess(item, IndexOf(item.ProductID));
    }

    static void Take(IAPItem item, int coins, PurchaseSheet sheet, Action<bool>? done)
    {
        isBusy.Value = true;
        StoreService.Take(item.ProductID, GameTime.UtcNow, coins).ThenOnMain(taking =>
        {
            isBusy.Value = false;
            sheet.Finish();
            if (taking.Exception is { } failure)
            {
                Log.Warning($"[Store] {item} was not bought: {failure.InnerException!.Message}");
                ToastController.Send("The store is not responding. You have not been charged.");
                Fail(item, done);
                return;
            }

            var isGranted = ReceiptDesk.Instance.Deliver(taking.Result);
            if (isGranted)
                News.Tell(PurchaseNews);
            else
                ToastController.Send("Your purchase is safe and will arrive soon.");
            done?.Invoke(isGranted);
        });
    }

    static void Fail(IAPItem item, Action<bool>? done)
    {
        OnPurchaseFailed.Raise(item);
        done?.Invoke(false);
    }
}
