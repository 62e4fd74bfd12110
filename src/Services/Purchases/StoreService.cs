using System.Text;

namespace Kestrane.Services.Purchases;

/// <summary>
/// The platform's store. Purchases are free here; receipts are stored in "receipts.json", separately from the saves, so they
/// survive a crash and a wiped profile.
/// </summary>
public static class StoreService
{
    static readonly PerGame<List<Receipt>> receipts = new(() =>
        SafeFile.Read(FilePath, content => Json.Read<List<Receipt>>(content)!, out _) ?? []);

    /// <summary>All receipts, the oldest first.</summary>
    public static IReadOnlyList<Receipt> Receipts => receipts.Value;

    static string FilePath => Path.Combine(GameInstance.Current.Options.DataFolder, "receipts.json");

    /// <summary>Completes when the receipt is on disk; throws when the store does not answer or cannot write it.</summary>
    public static async Task<Receipt> Take(string product, DateTime now)
    {
        await LocalServices.Current.Store.AnswerOnline();
        var receipt = new Receipt(Guid.NewGuid().ToString("N"), product, now);
        Write([.. Receipts, receipt]);
        ServiceRecords.Add("store", "Taken", ("product", product));
        return receipt;
    }

    /// <summary>Closes a receipt, which is then never delivered again.</summary>
    public static void MarkGranted(Receipt receipt) =>
        Log.Guard("[Store]", () => Write([.. Receipts.Select(each => each == receipt ? each with { IsGranted = true } : each)]));

    public static void ForgetAll() => Write([]);

    static void Write(List<Receipt> all)
    {
        SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(Json.WriteReadable(all)));
        receipts.Value = all;
    }
}
