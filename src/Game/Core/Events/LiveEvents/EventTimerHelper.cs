namespace Kestrane.Game.Core.Events.LiveEvents;

/// <summary>The countdown texts of the events.</summary>
public static class EventTimerHelper
{
    /// <summary>"1d 3h", "2h 5m" or "0m 45s". Time that has passed counts as none.</summary>
    /// <param name="time">What is left.</param>
    /// <param name="strict">Needs more than a whole unit to begin with it: exactly one day reads "24h 0m".</param>
    /// <param name="showSeconds">False makes the last hour read "59m".</param>
    public static string FormatTimeSpan(TimeSpan time, bool strict = false, bool showSeconds = true)
    {
        time = time < TimeSpan.Zero ? TimeSpan.Zero : time;
        return Reaches(time.TotalDays) ? $"{time.Days}d {time.Hours}h"
            : Reaches(time.TotalHours) ? $"{(int)time.TotalHours}h {time.Minutes}m"
            : showSeconds ? $"{(int)time.TotalMinutes}m {time.Seconds}s"
            : $"{time.Minutes}m";

        bool Reaches(double units) => strict ? units > 1 : units >= 1;
    }

    /// <summary>The same for a timer that may not be running: empty for null, which hides a timer's pill.</summary>
    public static string FormatTimeLeft(TimeSpan? time) => time is { } left ? FormatTimeSpan(left) : "";

    /// <summary>What a timer reads between two runs of an event.</summary>
    public static string FormatNext(TimeSpan? untilNext) =>
        untilNext is { } time ? $"Next in {FormatTimeSpan(time)}" : "Check back soon!";

    /// <summary>"3d remaining", in the largest unit only.</summary>
    public static string FormatRemaining(TimeSpan time) =>
        time.TotalDays >= 1 ? $"{time.Days}d remaining"
        : time.TotalHours >= 1 ? $"{time.Hours}h remaining"
        : $"{Math.Max(0, time.Minutes)}m remaining";
}
