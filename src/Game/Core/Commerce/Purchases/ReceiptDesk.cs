using Kestrane.Game.Core.Hooks;
using Kestrane.Services.Purchases;

namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>
/// Turns receipts into goods, exactly once for each player's saves: the goods and the receipt's id reach the disk in one
/// transaction. A receipt whose id is missing, because the program was ended or other saves have replaced these, is granted at
/// the next start.
/// </summary>
sealed class ReceiptDesk : Singleton<ReceiptDesk>
{
    const string File = "Purchases";
    const double FirstRetrySeconds = 2;
    const double LongestRetrySeconds = 60;

    double retrySeconds = FirstRetrySeconds;

    public static IEnumerable<Receipt> OpenReceipts => StoreService.Receipts.Where(receipt => !IsGranted(receipt));

    /// <summary>
    /// For a device that has lost its save files but not its balance, which holds what was paid for the receipts that it knows.
    /// </summary>
    public static void NoteAllAsPaid()
    {
        if (SaveFileManager.GetSaveFile(File).IsEmpty)
            StoreService.Receipts.ToList().ForEach(receipt => SaveFileManager.Set(receipt.Id, receipt.Product, File));
    }

    public void DeliverOpenReceipts()
    {
        foreach (var receipt in OpenReceipts.ToList())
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

        // Other saves would be paid as well, so this does not tell that the player has played on in these.
        var item = Store.Catalogue[index];
        var held = receipt.Coins > 0 ? new(item.Raw with { premiumCurrency = receipt.Coins }) : item;
        if (SaveFileManager.IsLoaded)
            Log.Guard("[Store]", () => PlayMark.Ignore(() => SaveTransaction.Run(() => Grant(receipt, held, index))));

        var isGranted = IsGranted(receipt);
        if (isGranted)
            Store.OnPurchaseSuccess.Raise(item, index);
        else
            RetryLater();
        return isGranted;
    }

    static bool IsGranted(Receipt receipt) => SaveFileManager.IsLoaded && SaveFileManager.IsSet(receipt.Id, File);

    // The id is noted first: a rule that throws halfway must not pay its first half again and again.
    static void Grant(Receipt receipt, IAPItem item, int index)
    {
        SaveFileManager.Set(receipt.Id, receipt.Product, File);
        if (GamePurchaseListener.OnPurchaseSuccess(item, index))
            News.Add(Store.PurchaseNews, item.ProductID);
        else
            SaveFileManager.Delete(receipt.Id, File);
    }

    void RetryLater()
    {
        this.StopRoutines();
        this.Schedule(retrySeconds, DeliverOpenReceipts);
        retrySeconds = Math.Min(retrySeconds * 2, LongestRetrySeconds);
    }
}
