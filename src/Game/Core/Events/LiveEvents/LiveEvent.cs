namespace Kestrane.Game.Core.Events.LiveEvents;

/// <summary>What the event system must know of an event in order to start it and to answer for it.</summary>
public sealed record LiveEvent(EventType Type)
{
    public required Func<bool> IsInitialized { get; init; }

    public required Func<bool> IsActive { get; init; }

    public required Func<bool> IsUnlocked { get; init; }

    /// <summary>Hands the event's manager the game's callbacks. Null for an event that this game never starts.</summary>
    public Action? Start { get; init; }

    /// <summary>
    /// Raised by the event's manager when its start has ended. The cup has none: it is there at once or not at all.
    /// </summary>
    public Signal<bool>? OnInitialized { get; init; }

    /// <summary>In place of <see cref="Start"/> and <see cref="OnInitialized"/>, for a start that answers by callback.</summary>
    public Action<Action<bool>>? StartAndAnswer { get; init; }

    /// <summary>Whether it must be started again although it runs.</summary>
    public Func<bool>? ShouldReinitialize { get; init; }

    /// <summary>A level that replaces the configured minimum while the game's events are on.</summary>
    public Func<int>? UnlockLevel { get; init; }

    /// <summary>For the cup: switches on and configures a controller that exists although the host did not start it.</summary>
    public Action? Configure { get; init; }

    /// <summary>For the console's "End", which moves the clock past it.</summary>
    public Func<TimeSpan?>? TimeRemaining { get; init; }

    /// <summary>For the console's "Reset": forgets the player's progress.</summary>
    public Action? Reset { get; init; }
}
