using System.Text.Json.Serialization;

namespace Kestrane.Game.Core.Events.LiveEvents.Schedules;

/// <summary>
/// A season that comes back every year: of its start only the day and the time count, of its end only the distance.
/// </summary>
public abstract record YearlyWindow : TickWindow
{
    [JsonIgnore]
    public bool IsActive => TimeRemaining is not null;

    [JsonIgnore]
    public bool IsUpcoming => TimeUntilStart is not null;

    /// <summary>Only a season without a usable start ever ends for good.</summary>
    [JsonIgnore]
    public bool HasEnded => !IsActive && !IsUpcoming;

    /// <summary>Null unless it is active.</summary>
    [JsonIgnore]
    public TimeSpan? TimeRemaining => TryGetActiveCycle(Now, out _, out var end, out _) ? end - Now : null;

    /// <summary>Null while it is active.</summary>
    [JsonIgnore]
    public TimeSpan? TimeUntilStart => IsActive || StartTicksValue == 0 ? null : GetUpcomingCycleStart(Now) - Now;

    static DateTime Now => GameTime.UtcNow;

    /// <summary>The season of a list that starts next; it may be the one that is running.</summary>
    public static T? NextOf<T>(IEnumerable<T>? seasons)
        where T : YearlyWindow =>
        seasons?.Where(season => season.StartTicksValue > 0).MinBy(season => season.GetUpcomingCycleStart(Now));

    /// <summary>The same day and time in another year; 29 February becomes the 28th where there is none.</summary>
    public static DateTime ProjectTo(DateTime template, int year)
    {
        var day = Math.Min(template.Day, DateTime.DaysInMonth(year, template.Month));
        return new(year, template.Month, day, template.Hour, template.Minute, template.Second, DateTimeKind.Utc);
    }

    public bool TryGetActiveCycle(DateTime now, out DateTime cycleStart, out DateTime cycleEnd, out int cycleYear)
    {
        var length = EndTime - StartTime;

        // Last year's may reach over New Year.
        for (var year = now.Year; year >= now.Year - 1 && StartTicksValue > 0; year--)
        {
            var start = ProjectTo(StartTime, year);
            if (start > now || now - start >= length)
                continue;
            (cycleStart, cycleEnd, cycleYear) =
                (start, length < DateTime.MaxValue - start ? start + length : DateTime.MaxValue, year);
            return true;
        }

        (cycleStart, cycleEnd, cycleYear) = (default, default, 0);
        return false;
    }

    /// <summary><see cref="DateTime.MaxValue"/> without a usable start.</summary>
    public DateTime GetUpcomingCycleStart(DateTime now) =>
        StartTicksValue == 0 ? DateTime.MaxValue
        : ProjectTo(StartTime, now.Year) is var start && start > now ? start
        : ProjectTo(StartTime, now.Year + 1);
}
