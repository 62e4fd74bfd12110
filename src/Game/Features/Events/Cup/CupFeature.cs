/*
 * Connects the cup to the game: its live event, remote configuration, home and room entries, and
 * the hooks for levels, ticks and news. The rules and state stay in KestraneCupMode,
 * CupModeController and CupModeUserData, to which the members here delegate. Remote values start
 * or disable the cup, won words feed it, and the start of a level settles a finished one.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.Cup.Screens;

namespace Kestrane.Game.Features.Events.Cup;

sealed class CupFeature : Feature
{
    /// <summary>
    /// Handed over with the remote key as its default. These values differ from the field defaults
    /// of CupModeConfig: the unlock level is 35 here and 13 there.
    /// </summary>
    const string Defaults =
        """
        {
          "cupTitle": "Redi Dar", "eventUnlockLevel": 35,
          "eventDurationInSeconds": 3600, "eventCooldownInSeconds": 43200, "leaderboardUpdateIntervalInSeconds": 300,
          "leaderboardGoodUsers": 3, "leaderboardBadUsers": 6,
          "leaderboardGoodScoreMin": 51, "leaderboardGoodScoreMax": 70, "leaderboardBadScoreMin": 1, "leaderboardBadScoreMax": 50,
          "prizes": ["deluxe_pack", "premium_pack", "basic_pack"],
          "progressCurve": [0.08, 0.15, 0.25, 0.32, 0.40, 0.46, 0.55, 0.66, 0.75, 0.82, 0.92, 1.00]
        }
        """;

    /// <summary>
    /// State is passed as functions, so it is read when asked for; the time remaining is null
    /// unless a cup is in progress.
    /// </summary>
    public override LiveEvent LiveEvent => new(EventType.CupMode)
    {
        IsInitialized = () => CupModeController.Available,
        IsActive = () => KestraneCupMode.EventActive,
        IsUnlocked = KestraneCupMode.IsAvailable,
        UnlockLevel = () => KestraneCupMode.DefaultEventUnlockLevel,
        Start = Initialize,
        TimeRemaining = () => KestraneCupMode.EventActive ? CupModeUserData.TimeLeft : null,
        Reset = CupModeUserData.Reset,
    };

    public override IEnumerable<ConfigurationKey> RemoteKeys => [new(KestraneCupMode.RemoteKey, Defaults)];

    public override HomeEntry HomeEntry => new("Cup", "Icons/Trophy", Side.Left, KestraneCupMode.Open)
    {
        Skin = EventTheme.Cup.Skin,
        IsAnnounced = true,
        IsShown = () => KestraneCupMode.IsAvailable() && KestraneCupMode.IsSharedAssetBundleReady(),
        Badge = CupModeHomeDisplay.PlaceText,
        Timer = CupModeHomeDisplay.StatusText,
    };

    public override RoomEntry RoomEntry => new(HomeEntry);

    /// <summary>
    /// Of several waiting prizes only the last is celebrated, and only once the asset bundle is
    /// ready.
    /// </summary>
    public override void OnInstalled() =>
        News.TellWith<CupPrize>(
            CupPrize.News, prizes => CupResult.Celebrate(prizes[^1]), isReady: KestraneCupMode.IsSharedAssetBundleReady);

    public override void OnRemoteValuesApplied()
    {
        if (ExperimentHelper.IsUpdate2026Enabled())
            Initialize();
        else
            KestraneCupMode.Disable();
    }

    public override void OnEntriesTick() => KestraneCupMode.ProcessCooldownState();

    /// <summary>
    /// Has an effect only if a cup is on cooldown with its reward unclaimed.
    /// </summary>
    public override void OnLevelStarted(LevelStart start) => CupModeController.SettleCup(CupModeController.ClaimReward);

    public override void OnLevelWon(LevelWin win)
    {
        // Words are handed over after each win, but the win screen shows them only while a cup is
        // in progress.
        KestraneCupMode.OnWordsCompleted(win.Words);
        if (KestraneCupMode.EventActive)
            win.Show(new(HomeEntry, "Icons/Trophy", win.Words));
    }

    /// <summary>
    /// Reads the configuration text at each call, so a run after new remote values takes the text
    /// current then.
    /// </summary>
    static void Initialize() => KestraneCupMode.Initialize(QVGameManager.Instance.CupModeConfigStr);
}
