namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>What the screens act on: the stored run and the schedule taken together.</summary>
public enum SurvivalRunEventState
{
    Locked,
    Active,
    Won,
    OnCooldown,
    TimedOut,
    Expired,
    BetweenEvents,
}
