/*
 * Sends the player from the home screen into play once for a newly begun run. Each update compares
 * the run's state with the one before, to catch the step out of the lobby. A dismissed popup then
 * schedules the attempt, which goes ahead only if nothing has changed meanwhile.
 */
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.Events.SurvivalRun.Host;

/// <summary>Takes the player from home into their level when a run has just begun and its screens are closed.</summary>
sealed class SurvivalRunStart : Component
{
    SurvivalRunState last;
    bool hasBegun;

    static bool IsFresh =>
        SurvivalRunUserData.State == SurvivalRunState.InProgress
        && SurvivalRunManager.CurrentLevel == 0
        && SurvivalRunManager.PendingResult == SurvivalRunPendingResult.None;

    protected override void OnCreated() => SurvivalRunManager.OnPopupDismissed.Add(() => this.Schedule(0, Play), this);

    protected override void OnUpdate()
    {
        if (!SurvivalRunManager.IsInitialized)
            return;
        var state = SurvivalRunUserData.State;
        // Compare before last is overwritten, as the step shows in a single update.
        hasBegun = (hasBegun || last == SurvivalRunState.WaitingForLobby) && IsFresh;
        last = state;
    }

    void Play()
    {
        if (!hasBegun || !IsFresh || !MainController.Instance.IsOnHomeScreen || !SurvivalRunManager.IsEventActive)
            return;
        hasBegun = false;
        MainController.Instance.OnPlayFromHomeScreen(suppressDailyCheckInAutoPopup: true);
    }
}
