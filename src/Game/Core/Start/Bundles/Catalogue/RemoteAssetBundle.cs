using System.Text.Json.Serialization;

namespace Kestrane.Game.Core.Start.Bundles.Catalogue;

/// <summary>An entry of the catalogue.</summary>
/// <remarks>Five members have a second key in the JSON entry; the member's own key wins where both are given.</remarks>
public sealed class RemoteAssetBundle
{
    public string? bundleName, remoteBundleUri, bundleVersion, isBundleOnDemand, bundleRequiredAsset;

    /// <summary>0 for the group that loads first.</summary>
    public int loadPriority;

    /// <summary>Addresses by variant key, which is an experiment's name, "_" and a number.</summary>
    public Dictionary<string, string>? variantURIs;

    public OrderedDictionary<string, string>? variantHashes;
    public bool updateAvailable;

    bool? onDemand;

    public string name { get => field ?? bundleName ?? ""; init; }

    /// <summary>The download URL; a relative one is resolved against the content server.</summary>
    public string bundleUri { get => field ?? remoteBundleUri ?? ""; init; }

    public string? version { get => field ?? bundleVersion; init; }

    /// <summary>An asset that a downloaded copy must contain.</summary>
    public string? requiredAsset { get => field ?? bundleRequiredAsset; init; }

    public bool isOnDemand
    {
        get => onDemand ?? (int.TryParse(isBundleOnDemand, out var flag) && flag != 0);
        init => onDemand = value;
    }

    /// <summary>The version last requested. It can be read before the saves are loaded.</summary>
    [JsonIgnore]
    public ContentHash Hash
    {
        get => ContentHash.Parse(QVPrefs.GetString("asset-hash-" + name, forcePlayerPrefs: true));
        set => QVPrefs.SetString("asset-hash-" + name, value.ToString(), forcePlayerPrefs: true);
    }
}
