/*
 * Gets a single bundle from the nearest source with the wanted hash, and serves requests for
 * on-demand bundles. TryLoadOnDemandBundle answers at once, joins a load that is already running,
 * or starts LoadOnDemandBundle, which goes through DownloadAndCacheAssetBundle. That method
 * settles the address and hash, tries the embedded copy if the cache lacks the version, and
 * otherwise queues Download behind isDownloading. Download repeats its request until Accept can
 * register a bundle, or ends in AssetBundlesFailed. The coroutines return no result, so success is
 * read from assetBundles.
 */
using System.Collections;
using Kestrane.Engine.Net;
using Kestrane.Game.Core.Start.Bundles.Catalogue;
using Kestrane.Game.Core.Start.Bundles.Downloads;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Bundles.Framework;

/// <content>Loading one bundle, and requests for the bundles that come on demand.</content>
public abstract partial class AssetManager<T>
{
    const int MaxRequestAttempts = 3;

    readonly EmbeddedBundleProvider embeddedBundles = new();
    /// <summary>
    /// Names with a load under way. A second caller for such a name waits for that load instead of
    /// starting another.
    /// </summary>
    readonly HashSet<string> inFlightOnDemandBundleLoads = [];
    /// <summary>
    /// Names already reported as not found, so that each is logged once.
    /// </summary>
    readonly HashSet<string> unlistedBundles = [];
    BundleDownloadFailover.Holder? currentWebRequest;
    /// <summary>
    /// Held by the coroutine that is past the queue in OneAtATime.
    /// </summary>
    bool isDownloading;

    public static void ClearCache()
    {
        if (BundleCache.IsValid)
            BundleCache.Clear();
        else
            Log.Error("[AssetManager] Cache is not valid. Could not clear.");
    }

    /// <summary>
    /// Loads the bundle "NAME_ondemand" and calls back once: synchronously if the bundle is on the device, else later. In offline
    /// mode the result is always false.
    /// </summary>
    public void TryLoadOnDemandBundle(string bundle, Action<bool>? onLoadCompleteCallback = null)
    {
        var answer = onLoadCompleteCallback ?? (static _ => { });
        var name = StripBundleSuffix(bundle) + BUNDLE_SUFFIX_ONDEMAND;
        if (!initialized || !QVGameManager.Available || QVGameManager.Instance.IsOfflineMode)
        {
            Log.Error("[AssetManager] Failed to load on demand bundle, AssetManager is not initialized, or the game is offline.");
            answer(false);
        }
        else if (IsCurrent(name))
        {
            answer(true);
        }
        else if (inFlightOnDemandBundleLoads.Contains(name))
        {
            this.Run(WaitForOnDemandLoadToComplete(name, answer));
        }
        else if (remoteAssetBundles.manifest != "" && remoteAssetBundles.Find(name) is { isOnDemand: true } entry)
        {
            this.Run(LoadOnDemandBundle(entry, answer));
        }
        else
        {
            if (unlistedBundles.Add(name)) // Its feature may ask again and again.
                Log.Error($"[AssetManager] On demand bundle not found: {name}");
            answer(false);
        }
    }

    /// <summary>Loads an entry, and runs the failure fallback when its last request fails.</summary>
    /// <param name="entry">It need not be in the catalogue.</param>
    /// <param name="requestCount">The number of the first request; the third is the last.</param>
    /// <param name="skipValidCheck">Whether <see cref="IsValidBundle"/> is left out.</param>
    /// <param name="attemptLimit">False for one more request, before which the player is not asked.</param>
    public IEnumerator DownloadAndCacheAssetBundle(
        RemoteAssetBundle entry, int requestCount = 1, bool skipValidCheck = false, bool attemptLimit = true)
    {
        // A refused or already loaded bundle ends here, before either counter is touched.
        if ((!skipValidCheck && !IsValidBundle(entry)) || assetBundles.ContainsKey(entry.name))
            yield break;
        // Matched by bundlesLoaded in the finally block, whether the load succeeds, fails or is
        // dropped from the queue.
        bundlesToLoad++;
        try
        {
            var (url, hash) = SourceOf(entry);
            // Must be set before the download, because Download, OlderVersionWithAsset and Accept
            // take the wanted version from the entry.
            entry.Hash = hash;
            var versions = BundleCache.Versions(entry.name);
            Log.Info($"Retrieving {entry.name} from cache? {versions.Contains(hash)}");
            // A cached version also goes through Download, whose request opens the cache before it
            // thinks of the network. The embedded copy is tried only when the cache lacks the
            // version. Without the attempt limit, counting starts at 0 and requestCount is
            // ignored.
            if (versions.Contains(hash) || !TryLoadEmbedded(entry, hash))
                yield return OneAtATime(Download(entry, url, versions, attemptLimit ? requestCount : 0));
        }
        finally
        {
            bundlesLoaded++; // An abandoned one too, or its callers would wait forever.
        }
    }

