namespace Kestrane.Game.Core.Start.Bundles.Catalogue;

/// <summary>Holds the parsed catalogue. Its queries are safe before there is one.</summary>
public sealed class RemoteAssetBundleHandler
{
    public RemoteAssetBundleCatalog? catalog { get; private set; }

    public string manifest => Section?.manifest ?? "";

    public string version => Section?.version ?? "Undefined";

    public string mirrorPrimaryBase => Section?.mirrorPrimaryBase ?? "";

    public string mirrorBase => Section?.mirrorBase ?? "";

    public bool skipValidCheck => Section?.skipValidCheck ?? false;

    public IReadOnlyList<RemoteAssetBundle> bundles => Section?.bundles ?? [];

    RemoteAssetBundleData? Section => catalog?.AndroidBundles;

    /// <summary>Takes a new catalogue; throws, and keeps the old one, when the text is malformed.</summary>
    public void Parse(string text)
    {
        catalog = Json.Read<RemoteAssetBundleCatalog>(text);
        Section?.bundles?.RemoveAll(IsUnusable);
    }

    public RemoteAssetBundle? Find(string name) => bundles.FirstOrDefault(entry => entry.name == name);

    public bool IsBlank() => manifest == "" || bundles.Count == 0;

    public (float Lowest, float Highest) GetPriorityRange()
    {
        var lowest = bundles.Select(entry => entry.loadPriority).Append(99).Min();
        return (lowest, bundles.Select(entry => entry.loadPriority).Append(0).Append(lowest).Max());
    }

    // The name becomes a file name in the cache.
    static bool IsUnusable(RemoteAssetBundle? entry)
    {
        if (Bundle.IsValidName(entry?.name))
            return false;
        Log.Error($"[AssetManager] The catalogue entry '{entry?.name}' is left out: it is not a valid bundle name.");
        return true;
    }
}
