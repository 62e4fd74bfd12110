using System.Globalization;

namespace Kestrane.Game.Core.LiveEvents.Schedules;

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

    public int GetDurationDays() => (ParseDay(ref endDay) - ParseDay(ref startDay) + 7) % 7 + 1;

    /// <summary>The latest opening at or before a time.</summary>
    public DateTime GetCurrentWindowStart(DateTime now) => now.Date.AddDays(-((now.DayOfWeek - ParseDay(ref startDay) + 7) % 7));

    public TEntry? GetActiveWindow<TEntry>(string defaultPrefix)
        where TEntry : ScheduleEntry, new() =>
        MakeEntry<TEntry>(0, defaultPrefix) is { IsActive: true } entry ? entry : null;

    /// <summary>Next week's, also while this week's is still running.</summary>
    public TEntry GetNextUpcomingWindow<TEntry>(string defaultPrefix)
        where TEntry : ScheduleEntry, new() =>
        MakeEntry<TEntry>(1, defaultPrefix);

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

    // Timers ask every second, so a wrong name is replaced to be reported only once.
    static DayOfWeek ParseDay(ref string? name)
    {
        if (Enum.TryParse<DayOfWeek>(name, ignoreCase: true, out var day) && Enum.IsDefined(day))
            return day;
        Log.Warning($"[AutoScheduleRule] Invalid day: '{name}', defaulting to Monday");
        name = nameof(DayOfWeek.Monday);
        return DayOfWeek.Monday;
    }
}
