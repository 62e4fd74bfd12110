using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.App.EventSystem;

/// <summary>Ties the event system and the rewards to the game.</summary>
sealed class EventSystemFeature : Feature
{
    bool isStarted;

    public override IEnumerable<ConfigurationKey> RemoteKeys => [new(EventSystemManager.REMOTE_CONFIG_KEY, "")];

    public override void OnInstalled()
    {
        EventSystemManager.Host = new KestraneEventSystemHost([.. All.Select(feature => feature.LiveEvent).OfType<LiveEvent>()]);
        KestraneBannerController.Register();
        KestraneRewardTypes.Register();
        RewardHelper.RegisterMissedRewards();
    }

    // The story may pay a chest before the game screen has ever opened.
    public override void OnSavesLoaded() => ChestManager.InitializeStandalone();

    public override void OnGameScreenOpened(Node screen)
    {
        // The screen opens anew for every level, so events also start for a player who only ever taps Next.
        if (isStarted)
            EventSystemManager.TryInitializeGatedSystems();
        else
            EventSystemManager.Start();
        isStarted = true;
    }

    public override void OnEntriesShown()
    {
        if (isStarted)
            EventSystemManager.TryInitializeGatedSystems();
    }

    public override void OnEntriesTick() => News.Offer();

    public override void OnLevelStarted(LevelStart start)
    {
        if (!GameModes.HoldsPopups)
            News.Offer();
    }
}
