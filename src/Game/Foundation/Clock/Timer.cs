namespace Kestrane.Game.Foundation.Clock;

/// <summary>Runs an action after a delay.</summary>
public static class Timer
{
    /// <inheritdoc cref="Routines.Schedule"/>
    public static Routine Schedule(Component behaviour, double delay, Action task) => behaviour.Schedule(delay, task);
}
