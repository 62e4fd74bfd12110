using System.Text.Json;
using System.Text.Json.Nodes;
using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>The file with all that can be bought.</summary>
public sealed record IAPCatalog
{
    public IAPRawItem[] iapData = [];

    /// <summary>The products for every platform, in the order of the file; empty when that is missing or broken.</summary>
    public static IAPItem[] Load()
    {
        var text = AssetManager.Available ? AssetManager.Instance.LoadIapData() : Resources.Text("Data/IapData");
        if (text is null)
            Log.Error("[Store] IAP data is null: there is nothing to sell.");
        return Parse(text);
    }

    public static IAPItem[] Parse(string? text)
    {
        try
        {
            var tree = Json.ReadTree(text ?? "{}");
            DropNulls(tree);
            var raw = tree.Deserialize<IAPCatalog>(Json.Options)?.iapData ?? [];
            return [.. raw.Where(item => item is { platform: "" }).Select(item => new IAPItem(item))];
        }
        catch (JsonException e)
        {
            Log.Error($"[Store] There is nothing to sell: the catalogue cannot be read. {e.Message}");
            return [];
        }
    }

    // A null in the file leaves the field's default.
    static void DropNulls(JsonNode? tree)
    {
        foreach (var entry in ((tree as JsonObject)?[nameof(iapData)] as System.Text.Json.Nodes.JsonArray ?? [])
            .OfType<JsonObject>())
        {
            foreach (var (name, _) in entry.Where(member => member.Value is null).ToList())
                entry.Remove(name);
        }
    }
}
