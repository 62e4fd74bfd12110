/*
 * Fills the bundle table without a server, either after a failure or when the game starts offline.
 * Embedded copies are registered first and cached downloads second, and each step takes only
 * entries that the table still lacks. The cache is used only if the version saved by the last
 * online start equals the running one. Both cases end in InvokeCallbacks, so startup goes on even
 * when nothing could be loaded. LoadAll must have read the embedded manifest and parsed a
 * catalogue before.
 */
using Kestrane.Game.Core.Start.Bundles.Catalogue;

namespace Kestrane.Game.Core.Start.Bundles.Framework;

/// <content>The offline fallback: the embedded bundles, and what this version has downloaded before.</content>
public abstract partial class AssetManager<T>
{
    void AssetBundlesFailed()
    {
        // LoadOnline compares this count after each phase and stops when it has changed, so it
        // does not go on loading after the fallback has taken over.
        failures++;
        if (Manager.AllowOfflineMode)
            InitBundlesOffline();
        else
            Manager.AssetFetchFailed();
    }

    void InitBundlesOffline()
    {
        LoadEmbeddedCopies();
        var (last, version) = (QVPrefs.GetString(LastBundleDownloadVersionKey, forcePlayerPrefs: true), Game.Options.Version);
        if (last == version)
        {
            LoadCachedCopies();
        }
        else
        {
            // Nothing is outdated for a new player whose build embeds every bundle.
            if (last != "" || MissingBundles().Any())
                Popups.OutdatedContent();
            Log.Info(
                $"[AssetManager] No bundles downloaded for current version {version} (last version: {last}). "
                + "Skipping offline bundle loading to avoid loading outdated bundles.");
        }
        InvokeCallbacks(true, true);
    }

    void LoadEmbeddedCopies()
    {
        foreach (var entry in MissingBundles())
        {
            if (!embeddedBundles.TryGetHash(entry.name, out _) || embeddedBundles.Load(entry.name) is not { } bundle)
                continue;
            RegisterOffline(entry, bundle);
            Log.Info($"[AssetManager] {entry.name} loaded OFFLINE from EMBEDDED build copy.");
        }
    }

    void LoadCachedCopies()
    {
        Log.Info($"[AssetManager] Loading offline bundles for version {Game.Options.Version}");
        timings = new();
        var skipped = 0;
        foreach (var entry in MissingBundles().Where(ShouldTryLoadBundleOffline))
        {
            var start = Time.SinceStart;
            if (BundleCache.Open(entry.name, entry.Hash) is not { } bundle)
            {
                Log.Error($"We don't appear to have {entry.name} downloaded. Skipping.");
                skipped++;
                continue;
            }
            timings.Add(entry.name, start, wasCached: true);
            Log.Info($"[AssetManager] Bundle loaded OFFLINE: {bundle.Count}\t{bundle.Name}\tcache count {BundleCache.Count}");
            RegisterOffline(entry, bundle);
        }
        Log.Info(timings.OfflineSummary(skipped));
    }

    void RegisterOffline(RemoteAssetBundle entry, Bundle bundle)
    {
        Register(entry, bundle);
        if (entry.loadPriority > 0)
            OnP2BundleLoaded.Raise(TypeOf(entry.name));
    }

    /// <summary>
    /// Evaluated lazily: each entry is checked as the loop reaches it, so a name that was
    /// registered a moment ago is not loaded twice.
    /// </summary>
    IEnumerable<RemoteAssetBundle> MissingBundles() =>
        remoteAssetBundles.bundles.Where(entry => !assetBundles.ContainsKey(entry.name));

    /// <summary>
    /// The cache is opened by name and hash, so an entry without a hash is passed over. On-demand
    /// entries count only if they were made mandatory, whereas LoadEmbeddedCopies takes them in any
    /// case.
    /// </summary>
    bool ShouldTryLoadBundleOffline(RemoteAssetBundle entry) =>
        entry.Hash != default && (!entry.isOnDemand || IsMandatory(entry));
}
