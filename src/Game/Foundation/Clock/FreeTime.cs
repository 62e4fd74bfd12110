namespace Kestrane.Game.Foundation.Clock;

/// <summary>
/// A time for which something costs nothing. Its owner stores the end, and this the beginning: one that lies ahead of the clock
/// was granted under a wrong date, and the time is over after a day.
/// </summary>
/// <param name="key">The preference that holds the end.</param>
public sealed class FreeTime(string key)
{
    readonly ClockDoubt clock = new(
        () => QVPrefs.GetDate($"{key}_doubted", default).Ticks, since => QVPrefs.SetDate($"{key}_doubted", new(since)));

    /// <summary>To be called when the time is granted.</summary>
    public void Begin() => QVPrefs.SetDate($"{key}_begun", GameTime.UtcNow);

    public TimeSpan LeftUntil(DateTime end)
    {
        var (begun, now) = (QVPrefs.GetDate($"{key}_begun", default), GameTime.UtcNow);
        var hasPassed = clock.HasPassed(begun.Ticks);
        var from = begun <= now ? now : hasPassed ? end : begun;
        return end > from ? end - from : TimeSpan.Zero;
    }
}
