using Kestrane.Game.Core.Events.LiveEvents;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>What the run's entry on the home screen shows.</summary>
static class SurvivalRunHomeButton
{
    public static bool IsShown() =>
        SurvivalRunManager.IsRunComplete || SurvivalRunManager.EventState is not
            (SurvivalRunEventState.Locked or SurvivalRunEventState.TimedOut or SurvivalRunEventState.Expired);

    public static string BadgeText() =>
        (SurvivalRunManager.EventState, SurvivalRunUserData.State) switch
        {
            (SurvivalRunEventState.Active, SurvivalRunState.InProgress) when !SurvivalRunManager.IsRunComplete =>
                $"{SurvivalRunManager.CurrentLevel}/{SurvivalRunManager.LevelsRequired}",
            (SurvivalRunEventState.Active, _) => "!",
            (SurvivalRunEventState.Won, _) when !SurvivalRunUserData.RewardClaimed => "!",
            _ => "",
        };

    /// <summary>The time until the next event, else that of a cooldown, else what is left of the event.</summary>
    public static string TimerText()
    {
        var time = SurvivalRunManager.EventState == SurvivalRunEventState.BetweenEvents
            ? SurvivalRunManager.Config!.GetTimeUntilNextEvent()
            : SurvivalRunManager.CooldownRemaining ?? SurvivalRunManager.EventTimeRemaining;
        return EventTimerHelper.FormatTimeLeft(time);
    }
}
