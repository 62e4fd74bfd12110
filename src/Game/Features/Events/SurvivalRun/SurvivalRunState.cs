namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>How far the player is in a run. Stored by number.</summary>
public enum SurvivalRunState
{
    NotStarted,
    WaitingForLobby,
    InProgress,
    OnCooldown,
    Won,
    TimedOut,
}
