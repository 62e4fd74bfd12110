using Kestrane.Engine.Storage;

namespace Kestrane.Engine.Content;

/// <summary>The current hash of every bundle. The manifest is itself an asset.</summary>
public sealed class BundleManifest
{
    readonly Dictionary<string, string> hashes;

    BundleManifest(Dictionary<string, string> hashes) => this.hashes = hashes;

    /// <summary>The manifest in a bundle; null when it is missing or malformed.</summary>
    public static BundleManifest? Of(Bundle bundle) =>
        bundle.Keep("AssetBundleManifest", AssetKind.Text, static content =>
            new BundleManifest(Json.Read<Dictionary<string, string>>(content) ?? []));

    /// <summary>A bundle's hash; zero for one that is not listed.</summary>
    public ContentHash HashOf(string bundle) => ContentHash.Parse(hashes.GetValueOrDefault(bundle));
}
