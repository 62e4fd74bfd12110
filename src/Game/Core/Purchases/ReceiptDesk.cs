using Kestrane.Services.Purchases;

namespace Kestrane.Game.Core.Purchases;

/// <summary>
/// Turns receipts into goods, exactly once. The goods and the receipt's id reach the disk in one transaction; only then is the
/// receipt closed at the store. A run that ends before the transaction grants at the next start, one that ends after it only
/// closes.
/// </summary>
sealed class ReceiptDesk : Singleton<ReceiptDesk>
{
    const string File = "Purchases";
    const double FirstRetrySeconds = 2;
    const double LongestRetrySeconds = 60;

    double retrySeconds = FirstRetrySeconds;

    public void DeliverOpenReceipts()
    {
        foreach (var receipt in StoreService.Receipts.Where(receipt => !receipt.IsGranted))
            Deliver(receipt);
    }

    /// <summary>Whether the player has the goods now. If not, it is tried again.</summary>
    public bool Deliver(Receipt receipt)
    {
        var index = Store.IndexOf(receipt.Product);
        if (index < 0)
        {
            Log.Warning($"[Store] '{receipt.Product}' is not in the catalogue; its receipt stays open.");
            return false;
        }

        var item = Store.Catalogue[index];
        var wasGranted = IsGranted(receipt);
        if (!wasGranted && SaveFileManager.IsLoaded)
            Log.Guard("[Store]", () => SaveTransaction.Run(() => Grant(receipt, item, index)));

        var isGranted = IsGranted(receipt);
        if (isGranted && SaveTransaction.Flush())
            StoreService.MarkGranted(receipt);
        else
            RetryLater();

        if (isGranted && !wasGranted)
            Store.OnPurchaseSuccess.Raise(item, index);
        return isGranted;
    }

    static bool IsGranted(Receipt receipt) => SaveFileManager.IsLoaded && SaveFileManager.IsSet(receipt.Id, File);

    // The id is noted first: a rule that throws halfway must not pay its first half again and again.
    static void Grant(Receipt receipt, IAPItem item, int index)
    {
        SaveFileManager.Set(receipt.Id, receipt.Product, File);
        if (!GamePurchaseListener.OnPurchaseSuccess(item, index))
            SaveFileManager.Delete(receipt.Id, File);
    }

    void RetryLater()
    {
        this.StopRoutines();
        this.Schedule(retrySeconds, DeliverOpenReceipts);
        retrySeconds = Math.Min(retrySeconds * 2, LongestRetrySeconds);
    }
}
