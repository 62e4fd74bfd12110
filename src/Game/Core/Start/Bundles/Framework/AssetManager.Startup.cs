/*
 * Brings up the bundles once the game manager reaches its AssetBundleInit stage. OnUpdate polls
 * for that stage and calls Init, whose LoadAll routine parses the catalogue and takes the offline
 * path or LoadOnline. Online, the manifest comes first because the groups need its hashes, then
 * the first group, the first callbacks and the later group. A change of the failures count during
 * a phase means that the fallback has taken over. The loading bar is drawn by OnUpdate or by
 * LoadTogether, as routineManagingProgressBar decides.
 */
using System.Collections;
using System.Text.Json;
using Kestrane.Engine.Net;
using Kestrane.Game.Core.Start.Bundles.Catalogue;
using Kestrane.Game.Core.Start.Bundles.Downloads;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Bundles.Framework;

/// <content>Startup: catalogue, manifest, first group, later group. It takes one frame when nothing needs downloading.</content>
public abstract partial class AssetManager<T>
{
    const string LastBundleDownloadVersionKey = "LastBundleDownloadVersion";

    /// <summary>How many bundles the loading bar assumes while no group is being loaded.</summary>
    const int AssetBundleCount = 9;

    // The loading bar never goes back, so each group has a range of its own.
    static readonly (float From, float To) firstGroupBar = (0.5f, 0.8f);
    static readonly (float From, float To) laterGroupBar = (0.8f, 0.95f);

    BundleTimings timings = new();
    bool routineManagingProgressBar;
    /// <summary>
    /// OnUpdate starts loading only while this is false, so a retry has to call Init itself.
    /// </summary>
    bool initializing;

    /// <summary>How often the fallback has run. A routine that sees it change is stale and stops.</summary>
    int failures;

    static QVGameManager Manager => QVGameManager.Instance;

    /// <summary>Starts loading the startup bundles, or retries.</summary>
    public void Init()
    {
        initializing = true;
        this.Run(LoadAll());
    }

    /// <summary>Runs when the catalogue is parsed and before its bundles are sorted into groups.</summary>
    protected virtual void OnBeforeBundleInit()
    {
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The bundle is looked up when the event is raised, not here, and is null if it could not
        // be loaded.
        OnAssetBundlesLoaded.Add(() => LocalizationManager.InitializeFromBundles(GetAssetBundle(LocalizationManager.BundleName)));
        LocalizationManager.DownloadBundle = DownloadLanguageBundle;
    }

    protected override void OnUpdate()
    {
        if (!initializing && QVGameManager.Available && Manager.LoadingStage == LoadingStage.AssetBundleInit)
            Init();
        if (initializing && !initialized && !routineManagingProgressBar)
            UpdateProgressBar();
    }

    /// <summary>
    /// Builds an entry that need not be in the catalogue. The answer is looked up by the same name
    /// afterwards, so it is null when no bundle was registered.
    /// </summary>
    IEnumerator DownloadLanguageBundle(string name, string address, Action<Bundle?> answer)
    {
        yield return DownloadAndCacheAssetBundle(new() { name = name, bundleUri = address }, skipValidCheck: true);
        answer(GetAssetBundle(name));
    }

    void UpdateProgressBar()
    {
        // Without the cast this would be an integer division. With 3 bundles loaded the share is
        // 3/9 and the bar stands at about 0.27; from 9 on it stays at 0.8, where the later group
        // begins.
        var share = Math.Min(1, (float)bundlesLoaded / AssetBundleCount);
        if (BundlesLoading())
            Manager.UpdateProgressBar(share * firstGroupBar.To, "Fetching assets ...");
        else
            Manager.UpdateProgressBar(0, "Loading ...");
    }

    IEnumerator LoadAll()
    {
        var text = Manager.RemoteAssetBundles;
        Log.Info($"Initializing Asset Bundles. Offline? {Manager.IsOfflineMode} RemoteAssetBundles: {text}");
        // An empty catalogue does not count as a failure: all callbacks are raised, so that
        // startup continues without bundles.
        if (text == "")
        {
            InvokeCallbacks(true, true);
            Log.Error("QVGameManager.RemoteAssetBundles IS EMPTY, not downloading ANY asset bundles.");
            Log.Error("Setting AssetManager.initialized to true");
            yield break;
        }
        timings = new();
        // Has to come before parsing, because a malformed catalogue leads straight to the
        // fallback, which looks up the embedded hashes.
        embeddedBundles.LoadManifest();
        if (!ParseCatalogue(text))
        {
            AssetBundlesFailed();
            yield break;
        }
        OnBeforeBundleInit();
        if (Manager.IsOfflineMode)
            InitBundlesOffline();
        else
            yield return LoadOnline();
    }

