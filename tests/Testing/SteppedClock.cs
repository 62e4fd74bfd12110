namespace Kestrane.Testing;

/// <summary>A clock that stands still until it is told to move.</summary>
public sealed class SteppedClock(DateTimeOffset start) : TimeProvider
{
    DateTimeOffset now = start;
    long ticks;

    /// <inheritdoc/>
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>The player's time zone.</summary>
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    /// <inheritdoc/>
    public override TimeZoneInfo LocalTimeZone => Zone;

    /// <inheritdoc/>
    public override DateTimeOffset GetUtcNow() => now;

    /// <inheritdoc/>
    public override long GetTimestamp() => ticks;

    /// <summary>Lets time pass.</summary>
    public void Advance(TimeSpan time)
    {
        ticks += time.Ticks;
        now += time;
    }

    /// <summary>Sets the date, as a player does who changes the device's; the time since the start goes on.</summary>
    public void SetDate(DateTimeOffset date) => now = date;
}
