/*
 * Hooks the jigsaw into the game: its live event, remote key, home and room entries, reward types,
 * and what a won level does. The entries hold delegates that ask JigsawPuzzleManager when called,
 * so they follow its state without being rebuilt. Start hands the remote configuration to
 * KestraneJigsawEvent, both for the live event and when the saves are loaded. A won level is paid
 * first, then noted in the tally and shown.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.Jigsaw.Host;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>The weekend's event: won levels pay for the pieces of ten pictures.</summary>
sealed class JigsawFeature : Feature
{
    const string Icon = "Icons/Puzzle";

    /// <summary>
    /// A reward under one of these names pays jigsaw points, through the handler registered in
    /// OnInstalled.
    /// </summary>
    static readonly string[] rewardTypes = ["puzzle_piece", "puzzlepiece", "jigsaw_piece"];

    public override LiveEvent LiveEvent => new(EventType.JigsawPuzzle)
    {
        IsInitialized = () => JigsawPuzzleManager.IsInitialized,
        IsActive = () => JigsawPuzzleManager.IsEventActive,
        IsUnlocked = () => JigsawPuzzleManager.IsUnlocked,
        Start = Start,
        OnInitialized = JigsawPuzzleManager.OnInitialized,
        ShouldReinitialize = () => JigsawPuzzleManager.Callbacks is not KestraneJigsawCallbacks,
        TimeRemaining = () => JigsawPuzzleManager.Config?.GetTimeRemaining(),
        Reset = JigsawPuzzleManager.ResetProgress,
    };

    public override IEnumerable<ConfigurationKey> RemoteKeys =>
        [new(KestraneJigsawEvent.RemoteKey, KestraneJigsawConfig.CreateDefaultRemoteConfigJson())];

    /// <summary>
    /// Built once and shared with the room entry and the display of a win. Badge and timer are
    /// empty unless the state is Active, and the badge also at 0 points.
    /// </summary>
    public override HomeEntry HomeEntry { get; } = new("Jigsaw", Icon, Side.Left, KestraneJigsawEvent.OpenFromEntry)
    {
        Skin = EventTheme.Jigsaw.Skin,
        IsAnnounced = true,
        IsShown = () => KestraneJigsawEvent.IsAvailable() && KestraneJigsawEvent.IsBundleReadyForCurrentConfig(),
        IsDone = () => JigsawPuzzleManager.CurrentState == JigsawEventState.Completed,
        Badge = () => IsPlaying && JigsawPuzzleManager.PuzzlePoints is > 0 and var points ? $"{points}" : "",
        Timer = () => IsPlaying ? JigsawPuzzleManager.Config!.FormatCountdown() : "",
    };

    public override RoomEntry RoomEntry => new(HomeEntry, Earning.JigsawPoints, Icon);

    static bool IsPlaying => JigsawPuzzleManager.CurrentState == JigsawEventState.Active;

    public override void OnInstalled()
    {
        RewardHelper.RegisterGrantHandler(rewardTypes, (reward, _) => KestraneJigsawEvent.GrantPoints(reward.amount));
        StoryFacts.Current.Jigsaw = () =>
            (JigsawPuzzleManager.CurrentStageNumber, JigsawPuzzleManager.Config?.GetEffectiveEventId());
        // Until the saves are loaded the total reads as 0, and the saved progress is not touched.
        CollectionFacts.Current.JigsawPoints = () => SaveFileManager.IsLoaded ? JigsawPuzzleUserData.TotalPointsEarned : 0;
    }

    public override void OnSavesLoaded() => Start();

    public override void OnLevelWon(LevelWin win)
    {
        // The lines below count on an active event, and so on a Config that is not null.
        if (!KestraneJigsawEvent.IsAvailable())
            return;
        KestraneJigsawEvent.AwardLevelCompletePoints(win.Index + 1);
        // Worked out anew from the configuration, with the same 0 that the award passes to the
        // manager, so the two must stay alike. The display falls to 0 if the event is not Active
        // after the award, while the tally keeps its figure.
        win.Tally.JigsawPieces = JigsawPuzzleManager.Config!.CalculatePointsForLevel(0);
        win.Show(new(HomeEntry, Icon, IsPlaying ? win.Tally.JigsawPieces : 0));
    }

    /// <summary>
    /// Can run repeatedly, since Initialize removes its callback before adding it.
    /// </summary>
    static void Start() => KestraneJigsawEvent.Initialize(QVGameManager.Instance.JigsawPuzzleConfigStr);
}