    // A malformed catalogue is replaced by the built-in one, so that the fallback still finds the embedded bundles.
    bool ParseCatalogue(string text)
    {
        try
        {
            remoteAssetBundles.Parse(text);
            return true;
        }
        catch (JsonException e)
        {
            Log.Error("[AssetManager] The bundle catalogue is malformed", e);
            remoteAssetBundles.Parse(Resources.Bundle.Text("AssetBundles") ?? "");
            return false;
        }
    }

    IEnumerator LoadOnline()
    {
        var failuresBefore = failures;
        // Creating the iterators runs none of their code. Each body starts when its turn comes, so
        // LoadFirstGroup already finds the manifest that FetchManifest stored. If fetching gives
        // up, failures goes from 0 to 1, say, and the loop ends before the first group.
        foreach (var phase in (IEnumerator[])[OneAtATime(FetchManifest()), LoadFirstGroup(), EndFirstGroup(), LoadLaterGroup()])
        {
            yield return phase;
            if (failures != failuresBefore)
                yield break;
        }
        // Only marks on-demand bundles whose catalogue hash differs from the one the player should
        // have; nothing is downloaded. A mark that is already set stays set.
        foreach (var entry in remoteAssetBundles.bundles.Where(entry => entry.isOnDemand))
            entry.updateAvailable |= entry.Hash != GetRemoteHash(entry.name);
        Log.Info(timings.Summary());
        Log.Info("[AssetManager] All bundles loaded successfully");
        // The first argument is false because EndFirstGroup has raised OnP1BundlesLoaded already.
        InvokeCallbacks(false, true);
    }

    IEnumerator FetchManifest()
    {
        timings.BeginPhase();
        for (var attempt = 1; attempt <= MaxRequestAttempts; attempt++)
        {
            yield return Send("manifest", remoteAssetBundles.manifest, null, out var holder);
            // The bundle is disposed at the end of each attempt, so the manifest has to be read
            // out of it within the loop.
            using var bundle = holder.Request.Bundle;
            manifest = bundle is null ? null : BundleManifest.Of(bundle);
            Log.Info($"[AssetManager] Manifest downloaded?: {manifest is not null}\tresponse: {holder.Request.StatusCode}");
            if (manifest is not null)
            {
                // EndPhase also closes the timed phase, so this log line cannot simply be dropped.
                Log.Info($"[AssetManager] Manifest downloaded in {timings.EndPhase("Manifest"):F2}s");
                yield break;
            }
            Log.Warning(ManifestFailure(holder.Request));
        }

        Log.Error("[AssetManager] Request to get asset bundle manifest failed several times. Giving up.");
        AssetBundlesFailed();
    }

    /// <summary>
    /// Called only when no manifest was read, which is why even a successful request is reported as
    /// a failure.
    /// </summary>
    static string ManifestFailure(BundleRequest request) =>
        request.Result switch
        {
            WebResult.Success => "Exception loading AssetBundleManifest: the bundle holds none",
            WebResult.DataProcessingError => $"Exception getting ManifestBundle content at [{request.Url}]: {request.Error}",
            _ => $"[AssetManager] Request for asset bundle manifest was null! Retrying. [{request.Url}]: {request.Error}",
        };

    IEnumerator LoadFirstGroup()
    {
        Log.Info("[AssetManager] Starting priority-based bundle loading...");
        Log.Info(string.Join("\n    ", ["[AssetManager] manual override p0 bundles:", .. mandatoryBundleTypes]));
        timings.BeginPhase();
        var all = remoteAssetBundles.bundles;
        var takesCached = !Manager.ShouldDeferNonOnDemandBundleDownloads();
        // Besides priority 0 and mandatory entries, this takes any bundle whose wanted version is
        // already cached, unless downloads are deferred. Union drops entries that match both
        // conditions. A cached bundle with a priority above 0 is in the later group as well, where
        // its events are raised.
        var group = all.Where(entry => entry is { isOnDemand: false, loadPriority: 0 } || IsMandatory(entry))
            .Union(all.Where(entry => takesCached && BundleCache.Versions(entry.name).Contains(GetRemoteHash(entry.name))))
            .ToList();
        Log.Info($"[AssetManager] Loading {group.Count} priority 0 bundles");
        yield return LoadTogether(
            group.Select(entry => DownloadAndCacheAssetBundle(entry, skipValidCheck: remoteAssetBundles.skipValidCheck)),
            "Downloading assets ({0}/{1})...",
            firstGroupBar);
        var seconds = timings.EndPhase("P0 Phase", group.Count);
        Log.Info($"[AssetManager] All priority 0 bundles loaded in {seconds:F2}s, calling onP1BundlesLoaded");
    }

