/*
 * Shows receipt counts and runs restoring or forgetting on the live store.
 */
using Kestrane.Services.Purchases;

namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>The store in the console.</summary>
static class StoreOptions
{
    const string Category = "IAP";

    /// <summary>
    /// A receipt is open while the saves lack its id; with no saves loaded, all count as open.
    /// </summary>
    [DebugOption(Category, "Receipts (open / all)")]
    static string Receipts => $"{ReceiptDesk.OpenReceipts.Count()} / {StoreService.Receipts.Count}";

    [DebugOption(Category, "Restore Purchases")]
    static void Restore() => Store.Restore();

    [DebugOption(Category, "Forget All Receipts")]
    static void Forget() => StoreService.ForgetAll();
}
