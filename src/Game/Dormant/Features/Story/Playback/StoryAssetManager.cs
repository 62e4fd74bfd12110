/*
 * Downloads story packs, keeps them on disk and holds the opened bundles in memory. On start,
 * Initialize loads the manifest, then fetches the first pack of priority 0 if it is missing. All
 * downloads go through DownloadPack, which ends in Keep or Fail; these update the shared
 * dictionaries and raise the events. Before the manifest is there, the pack list is empty, so
 * lookups find nothing and nothing can be fetched.
 */
using System.Collections;
using Kestrane.Engine.Net;
using Kestrane.Game.Features.Story.Playback.Episodes;

namespace Kestrane.Game.Dormant.Features.Story.Playback;

/// <summary>
/// Downloads story packs from a manifest of its own, ahead of the levels that need them. No scene of the game carries it: the
/// story reads its packs through the game's asset manager.
/// </summary>
public sealed partial class StoryAssetManager(string manifestUrl) : Component
{
    /// <summary>
    /// Opened bundles by pack id. This class owns them, and UnloadPack disposes them.
    /// </summary>
    readonly Dictionary<string, Bundle> loadedBundles = [];
    readonly Dictionary<string, float> downloadProgress = [];
    /// <summary>
    /// The last error of each pack, kept so that a caller who only waited for a download can learn
    /// how it ended.
    /// </summary>
    readonly Dictionary<string, string> failures = [];
    /// <summary>
    /// Packs being fetched right now; an id in here keeps a second download from starting.
    /// </summary>
    readonly HashSet<string> downloadingPacks = [];

    /// <summary>Null where no scene carries one.</summary>
    public static StoryAssetManager? Instance => Find.First<StoryAssetManager>();

    public int PrefetchLevelThreshold { get; init; } = 15;

    /// <summary>Null until it was fetched.</summary>
    public StoryManifest? Manifest { get; private set; }

    public Listeners<string> OnPackDownloadStarted { get; } = new();
    public Listeners<string, float> OnPackDownloadProgress { get; } = new();
    public Listeners<string> OnPackDownloadComplete { get; } = new();
    public Listeners<string, string> OnPackDownloadFailed { get; } = new();

    List<StoryPackInfo> Packs => Manifest?.packs ?? [];

    public bool IsPackAvailable(string packId) => IsAvailable(Packs.Find(pack => pack.packId == packId));

    public bool IsRoomAvailable(string roomId) => IsAvailable(GetPackForRoom(roomId));

    public bool IsLevelAvailable(int level) => IsAvailable(GetPackForLevel(level));

    /// <summary>
    /// A level that no pack covers also counts as needing a download.
    /// </summary>
    public bool NeedsDownload(int level) => !IsLevelAvailable(level);

    public StoryPackInfo? GetPackForRoom(string roomId) => Packs.Find(pack => pack.rooms.Contains(roomId));

    /// <summary>
    /// Both ends belong to the pack; where ranges overlap, the first pack in the manifest wins.
    /// </summary>
    public StoryPackInfo? GetPackForLevel(int level) =>
        Packs.Find(pack => pack.levelRange.start <= level && level <= pack.levelRange.end);

    /// <summary>
    /// A pack that was not downloaded in this session has no entry, and counts as 1 if it is
    /// available and 0 if not.
    /// </summary>
    public float GetDownloadProgress(string packId) =>
        downloadProgress.GetValueOrDefault(packId, IsPackAvailable(packId) ? 1 : 0);

    /// <summary>The bytes of all missing packs whose levels end at or before a level.</summary>
    public long GetDownloadSize(int level) =>
        Packs.Where(pack => pack.levelRange.end <= level && !IsAvailable(pack)).Sum(pack => pack.bundleSize);

    /// <summary>Starts at most one download, that of the first missing pack which begins within the next levels.</summary>
    public void PreloadForLevel(int level)
    {
        // With a threshold of 15, level 10 looks at packs that start at 11 to 25. The pack that
        // holds level 10 itself is not considered, and one already on its way is passed over in
        // favour of the next.
        var next = Packs.Find(pack => pack.levelRange.start > level && pack.levelRange.start <= level + PrefetchLevelThreshold
            && !IsAvailable(pack) && !downloadingPacks.Contains(pack.packId));
        if (next is null)
            return;
        Log.Info($"[StoryAssetManager] Pre-fetching {next.packId} for level {level}");
        this.Run(DownloadPack(next));
    }

    public Routine DownloadPackAsync(string packId, Action? onComplete, Action<string>? onError)
    {
        return this.Run(Steps());

        IEnumerator Steps()
        {
            if (Packs.Find(pack => pack.packId == packId) is not { } pack)
            {
                Log.Error($"[StoryAssetManager] Pack not found: {packId}");
                yield break;
            }
            yield return DownloadPack(pack);
            // DownloadPack returns no result, so the outcome is read from the failures, which also
            // works if another caller started the download.
            if (failures.TryGetValue(packId, out var error))
                onError?.Invoke(error);
            else
                onComplete?.Invoke();
        }
    }

