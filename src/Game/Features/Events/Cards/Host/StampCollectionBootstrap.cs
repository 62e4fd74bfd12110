using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Features.Events.Cards.Screens;

namespace Kestrane.Game.Features.Events.Cards.Host;

/// <summary>
/// Starts the collection: in the 2026 interface, from the unlock level on, when the season's bundle is there.
/// </summary>
public static class StampCollectionBootstrap
{
    const string Tag = "[KestraneStampCallbacks]";

    // A bundle is fetched, and read, only once unasked: one that is missing or broken would fail again every second.
    static readonly PerGame<HashSet<string>> requested = new(() => []);
    static readonly PerGame<HashSet<string>> read = new(() => []);

    static string BundleName => CardSeasons.GetBundleName(CardSeasons.Current.SeasonId);

    static bool IsBundleReady => AssetManager.Available && AssetManager.Instance.HasLoadedBundle(BundleName);

    public static int GetUnlockLevel() => QVGameManager.Instance.Configuration.Get<int>("stamp_collection_unlock_level");

    /// <summary>Does not wait for the bundle: a later call starts the collection once it has arrived.</summary>
    public static void TryInitialize()
    {
        if (!StampCollectionManager.IsInitialized && ExperimentHelper.IsUpdate2026Enabled()
            && KestraneEventProgress.GetSharedEventLevel() is var level && level >= GetUnlockLevel())
        {
            Start(level);
        }
    }

    /// <summary>Begins the next album in a game that was left open beyond the end of a season.</summary>
    public static void FollowSchedule()
    {
        // A window may still show cards of the last one.
        if (StampCollectionManager.HasSeasonEnded && CardSeasons.Current.IsActive && !QVModal.ModalOpen)
            Start(KestraneEventProgress.GetSharedEventLevel());
    }

    /// <summary>Starts it whatever interface and level the player has.</summary>
    public static void ForceInitializeForTesting(int playerLevelOverride)
    {
        if (!StampCollectionManager.IsInitialized)
            Start(playerLevelOverride);
    }

    public static void OpenAlbum()
    {
        TryInitialize();
        StampAlbumUI.ShowAlbum();
    }

    static void Start(int level)
    {
        var bundle = BundleName;
        if (!IsBundleReady && AssetManager.Available && requested.Value.Add(bundle))
            Request(bundle);
        if (!IsBundleReady || !read.Value.Add(bundle))
            return;
        if (level > 0)
            QVPrefs.SetInt("currentLevel", level);
        StampCollectionManager.Initialize(new KestraneStampCallbacks(CardSeasons.Current));
    }

    static void Request(string bundle)
    {
        Log.Info($"{Tag} Requesting stamp on-demand bundle. bundle='{bundle}'");
        AssetManager.Instance.TryLoadOnDemandBundle(
            bundle, success => Log.Info($"{Tag} Stamp bundle request completed. bundle='{bundle}', success={success}"));
    }
}
