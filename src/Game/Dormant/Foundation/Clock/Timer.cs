namespace Kestrane.Game.Dormant.Foundation.Clock;

/// <summary>Runs an action after a delay. The game uses <c>Component.Schedule</c>.</summary>
public static class Timer
{
    /// <inheritdoc cref="Routines.Schedule"/>
    public static Routine Schedule(Component behaviour, double delay, Action task) => behaviour.Schedule(delay, task);
}
