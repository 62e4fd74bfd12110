namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>How far the player is in a run.</summary>
public enum SurvivalRunState
{
    NotStarted,
    WaitingForLobby,
    InProgress,
    OnCooldown,
    Won,
    TimedOut,
}
