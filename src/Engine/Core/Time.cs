namespace Kestrane.Engine.Core;

/// <summary>The running game's time. Nothing else reads the system clock, so tests can control it.</summary>
public static class Time
{
    /// <summary>The length of this frame in seconds of game time.</summary>
    public static float Delta => (float)Clock.Delta;

    /// <summary>The length of this frame in seconds, ignoring <see cref="Scale"/>.</summary>
    public static float UnscaledDelta => (float)Clock.UnscaledDelta;

    /// <summary>Seconds of game time since the start.</summary>
    public static double Now => Clock.Now;

    /// <summary>Seconds since the start, summed over frames and ignoring <see cref="Scale"/>.</summary>
    public static double UnscaledNow => Clock.UnscaledNow;

    /// <summary>
    /// Game time for decorations that are animated by formula. It stops while the player is idle, so that a window left open
    /// draws nothing.
    /// </summary>
    public static double Ambient => Clock.Ambient;

    /// <summary>Whether the player has been away for so long that decorative motion should rest.</summary>
    public static bool IsUnattended => Clock.IsUnattended;

    /// <summary>Real seconds since the start, read afresh at every call.</summary>
    public static double SinceStart => Clock.SinceStart;

    /// <summary>The device's uptime, independent of its date.</summary>
    public static TimeSpan SinceBoot => Clock.Source.GetElapsedTime(0);

    /// <summary>The number of this frame, from 1 on.</summary>
    public static int Frame => Clock.Frame;

    /// <summary>How many fixed steps of 1/60 s of game time ended in this frame, for motion that is defined per step.</summary>
    public static int Steps => (int)(Math.Floor(Clock.Now * 60 + 1e-6) - Math.Floor((Clock.Now - Clock.Delta) * 60 + 1e-6));

    /// <summary>How fast game time runs; 0 stops it.</summary>
    public static float Scale
    {
        get => Clock.Scale;
        set => Clock.Scale = Math.Max(0, value);
    }

    /// <summary>The frame rate that the host should run at.</summary>
    public static int TargetFrameRate
    {
        get => Clock.TargetFrameRate;
        set => Clock.TargetFrameRate = Math.Clamp(value, 1, 240);
    }

    /// <summary>The real seconds of work in the last complete frame, drawing included.</summary>
    public static double LastWork => Clock.LastWork;

    /// <summary>The device's date and time, uncorrected, in UTC.</summary>
    public static DateTime UtcNow => Clock.Source.GetUtcNow().UtcDateTime;

    /// <summary>The device's date and time, uncorrected, in its own zone.</summary>
    public static DateTime LocalNow => ToLocal(UtcNow);

    /// <summary>Converts a UTC time to the player's time zone.</summary>
    public static DateTime ToLocal(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(utc, Clock.Source.LocalTimeZone);

    /// <summary>Converts a time in the player's time zone to UTC, with the offset of that day.</summary>
    public static DateTime ToUtc(DateTime local)
    {
        var there = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
        return DateTime.SpecifyKind(there - Clock.Source.LocalTimeZone.GetUtcOffset(there), DateTimeKind.Utc);
    }

    static GameClock Clock => GameInstance.Current.Clock;
}