    /// <summary>
    /// Frees only the bundle in memory; the copy on disk stays, so the pack can be opened again
    /// without a download. An id that is not open is ignored.
    /// </summary>
    public void UnloadPack(string packId)
    {
        if (!loadedBundles.Remove(packId, out var bundle))
            return;
        bundle.Dispose();
        Log.Info($"[StoryAssetManager] Unloaded pack {packId}");
    }

    public void UnloadDistantPacks(int level, int keepRange)
    {
        // With a keepRange of 20, a pack of levels 41 to 60 stays open from level 21 to level 80.
        foreach (var pack in Packs.Where(
            pack => level < pack.levelRange.start - keepRange || level > pack.levelRange.end + keepRange))
            UnloadPack(pack.packId);
    }

    protected override void OnStart() => this.Run(Initialize());

    /// <summary>
    /// The bundles hold resources of their own, so they are released along with the component.
    /// </summary>
    protected override void OnDestroyed() => Packs.ForEach(pack => UnloadPack(pack.packId));

    static ContentHash HashOf(StoryPackInfo pack) => ContentHash.Parse(pack.bundleHash);

    /// <summary>
    /// Available means open in memory or on disk in the version that the manifest names. A copy
    /// with another hash does not count, so a changed pack is fetched again.
    /// </summary>
    bool IsAvailable(StoryPackInfo? pack) =>
        pack is not null && (loadedBundles.ContainsKey(pack.packId) || BundleCache.Versions(pack.packId).Contains(HashOf(pack)));

    IEnumerator Initialize()
    {
        // The manifest must come first, since both steps below read the pack list.
        yield return LoadManifest();
        CheckCachedPacks();
        if (Packs.Find(pack => pack.priority == 0) is { } first && !IsAvailable(first))
            yield return DownloadPack(first);
    }

    void CheckCachedPacks()
    {
        foreach (var pack in Packs.Where(IsAvailable))
            Log.Info($"[StoryAssetManager] Pack {pack.packId} is cached");
    }

    IEnumerator LoadManifest()
    {
        using (var call = WebCall.Get(manifestUrl))
        {
            yield return call;
            if (call.Result == WebResult.Success)
                Manifest = StoryFiles.Parse<StoryManifest>(call.Text, "manifest");
            else
                Log.Error($"[StoryAssetManager] Failed to load manifest: {call.Error}");
        }
        // Covers a failed call as well as a text that parsed to null, so Manifest is set from here
        // on.
        Manifest ??= StoryManifest.CreateManifestFromResources();
        Log.Info($"[StoryAssetManager] Loaded manifest v{Manifest.version} with {Packs.Count} packs");
    }

    // A second download of a pack only waits for the first.
    IEnumerator DownloadPack(StoryPackInfo pack)
    {
        var id = pack.packId;
        // Add returns false if the id is already there, so the check and the reservation are one
        // step.
        if (!downloadingPacks.Add(id))
        {
            yield return Wait.Until(() => !downloadingPacks.Contains(id));
            yield break;
        }
        // An old error must go before a new attempt, or DownloadPackAsync would report it after a
        // success.
        failures.Remove(id);
        OnPackDownloadStarted.Raise(id);
        // The shift turns bytes into whole megabytes, rounded down: 5,000,000 bytes show as 4MB.
        Log.Info($"[StoryAssetManager] Downloading pack {id} ({pack.bundleSize >> 20}MB)");
        using var call = WebCall.Get(pack.bundleUrl ?? "");
        // The body runs before the test, so progress is reported at least once, even for a call
        // that is over at once.
        do
        {
            OnPackDownloadProgress.Raise(id, downloadProgress[id] = call.Progress);
            yield return null;
        }
        while (!call.IsOver);
        // The id is released on success and failure alike, or waiting routines would never go on.
        // No yield follows, so the result is recorded before this routine gives way to them.
        downloadingPacks.Remove(id);
        if (call.Result != WebResult.Success)
            Fail(id, call.Error);
        else if (!Log.Guard("[StoryAssetManager]", () => Keep(pack, call.Bytes)))
            Fail(id, "The bundle is damaged");
    }

    void Keep(StoryPackInfo pack, byte[] content)
    {
        // Opening comes before storing: content that cannot be opened throws here and does not
        // reach the disk.
        loadedBundles[pack.packId] = Bundle.Open(content, pack.packId);
        BundleCache.Keep(pack.packId, HashOf(pack), content);
        // The loop may have stopped at a lower value, so the end is set explicitly.
        downloadProgress[pack.packId] = 1;
        OnPackDownloadComplete.Raise(pack.packId);
        Log.Info($"[StoryAssetManager] Pack {pack.packId} downloaded successfully");
    }

    void Fail(string packId, string error)
    {
        // Recorded before the event is raised, so the error is already in place when listeners
        // run.
        failures[packId] = error;
        Log.Error($"[StoryAssetManager] Failed to download pack {packId}: {error}");
        OnPackDownloadFailed.Raise(packId, error);
    }
}
