namespace Kestrane.Game.Foundation.Clock;

/// <summary>
/// Measures the time since a stored moment, also where that lies ahead of the clock. Either the clock is behind now, or it was ahead
/// when the moment was stored; nothing tells which. So the moment stands for a day, and after that the player waits no longer.
/// </summary>
/// <param name="get">Reads since when the moment is doubted, in ticks; 0 while it is not.</param>
/// <param name="set">Stores that.</param>
public sealed class ClockDoubt(Func<long> get, Action<long> set)
{
    /// <summary>What <see cref="Since"/> answers when the player has waited for a day.</summary>
    static readonly TimeSpan longAgo = TimeSpan.FromDays(3650);

    static long Now => GameTime.UtcNow.Ticks;

    /// <summary>Whether the moment has passed, or the player has waited long enough for it.</summary>
    public bool HasPassed(long ticks)
    {
        var (now, since) = (Now, get());
        if (ticks <= now)
        {
            if (since != 0)
                set(0);
            return true;
        }

        if (since == 0 || since > now)
            set(since = now);
        return now - since >= TimeSpan.TicksPerDay;
    }

    /// <summary>Nothing while the moment lies ahead.</summary>
    public TimeSpan Since(long ticks) =>
        !HasPassed(ticks) ? TimeSpan.Zero : ticks > Now ? longAgo : new(Now - ticks);
}
