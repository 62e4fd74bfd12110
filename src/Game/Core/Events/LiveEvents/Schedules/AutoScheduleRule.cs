using System.Globalization;

namespace Kestrane.Game.Core.Events.LiveEvents.Schedules;

/// <summary>A run every week, from 00:00 UTC of one weekday to the end of another.</summary>
public sealed record AutoScheduleRule
{
    public string? startDay;
    public string? endDay;

    /// <summary>A run's id is this and the date of its first day.</summary>
    public string? eventIdPrefix;

    public AutoScheduleRule()
    {
    }

    public AutoScheduleRule(string startDay, string endDay, string eventIdPrefix) =>
        (this.startDay, this.endDay, this.eventIdPrefix) = (startDay, endDay, eventIdPrefix);

    /// <summary>Replaces each name that is no weekday. Timers ask every second, and the warning is to come only once.</summary>
    /// <param name="ruleName">What the log calls this event's rules.</param>
    public AutoScheduleRule Checked(string ruleName)
    {
        (startDay, endDay) = (Check(startDay), Check(endDay));
        return this;

        string Check(string? name)
        {
            if (ParseDay(name) is not null)
                return name!;

            Log.Warning($"[{ruleName}] Invalid day: '{name}', defaulting to Monday");
            return nameof(DayOfWeek.Monday);
        }
    }

    public int GetDurationDays() => (DayOf(endDay) - DayOf(startDay) + 7) % 7 + 1;

    /// <summary>The latest opening at or before a time.</summary>
    public DateTime GetCurrentWindowStart(DateTime now) => now.Date.AddDays(-((now.DayOfWeek - DayOf(startDay) + 7) % 7));

    public TEntry? GetActiveWindow<TEntry>(string defaultPrefix)
        where TEntry : ScheduleEntry, new() =>
        MakeEntry<TEntry>(0, defaultPrefix) is var entry && GameTime.UtcNow < entry.EndTime ? entry : null;

    /// <summary>Next week's, also while this week's is still running.</summary>
    public TEntry GetNextUpcomingWindow<TEntry>(string defaultPrefix)
        where TEntry : ScheduleEntry, new() =>
        MakeEntry<TEntry>(1, defaultPrefix);

    static DayOfWeek? ParseDay(string? name) =>
        Enum.TryParse<DayOfWeek>(name, ignoreCase: true, out var day) && Enum.IsDefined(day) ? day : null;

    static DayOfWeek DayOf(string? name) => ParseDay(name) ?? DayOfWeek.Monday;

    TEntry MakeEntry<TEntry>(int weeksAhead, string defaultPrefix)
        where TEntry : ScheduleEntry, new()
    {
        var start = GetCurrentWindowStart(GameTime.UtcNow).AddDays(7 * weeksAhead);
        var prefix = string.IsNullOrEmpty(eventIdPrefix) ? defaultPrefix : eventIdPrefix;
        return new()
        {
            eventId = string.Create(CultureInfo.InvariantCulture, $"{prefix}_{start:yyyy_MM_dd}"),
            startTicks = TickWindow.TicksOf(start),
            endTicks = TickWindow.TicksOf(start.AddDays(GetDurationDays())),
        };
    }
}
