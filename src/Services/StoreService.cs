using System.Text;

namespace Kestrane.Services;

/// <summary>
/// Takes the money for what the player buys. Here nobody pays; what can be bought only once is remembered in "purchases.json",
/// even if the game loses all it knows.
/// </summary>
public static class StoreService
{
    static readonly PerGame<HashSet<string>> owned = new(() =>
        SafeFile.Read(FilePath, content => Json.Read<HashSet<string>>(content)!, out _) ?? []);

    static string FilePath => Path.Combine(GameInstance.Current.Options.DataFolder, "purchases.json");

    /// <summary>Whether a product was bought that can be bought only once.</summary>
    public static bool Owns(string product) => owned.Value.Contains(product);

    /// <summary>Ends when a product is paid; throws when it cannot be.</summary>
    public static async Task Buy(string product, bool isOnlyOnce)
    {
        await LocalServices.Current.Store.AnswerFromAfar();
        if (isOnlyOnce && owned.Value.Add(product))
            Log.Guard("[Store]", () => SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(Json.Write(owned.Value))));
        ServiceRecords.Add("store", "Bought", ("product", product));
    }
}