    /// <summary>Lets a game refuse a bundle before it is loaded.</summary>
    protected virtual bool IsValidBundle(RemoteAssetBundle bundle) => true;

    /// <summary>
    /// With no asset named, any bundle will do.
    /// </summary>
    static bool AssetBundleContainsAssetIWantToLoad(Bundle bundle, string? assetName)
    {
        if (string.IsNullOrEmpty(assetName))
            return true;
        Log.Info($"[AssetManager] Does asset bundle contain {assetName}? {bundle.Has(assetName)}");
        return bundle.Has(assetName);
    }

    /// <summary>
    /// Opens the other cached versions one at a time, in the order given, and skips those that do
    /// not open. Rejected ones are disposed of; the one returned stays open and belongs to the
    /// caller.
    /// </summary>
    static Bundle? OlderVersionWithAsset(RemoteAssetBundle entry, IReadOnlyList<ContentHash> versions)
    {
        foreach (var older in versions.Except([entry.Hash]).Select(version => BundleCache.Open(entry.name, version))
            .OfType<Bundle>())
        {
            if (AssetBundleContainsAssetIWantToLoad(older, entry.requiredAsset))
                return older;
            older.Dispose();
        }
        return null;
    }

    bool IsCurrent(string name) => assetBundles.ContainsKey(name) && !OnDemandUpdateAvailable(name);

    IEnumerator LoadOnDemandBundle(RemoteAssetBundle entry, Action<bool> answer)
    {
        // Removed again in the finally block, since the callers in WaitForOnDemandLoadToComplete
        // wait for just that, even after a failure.
        inFlightOnDemandBundleLoads.Add(entry.name);
        try
        {
            Log.Info($"[AssetManager] Loading on demand bundle: {entry.name}");

            // After a start without the manifest there is no hash to check a download against.
            if (manifest is not null)
                yield return DownloadAndCacheAssetBundle(entry, skipValidCheck: remoteAssetBundles.skipValidCheck);
        }
        finally
        {
            inFlightOnDemandBundleLoads.Remove(entry.name);
        }
        // Checked once the name is no longer in flight, so a callback that asks for the bundle
        // again does not wait for this load. The events are raised before the answer.
        var isLoaded = assetBundles.ContainsKey(entry.name);
        if (isLoaded)
        {
            Log.Info($"[AssetManager] On Demand Bundle {entry.name} loaded, calling onOnDemandBundleLoaded");
            OnOnDemandBundleLoaded.Raise(TypeOf(entry.name));
            OnBundleLoadedByName.Raise(entry.name);
        }
        answer(isLoaded);
    }

    /// <summary>
    /// Starts no load and raises no events; LoadOnDemandBundle does both for the first caller. If
    /// that load failed, the answer is false.
    /// </summary>
    IEnumerator WaitForOnDemandLoadToComplete(string name, Action<bool> answer)
    {
        yield return Wait.Until(() => !inFlightOnDemandBundleLoads.Contains(name));
        answer(IsCurrent(name));
    }

    (string Url, ContentHash Hash) SourceOf(RemoteAssetBundle entry)
    {
        // A variant replaces address and hash together, because the downloaded bytes are checked
        // against that hash.
        if (!GetVariantInfo(entry.name, out var url, out var hash))
            return (entry.bundleUri, GetRemoteHash(entry.name));
        Log.Info($"Will download variant bundle: {entry.name} - {hash} - {url}");
        return (url, hash);
    }

    bool TryLoadEmbedded(RemoteAssetBundle entry, ContentHash hash)
    {
        // A shipped copy of another version is refused, so the wanted one gets downloaded.
        if (!embeddedBundles.TryGetHash(entry.name, out var shipped) || shipped != hash)
            return false;
        var start = Time.SinceStart;
        if (embeddedBundles.Load(entry.name) is not { } bundle)
        {
            Log.Warning($"[AssetManager] Embedded load failed for {entry.name}; falling back to download.");
            return false;
        }
        Register(entry, bundle);
        // Listed as CACHED in the report, since nothing was downloaded.
        timings.Add(entry.name, start, wasCached: true);
        Log.Info($"[AssetManager] {entry.name} loaded from EMBEDDED build copy (hash {hash}).");
        return true;
    }

