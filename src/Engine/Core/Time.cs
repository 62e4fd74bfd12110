namespace Kestrane.Engine.Core;

/// <summary>The running game's time. Nothing else asks the machine for it, so a test can set it.</summary>
public static class Time
{
    /// <summary>Seconds that this frame lasts in game time.</summary>
    public static float Delta => (float)Clock.Delta;

    /// <summary>Seconds that this frame lasts, whatever <see cref="Scale"/> says.</summary>
    public static float UnscaledDelta => (float)Clock.UnscaledDelta;

    /// <summary>Seconds of game time since the start.</summary>
    public static double Now => Clock.Now;

    /// <summary>Seconds since the start, counted by frames, whatever <see cref="Scale"/> says.</summary>
    public static double UnscaledNow => Clock.UnscaledNow;

    /// <summary>
    /// Game time for decorations that sway by formula. It stands still while the player is away, so that a window that is
    /// left open draws nothing.
    /// </summary>
    public static double Ambient => Clock.Ambient;

    /// <summary>Real seconds since the start, read afresh at every call.</summary>
    public static double SinceStart => Clock.SinceStart;

    /// <summary>How long the device has been running, whatever its date says.</summary>
    public static TimeSpan SinceBoot => Clock.Source.GetElapsedTime(0);

    /// <summary>The number of this frame, from 1 on.</summary>
    public static int Frame => Clock.Frame;

    /// <summary>
    /// How many sixtieths of a second of game time ended in this frame: motions that are defined step by step take so many.
    /// </summary>
    public static int Steps => (int)(Math.Floor(Clock.Now * 60 + 1e-6) - Math.Floor((Clock.Now - Clock.Delta) * 60 + 1e-6));

    /// <summary>How fast game time runs; 0 stops it.</summary>
    public static float Scale
    {
        get => Clock.Scale;
        set => Clock.Scale = Math.Max(0, value);
    }

    /// <summary>How many frames a second the host should run.</summary>
    public static int TargetFrameRate
    {
        get => Clock.TargetFrameRate;
        set => Clock.TargetFrameRate = Math.Clamp(value, 1, 240);
    }

    /// <summary>Real seconds that the processor worked on the last whole frame, its drawing included.</summary>
    public static double LastWork => Clock.LastWork;

    /// <summary>The device's date and time, uncorrected, in UTC.</summary>
    public static DateTime UtcNow => Clock.Source.GetUtcNow().UtcDateTime;

    /// <summary>The device's date and time, uncorrected, in its own zone.</summary>
    public static DateTime LocalNow => ToLocal(UtcNow);

    /// <summary>What the player's clock shows at a time that is given in UTC.</summary>
    public static DateTime ToLocal(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(utc, Clock.Source.LocalTimeZone);

    static GameClock Clock => GameInstance.Current.Clock;
}
