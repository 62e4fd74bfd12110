using System.Text;
using System.Text.Json;
using Kestrane.Services.Cloud;

namespace Kestrane.Services.Purchases;

/// <summary>
/// The platform's store. Purchases are free here. Receipts belong to the account: the cloud folder has those of all its devices,
/// and "receipts.json" those that this device knows without a network. Neither is part of the saves.
/// </summary>
public static class StoreService
{
    const string FileName = "receipts.json";

    static readonly PerGame<List<Receipt>> known = new(() =>
        SafeFile.Read(
            FilePath, content => Json.ReadEntries<Receipt>(Json.ReadTree(Encoding.UTF8.GetString(content))!.AsArray()), out _) ?? []);

    /// <summary>The account's receipts, the oldest first.</summary>
    public static IReadOnlyList<Receipt> Receipts => known.Value.FindAll(each =>
        each.Account == "" || each.Account == Account || AccountService.CurrentUser?.Joined.Contains(each.Account) == true);

    static string FilePath => Path.Combine(GameInstance.Current.Options.DataFolder, FileName);

    static string Account => AccountService.CurrentUser?.UserId ?? "";

    /// <summary>Completes when the receipt is on disk; throws when the store does not answer or cannot write it.</summary>
    public static async Task<Receipt> Take(string product, DateTime now, int coins = 0)
    {
        await Reach();
        var receipt = new Receipt(Guid.NewGuid().ToString("N"), product, now, Account, coins);
        Share(receipt);
        ServiceRecords.Add("store", "Taken", ("product", product));
        return receipt;
    }

    /// <summary>Fetches what the account has bought on other devices; throws when the store does not answer.</summary>
    public static async Task RestorePurchases()
    {
        await Reach();
        Share();
    }

    public static void ForgetAll()
    {
        if (Account != "")
            new SharedTree(FileName).Change(static all => all.Clear());
        Write([]);
    }

    static async Task Reach()
    {
        await LocalServices.Current.Store.AnswerOnline();
        if (Account != "")
            await new SharedTree(FileName).WaitForTurn();
    }

    // The first account to sign in takes over what was bought without one.
    static void Share(params IEnumerable<Receipt> added)
    {
        var all = known.Value.ConvertAll(each => each.Account == "" ? each with { Account = Account } : each);
        all.AddRange(added);
        Write(Account == "" ? all : new SharedTree(FileName).Change(shared =>
        {
            foreach (var receipt in all)
                shared[receipt.Id] = JsonSerializer.SerializeToNode(receipt, Json.Options);
            return Json.ReadEntries<Receipt>(shared.Select(each => each.Value));
        }));
    }

    static void Write(List<Receipt> all)
    {
        SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(Json.WriteReadable(all)));
        known.Value = all;
    }
}
