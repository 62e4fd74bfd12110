using System.Collections.Concurrent;
using Kestrane.Game.Core.Start.Bundles.Catalogue;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Bundles.Framework;

/// <summary>
/// Loads the catalogue's bundles from the embedded copies, the download cache or a server, and provides their assets. A bundle is
/// requested by its base name; it is published under that name, or with the suffix "_p1" or "_ondemand".
/// </summary>
public abstract partial class AssetManager<T> : StrictSingleton<T>
    where T : AssetManager<T>
{
    public const string BUNDLE_SUFFIX_P1 = "_p1";
    public const string BUNDLE_SUFFIX_ONDEMAND = "_ondemand";

    // Level lists are read on pool threads.
    readonly ConcurrentDictionary<string, AssetBundleWrapper> assetBundles = [];
    readonly RemoteAssetBundleHandler remoteAssetBundles = new();
    readonly HashSet<string> mandatoryBundleTypes = [];
    BundleManifest? manifest;
    bool initialized;
    int bundlesToLoad;
    int bundlesLoaded;

    /// <summary>
    /// The first group is loaded. It is raised before the bundles count as ready, and again after an offline fallback.
    /// </summary>
    public Listeners OnP1BundlesLoaded { get; } = new();

    /// <summary>All startup bundles are loaded or abandoned. It is raised again after an offline fallback.</summary>
    public Listeners OnAssetBundlesLoaded { get; } = new();

    /// <summary>A bundle of the later group is done, even if it failed.</summary>
    public Listeners<BundleType> OnP2BundleLoaded { get; } = new();

    /// <summary>Raised with the full name when a bundle of the later group, or an on-demand one, is done.</summary>
    public Listeners<string> OnBundleLoadedByName { get; } = new();

    public Listeners<BundleType> OnOnDemandBundleLoaded { get; } = new();

    /// <summary>The full names of the loaded bundles.</summary>
    public IEnumerable<string> LoadedBundles => assetBundles.Keys.Order();

    public static string StripBundleSuffix(string bundleName) =>
        bundleName.Replace(BUNDLE_SUFFIX_ONDEMAND, "").Replace(BUNDLE_SUFFIX_P1, "");

    public static string GetBundleName(BundleType bundleType) => bundleType.ToString().ToLowerInvariant();

    /// <summary>Whether all bundles that startup waits for are loaded.</summary>
    public static bool AssetBundlesReady() => Available && Instance.initialized;

    public static string BundleVersion() => AssetBundlesReady() ? Instance.remoteAssetBundles.version : "Undefined";

    public bool BundlesLoading() => bundlesToLoad != bundlesLoaded;

    /// <summary>Whether a bundle of this base name is loaded; false for all until the bundles are ready.</summary>
    public bool HasLoadedBundle(string bundle, bool isOnDemand = false) =>
        initialized && QVGameManager.Available
        && (isOnDemand ? assetBundles.ContainsKey(bundle + BUNDLE_SUFFIX_ONDEMAND) : Forms(bundle).Any(assetBundles.ContainsKey));

    /// <summary>The loaded bundle of exactly this name, ready or not.</summary>
    public Bundle? GetAssetBundle(string bundle) => assetBundles.GetValueOrDefault(bundle)?.Bundle;

    /// <summary>Whether the catalogue lists the bundle, with whatever suffix.</summary>
    public bool HasRemoteBundle(string bundleName) =>
        remoteAssetBundles.bundles.Any(entry => StripBundleSuffix(entry.name) == StripBundleSuffix(bundleName));

    /// <summary>The variant of a bundle that this player's experiments choose. Malformed keys are skipped.</summary>
    public bool GetVariantInfo(string bundleName, out string uri, out ContentHash hash)
    {
        (uri, hash) = ("", default);
        if (remoteAssetBundles.catalog?.BuildType != BuildType.TestedSeparate
            || remoteAssetBundles.Find(bundleName) is not { } entry)
            return false;
        foreach (var (key, text) in entry.variantHashes ?? [])
        {
            if (key.Split('_') is [var experiment, var number, ..] && int.TryParse(number, out var variant)
                && entry.variantURIs?.GetValueOrDefault(key) is { } address
                && variant == QVGameManager.Instance.GetExperimentValue(experiment))
            {
                (uri, hash) = (address, ContentHash.Parse(text));
                return true;
            }
        }
        return false;
    }

    /// <summary>The version that the player should have; zero until the manifest is loaded.</summary>
    public ContentHash GetRemoteHash(string bundleName) =>
        GetVariantInfo(bundleName, out _, out var hash) ? hash : manifest?.HashOf(bundleName) ?? default;

    public bool OnDemandUpdateAvailable(string bundleName) =>
        remoteAssetBundles.Find(bundleName.Contains(BUNDLE_SUFFIX_ONDEMAND) ? bundleName : bundleName + BUNDLE_SUFFIX_ONDEMAND)
            is { updateAvailable: true };

    /// <summary>Lets a bundle load with the first group, whatever the catalogue says.</summary>
    public void SetBundleAsMandatory(string bundleName) => mandatoryBundleTypes.UnionWith(Forms(StripBundleSuffix(bundleName)));

    public void SetBundleAsMandatory(BundleType bundleType) => SetBundleAsMandatory(GetBundleName(bundleType));

    /// <summary>Closes a bundle and frees its memory. Assets that are still in use stay valid.</summary>
    public void UnloadAssetBundle(string bundle)
    {
        if (assetBundles.TryRemove(bundle, out var loaded))
            loaded.Bundle.Dispose();
    }

    protected override void OnDestroyed()
    {
        foreach (var name in assetBundles.Keys)
            UnloadAssetBundle(name);
    }

    static string[] Forms(string bundle) => [bundle, bundle + BUNDLE_SUFFIX_P1, bundle + BUNDLE_SUFFIX_ONDEMAND];

    static BundleType TypeOf(string bundleName) =>
        Enum.TryParse<BundleType>(bundleName, ignoreCase: true, out var type) ? type : BundleType.Data;

    void Register(RemoteAssetBundle entry, Bundle bundle)
    {
        if (!assetBundles.TryAdd(
            entry.name, new(bundle, string.IsNullOrEmpty(entry.version) ? Game.Options.Version : entry.version)))
            bundle.Dispose();
        entry.updateAvailable = false;
    }

    sealed record AssetBundleWrapper(Bundle Bundle, string Version);
}