    /// <summary>
    /// Downloads run one at a time, their dialogs included. When one is abandoned, those queued behind it are dropped: the
    /// fallback has run for them too.
    /// </summary>
    IEnumerator OneAtATime(IEnumerator download)
    {
        // Taken before the wait, so only a failure during the wait drops this download. If the
        // count goes from 1 to 2 meanwhile, it ends; if it was 1 all along, it goes on.
        var failuresBefore = failures;
        while (isDownloading)
            yield return null;
        if (failures != failuresBefore)
            yield break;
        // No yield separates the end of the wait from this line, so no other waiting coroutine can
        // slip in between. A dropped one has left before the try block and cannot clear a flag it
        // does not hold.
        isDownloading = true;
        try
        {
            yield return download;
        }
        finally
        {
            (isDownloading, currentWebRequest) = (false, null);
        }
    }

    /// <summary>
    /// Starting at 1, attempts 1, 2 and 3 make three requests. Starting at 0 makes four, and the
    /// first may fail without a dialog. The dialog also follows the last connection failure, before
    /// AssetBundlesFailed runs.
    /// </summary>
    IEnumerator Download(RemoteAssetBundle entry, string url, IReadOnlyList<ContentHash> versions, int attempt)
    {
        for (var hash = entry.Hash; attempt <= MaxRequestAttempts; attempt++)
        {
            Log.Info($"[AssetManager] Attempt {Math.Max(attempt, 1)} WebRequest bundle  {entry.name} with hash {hash}");
            var start = Time.SinceStart;
            yield return Send(entry.name, url, hash, out var holder);
            // Recorded for failed requests too. The clock restarts with each attempt, so time
            // spent in a dialog is not counted.
            timings.Add(entry.name, start, versions.Contains(hash));
            if (holder.Request.Bundle is { } bundle)
            {
                if (holder.UsedMirror)
                    Log.Info($"[AssetManager] {entry.name} downloaded via mirror after primary stall/failure.");
                Log.Info($"[AssetManager] {entry.name} Response code: {holder.Request.StatusCode}\tVersions: {versions.Count}");
                Accept(entry, bundle, versions);
                yield break;
            }
            yield return ReportFailure(holder.Request, asksPlayer: attempt > 0);
        }
        AssetBundlesFailed();
    }

    /// <summary>
    /// An iterator cannot have an out parameter, so this plain method creates the holder at once
    /// and returns the failover's enumerator. The caller can then read the outcome from the holder
    /// after the wait.
    /// </summary>
    IEnumerator Send(string name, string url, ContentHash? hash, out BundleDownloadFailover.Holder holder)
    {
        holder = currentWebRequest = new(BundleDownloadFailover.BuildRequest(name, url, hash));
        return BundleDownloadFailover.SendWithFailover(
            holder, remoteAssetBundles.mirrorPrimaryBase, remoteAssetBundles.mirrorBase);
    }

    static IEnumerator ReportFailure(BundleRequest request, bool asksPlayer)
    {
        // The bytes came but had the wrong hash or were no readable bundle. The next request
        // follows without asking the player.
        if (request.Result == WebResult.DataProcessingError)
        {
            Log.Error($"[AssetManager] {request.Name} content was null after \"successful\" download! Retrying. {request.Error}");
            yield break;
        }
        var kind = request.Result == WebResult.ProtocolError ? "Protocol" : "Connection";
        Log.Warning($"[AssetManager] {request.Name} {kind} Error: {request.Error} ({request.StatusCode})");
        // The confirm action is empty because the loop in Download sends the next request as soon
        // as this wait ends.
        if (asksPlayer)
            yield return Popups.ShowDownloadFailedPopup(onConfirm: static () => { });
    }

    /// <summary>
    /// Chooses between the new bundle and an older cached one. If version C lacks the required
    /// asset and cached version A has it, C is disposed of and A is registered. If no older version
    /// has it either, C is registered all the same.
    /// </summary>
    void Accept(RemoteAssetBundle entry, Bundle bundle, IReadOnlyList<ContentHash> versions)
    {
        if (AssetBundleContainsAssetIWantToLoad(bundle, entry.requiredAsset))
        {
            // Older versions are deleted only once the new one is known to hold the asset; until
            // then they are the fallback.
            BundleCache.ClearOthers(entry.name, entry.Hash);
        }
        else if (OlderVersionWithAsset(entry, versions) is { } older)
        {
            bundle.Dispose();
            bundle = older;
        }
        Log.Info($"[AssetManager] Bundle downloaded {bundle.Count}\t{bundle.Name}\tcache count {BundleCache.Count}");
        Register(entry, bundle);
    }
}
