using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>Takes players from home to the game screen when their run begins, as soon as they have seen who takes part.</summary>
sealed class SurvivalRunStart : Component
{
    SurvivalRunState last = SurvivalRunUserData.State;
    bool hasBegun;

    protected override void OnCreated() => SurvivalRunManager.OnPopupDismissed.Add(() => this.Schedule(0, Play), this);

    protected override void OnUpdate()
    {
        var state = SurvivalRunUserData.State;
        if (state != SurvivalRunState.InProgress)
            hasBegun = false;
        else if (last == SurvivalRunState.WaitingForLobby)
            hasBegun = SurvivalRunUserData.CurrentLevel == 0;
        last = state;
    }

    void Play()
    {
        if (!hasBegun || !MainController.Instance.IsOnHomeScreen)
            return;
        hasBegun = false;
        MainController.Instance.OnPlayFromHomeScreen(suppressDailyCheckInAutoPopup: true);
    }
}