    IEnumerator EndFirstGroup()
    {
        InvokeCallbacks(true, false);
        // Saved only after a first group that ended without a fallback. This is what lets a later
        // offline start of the same version use the cache.
        QVPrefs.SetString(LastBundleDownloadVersionKey, Game.Options.Version, forcePlayerPrefs: true);
        if (!Manager.ShouldDeferNonOnDemandBundleDownloads())
            yield break;
        Log.Info("[AssetManager] Deferring non-on-demand bundle downloads until startup-critical work completes.");
        var start = Time.SinceStart;
        yield return Wait.Until(() => !Manager.ShouldDeferNonOnDemandBundleDownloads());
        Log.Info(
            "[AssetManager] Resuming non-on-demand bundle downloads "
            + $"(waited {Time.SinceStart - start:F2}s for startup-critical work).");
    }

    IEnumerator LoadLaterGroup()
    {
        timings.BeginPhase();
        var group = remoteAssetBundles.bundles.Where(entry => entry is { isOnDemand: false, loadPriority: > 0 }).ToList();
        Log.Info($"[AssetManager] Loading {group.Count} remaining bundles with priority > 0");
        yield return LoadTogether(group.Select(LoadAndAnnounce), "Downloading additional content ({0}/{1})...", laterGroupBar);
        timings.EndPhase("P1 Phase", group.Count);
    }

    IEnumerator LoadAndAnnounce(RemoteAssetBundle entry)
    {
        yield return DownloadAndCacheAssetBundle(entry, skipValidCheck: remoteAssetBundles.skipValidCheck, attemptLimit: false);
        Log.Info($"[AssetManager] Bundle {entry.name} loaded, calling onP2BundleLoaded");
        OnP2BundleLoaded.Raise(TypeOf(entry.name));
        OnBundleLoadedByName.Raise(entry.name);
    }

    IEnumerator LoadTogether(IEnumerable<IEnumerator> loads, string progressText, (float From, float To) bar)
    {
        // ToList starts every routine at once and exactly once. Left lazy, the query would start
        // them anew at each count.
        var routines = loads.Select(this.Run).ToList();
        routineManagingProgressBar = true;
        // An empty group ends the loop at once, so the division below never has a zero divisor.
        while (routines.Count(routine => routine.IsOver) is var done && done < routines.Count)
        {
            // The running request counts as a fraction of a bundle. With 1 of 4 done and a request
            // at 0.5, the share is 0.375, which puts the first group's bar at 0.6125.
            var progress = float.Lerp(bar.From, bar.To, (done + (currentWebRequest?.Request.Progress ?? 0)) / routines.Count);
            if (!initialized)
                Manager.UpdateProgressBar(progress, string.Format(progressText, done, routines.Count));
            yield return null;
        }

        routineManagingProgressBar = false;
    }

    /// <summary>
    /// The set holds all three forms of a base name: making "data" mandatory also stores "data_p1"
    /// and "data_ondemand", so a full catalogue name matches directly.
    /// </summary>
    bool IsMandatory(RemoteAssetBundle entry) => Forms(entry.name).Any(mandatoryBundleTypes.Contains);

    /// <summary>
    /// Called with (true, false) after the first group, (false, true) at the end, and (true, true)
    /// when both fall together. If startup waits for all bundles, the first of these leaves
    /// initialized false. The flag is set before OnAssetBundlesLoaded is raised, so its listeners
    /// can already use HasLoadedBundle.
    /// </summary>
    void InvokeCallbacks(bool p1BundlesLoaded, bool allBundlesLoaded)
    {
        if (p1BundlesLoaded)
            OnP1BundlesLoaded.Raise();
        if (!allBundlesLoaded && Manager.ShouldWaitForAllBundlesAtStartup())
            return;
        initialized = true;
        if (allBundlesLoaded)
            OnAssetBundlesLoaded.Raise();
    }
}
