/*
 * Ties the survival run to the rest of the game: its start and state, the home and room entries, a
 * story fact, the news of an ended run and the reaction to won levels. A won level is recorded
 * first and then announced on the win screen. The entries tick lets the run follow its schedule
 * and queues the run's screen while a result waits. HasResult decides for both whether there is
 * something to show.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Features.Events.SurvivalRun.Host;
using Kestrane.Game.Features.Events.SurvivalRun.Screens;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.Events.SurvivalRun;

sealed class SurvivalRunFeature : Feature
{
    public override LiveEvent LiveEvent => new(EventType.SurvivalRun)
    {
        IsInitialized = () => SurvivalRunManager.IsInitialized,
        IsActive = () => SurvivalRunManager.IsEventActive,
        IsUnlocked = () => SurvivalRunManager.IsUnlocked,
        Start = () => SurvivalRunManager.Initialize(new KestraneSurvivalRunCallbacks()),
        OnInitialized = SurvivalRunManager.OnInitialized,
        TimeRemaining = () => SurvivalRunManager.Config?.GetTimeRemaining(),
        Reset = SurvivalRunUserData.ResetAllData,
    };

    public override HomeEntry HomeEntry => new("Run", "Icons/Palm", Side.Left, () => SurvivalRunCoordinator.Instance.Show())
    {
        Skin = EventTheme.SurvivalRun.Skin,
        IsAnnounced = true,
        IsShown = SurvivalRunHomeButton.IsShown,
        Badge = SurvivalRunHomeButton.BadgeText,
        IsDone = () => SurvivalRunManager.EventState == SurvivalRunEventState.Won && SurvivalRunUserData.RewardClaimed,
        Timer = SurvivalRunHomeButton.TimerText,
    };

    public override RoomEntry RoomEntry => new(HomeEntry);

    public override void OnInstalled()
    {
        StoryFacts.Current.IsSurvivalRunInProgress = () =>
            SurvivalRunManager.IsEventActive && SurvivalRunUserData.State == SurvivalRunState.InProgress;
        News.TellWith<SurvivalRunState>(
            SurvivalRunManager.EndNews,
            ends => SurvivalRunCoordinator.Instance.ShowEnd(ends[^1]),
            isReady: () => SurvivalRunManager.IsUnlocked,
            isGift: false);
    }

    public override void OnGameScreenOpened(Node screen) => screen.Add<SurvivalRunStart>();

    public override void OnEntriesTick()
    {
        // One of its screens may still show the last run.
        if (!QVModal.ModalOpen)
            SurvivalRunManager.FollowSchedule();
        // Asked after FollowSchedule, which may have just reset a run whose window is over and its
        // result with it.
        if (HasResult)
            PopupQueue.Add(PopupTurn.EventResult, ShowResult);
    }

    public override void OnLevelWon(LevelWin win)
    {
        // Read before the win is recorded: a run that was already complete gains no further step,
        // though more word levels can be won before its prize is paid.
        var steps = SurvivalRunManager.IsRunComplete ? 0 : 1;
        KestraneSurvivalRunProgress.OnLevelCompleted(win.Index, 0);
        // A win after the window has closed marks the run as timed out and clears the pending
        // result, so it ends here.
        if (!HasResult || SurvivalRunManager.PendingResult != SurvivalRunPendingResult.LevelWon)
            return;
        // Read again after the win: with 7 levels required, the seventh win gives one step and the
        // news together.
        var news = SurvivalRunManager.IsRunComplete ? "You won the Run!\nYour coins are waiting." : "";
        win.Show(new(HomeEntry, news.Length > 0 ? "Icons/Trophy" : "Icons/Flag", steps) { News = news });
    }

    /// <summary>
    /// A complete run counts even when its window has closed, because its prize is still unpaid; an
    /// unfinished one needs the Active state.
    /// </summary>
    static bool HasResult =>
        SurvivalRunManager.IsInitialized
        && SurvivalRunManager.PendingResult != SurvivalRunPendingResult.None
        && (SurvivalRunManager.IsRunComplete || SurvivalRunManager.EventState == SurvivalRunEventState.Active);

    static void ShowResult()
    {
        // Checked again, since the result may have been shown or the player may have left home
        // after the popup was queued.
        if (HasResult && (!MainController.Available || MainController.Instance.IsOnHomeScreen))
            SurvivalRunCoordinator.Instance.Show();
    }
}
