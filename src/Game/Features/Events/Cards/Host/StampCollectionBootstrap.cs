using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.Cards.Screens;

namespace Kestrane.Game.Features.Events.Cards.Host;

/// <summary>
/// Starts the collection: in the 2026 interface, from the unlock level on, when the season's bundle is there.
/// </summary>
public static class StampCollectionBootstrap
{
    const string Tag = "[ExperimentHelper]";

    // A bundle that is missing or broken would fail again every second, so each gets one try.
    static readonly PerGame<HashSet<string>> requested = new(() => []);
    static readonly PerGame<HashSet<string>> undelivered = new(() => []);
    static readonly PerGame<HashSet<string>> unreadable = new(() => []);

    public static int GetUnlockLevel() => QVGameManager.Instance.Configuration.Get<int>("stamp_collection_unlock_level");

    /// <summary>Lets downloads that have failed be tried again.</summary>
    public static void ForgetFailedDownloads()
    {
        requested.Value.ExceptWith(undelivered.Value);
        undelivered.Value.Clear();
    }

    /// <summary>Does not wait for the bundle: a later call starts the collection once it has arrived.</summary>
    public static void TryInitialize()
    {
        if (!StampCollectionManager.IsInitialized && ExperimentHelper.IsUpdate2026Enabled()
            && KestraneEventProgress.GetSharedEventLevel() >= GetUnlockLevel())
        {
            Start();
        }
    }

    /// <summary>Begins the next album in a game that was left open beyond the end of a season.</summary>
    public static void FollowSchedule()
    {
        // A window may still show cards of the last one.
        if (StampCollectionManager.HasSeasonEnded && !QVModal.ModalOpen && CardSeasons.Current is var next
            && next.TryGetActiveCycle(GameTime.UtcNow, out _, out _, out var year)
            && StampCollectionUserData.MayStartSeason(next.SeasonId, year))
        {
            Start();
        }
    }

    /// <summary>Starts it whatever interface and level the player has.</summary>
    public static void ForceInitializeForTesting(int playerLevelOverride)
    {
        ForgetFailedDownloads();
        if (!StampCollectionManager.IsInitialized)
            Start(playerLevelOverride);
    }

    /// <summary>Waits for the season's bundle where that is still on its way.</summary>
    public static void OpenAlbum()
    {
        var bundle = KestraneStampCallbacks.GetActiveSeasonBundleName();
        if (BundleQueue.PutOff(
            OpenAlbum, Tag, bundle, KestraneStampCallbacks.IsActiveSeasonBundleReady,
            KestraneStampCallbacks.EnsureActiveSeasonBundleRequested))
            return;
        TryInitialize();
        StampAlbumUI.ShowAlbum();
    }

    static void Start(int testerLevel = 0)
    {
        var bundle = KestraneStampCallbacks.GetActiveSeasonBundleName();
        if (AssetManager.Available && requested.Value.Add(bundle))
            Request(bundle);
        if (!KestraneStampCallbacks.IsActiveSeasonBundleReady() || unreadable.Value.Contains(bundle))
            return;

        CardSeasons.LogChoice();
        StampCollectionManager.Initialize(new KestraneStampCallbacks(CardSeasons.Current) { TesterLevel = testerLevel });
        if (!StampCollectionManager.IsInitialized)
            unreadable.Value.Add(bundle);
    }

    // One that is refused at once is not on offer, and will not be later.
    static void Request(string bundle)
    {
        var isUnderWay = false;
        KestraneStampCallbacks.EnsureActiveSeasonBundleRequested(isReady =>
        {
            if (isUnderWay && !isReady)
                undelivered.Value.Add(bundle);
        });
        isUnderWay = true;
    }
}
