using Kestrane.Services;

namespace Kestrane.Game.Core.Purchases;

/// <summary>Sells what the catalogue offers: asks the player, takes the money and hands over what was bought.</summary>
public static class Store
{
    static readonly PerGame<IAPItem[]> catalogue = new(IAPCatalog.Load);

    /// <summary>Tells what was bought, and its place in the catalogue, when the player has got it.</summary>
    public static readonly Signal<IAPItem, int> OnPurchaseSuccess = new();

    /// <summary>Tells what was not bought after all, because the player thought better of it or the store did not answer.</summary>
    public static readonly Signal<IAPItem> OnPurchaseFailed = new();

    /// <summary>All that can be bought; features know the products by their places.</summary>
    public static IReadOnlyList<IAPItem> Catalogue => catalogue.Value;

    /// <summary>Offers a product of the catalogue to the player. One of the two events tells how it went.</summary>
    public static void Buy(int index)
    {
        var item = Catalogue[index];
        if (StoreService.Owns(item.ProductID))
            Grant();
        else
            new PurchaseSheet(item, Pay, () => OnPurchaseFailed.Raise(item)).Open();

        void Pay() =>
            StoreService.Buy(item.ProductID, item.ProductType == PType.NonConsumable).ThenOnMain(payment =>
            {
                if (payment.Exception is not { } failure)
                {
                    Grant();
                    return;
                }
                Log.Warning($"[Shop] {item} was not bought: {failure.InnerException!.Message}");
                ToastController.Send("The store does not answer. You have not paid anything.");
                OnPurchaseFailed.Raise(item);
            });

        void Grant()
        {
            GamePurchaseListener.OnPurchaseSuccess(item, index);
            OnPurchaseSuccess.Raise(item, index);
        }
    }
}
