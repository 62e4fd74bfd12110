using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>Chooses which of the survival run's screens is open; there is at most one. It lives with its scene.</summary>
sealed class SurvivalRunCoordinator : Component
{
    QVWindow? current;

    public static SurvivalRunCoordinator Instance => Scenes.Active.Root.GetOrAdd<SurvivalRunCoordinator>();

    /// <summary>How full the lobby was when the player last saw it, from 0 to 1.</summary>
    public float LobbyFill { get; set; }

    public void Show()
    {
        if (!SurvivalRunManager.IsInitialized)
        {
            Log.Warning("[SurvivalRunCoordinator] Cannot show — manager not initialized");
            return;
        }

        // The player learns that a run has ended before they join the next.
        SurvivalRunManager.FollowSchedule();
        if (News.Tell(SurvivalRunManager.EndNews) is null)
            RefreshView();
    }

    public void Hide()
    {
        SwitchTo(null);
        SurvivalRunManager.NotifyPopupDismissed();
    }

    public void OnFTUEJoinClicked()
    {
        SurvivalRunManager.BeginLobbyFill();
        SurvivalRunManager.GenerateAndPersistNicknames();
        LobbyFill = 0;
        RefreshView();
    }

    public void OnLobbyStartClicked()
    {
        SurvivalRunManager.StartRun();
        RefreshView();
        if (!SurvivalRunUserData.HasSeenTutorial)
            (current as SurvivalRunPathPopup)?.StartTutorial();
    }

    /// <summary>The path has shown its last step; a won run goes on to its prize.</summary>
    public void OnRunCompleted()
    {
        if (SurvivalRunManager.EventState == SurvivalRunEventState.Won)
            Open(new SurvivalRunRewardsPopup());
    }

    public void OnInfoRequested() => Open(new SurvivalRunFTUEPopup(infoMode: true));

    /// <summary>Back to the path, or to whatever has become of the run meanwhile.</summary>
    public void OnInfoDismissed()
    {
        if (current is not null)
            Show();
    }

    public void ShowLostPopup(SurvivalRunEventState reason) => SwitchTo(new SurvivalRunLostPopup(reason));

    public QVWindow? ShowEnd(SurvivalRunState last)
    {
        var isTimedOut = last == SurvivalRunState.TimedOut;
        SwitchTo(new SurvivalRunCooldownPopup(
            isTimedOut ? SurvivalRunEventState.TimedOut : SurvivalRunEventState.BetweenEvents));
        return current;
    }

    protected override void OnCreated()
    {
        SurvivalRunManager.OnLevelResultPending.Add(RefreshIfOpen, this);
        SurvivalRunManager.OnCooldownStarted.Add(RefreshIfOpen, this);
        SurvivalRunManager.OnRunWon.Add(FinalizeUnlessAnimated, this);
    }

    void RefreshIfOpen()
    {
        if (current is not null)
            RefreshView();
    }

    // The path pays after its last hop.
    void FinalizeUnlessAnimated()
    {
        if (current is not (null or SurvivalRunPathPopup))
            SurvivalRunManager.FinalizeWin();
    }

    void RefreshView()
    {
        var state = SurvivalRunManager.IsRunComplete ? SurvivalRunEventState.Active : SurvivalRunManager.EventState;
        Open((state, SurvivalRunUserData.State) switch
        {
            (SurvivalRunEventState.Won, _) => new SurvivalRunRewardsPopup(),
            (SurvivalRunEventState.Locked, _) => new SurvivalRunLostPopup(state),
            (not SurvivalRunEventState.Active, _) => new SurvivalRunCooldownPopup(state),
            (_, SurvivalRunState.WaitingForLobby) => new SurvivalRunFillPopup(),
            (_, SurvivalRunState.InProgress) => new SurvivalRunPathPopup(),
            _ => new SurvivalRunFTUEPopup(infoMode: false),
        });
    }

    // An open path plays what is new; any other screen that is open already stays as it is.
    void Open(QVWindow next)
    {
        if (current?.GetType() != next.GetType())
            SwitchTo(next);
        else
            (current as SurvivalRunPathPopup)?.Replay();
    }

    void SwitchTo(QVWindow? next)
    {
        var last = current;
        current = next;
        last?.CloseWindow();

        // A path that closes may have opened the prize.
        if (current != next)
            return;
        next?.Open().OnClosing.Add(() =>
        {
            if (current == next)
                Hide();
        });
    }
}
