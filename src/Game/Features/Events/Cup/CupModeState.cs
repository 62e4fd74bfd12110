namespace Kestrane.Game.Features.Events.Cup;

/// <summary>Stored by number.</summary>
public enum CupModeState
{
    NotStarted,
    InProgress,
    OnCooldown,
}
