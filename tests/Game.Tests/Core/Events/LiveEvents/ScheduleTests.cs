/*
 * Checks the time rules of live events: weekly and explicit windows, progress kept per period,
 * seasons that return each year, and the countdown text. The two small records at the end give the
 * abstract schedule types something concrete to run on. Tests that need the game's clock or
 * storage open a save stage first; the season and countdown tests work on plain values.
 */
using Kestrane.Game.App.EventSystem;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Tests.Core.Events.LiveEvents;

public class ScheduleTests
{
    /// <summary>
    /// The end day counts in full: Friday to Sunday is 3 days, and Saturday to Friday wraps round
    /// to all 7. Case does not matter. With "Someday" as its start the window shrinks to Monday
    /// alone and one warning is logged.
    /// </summary>
    [Theory]
    [InlineData("Friday", "Sunday", DayOfWeek.Friday, 3)]
    [InlineData("friday", "SUNDAY", DayOfWeek.Sunday, 3)]
    [InlineData("Friday", "Sunday", DayOfWeek.Monday, 0)]
    [InlineData("Friday", "Sunday", DayOfWeek.Thursday, 0)]
    [InlineData("Saturday", "Friday", DayOfWeek.Friday, 7)]
    [InlineData("Someday", "Monday", DayOfWeek.Monday, 1)]
    public void A_weekly_window_includes_its_last_day(string start, string end, DayOfWeek today, int days)
    {
        using var game = SaveStage.Start();
        EventOptions.Weekday = today;
        var config = new Config { autoSchedule = [new(start, end, "")] };

        var active = config.GetActiveEvent();

        Assert.Equal(days, active is null ? 0 : (active.EndTime - active.StartTime).TotalDays);
        Assert.Equal(days == 0, config.IsBetweenEvents());
        // The rule has an empty ID, so the name is made from DefaultPrefix and the start date.
        Assert.Equal(active is null ? null : $"auto_{active.StartTime:yyyy_MM_dd}", config.GetEffectiveEventId());
        Assert.InRange(config.GetTimeUntilNextEvent()!.Value.TotalDays, 0, 7);
        Assert.Equal(start == "Someday" ? 1 : 0, game.LogOf("[AutoScheduleRule] Invalid day").Length);
    }

    [Fact]
    public void An_explicit_window_goes_before_a_weekly_one_and_an_unreadable_end_is_never_active()
    {
        using var game = SaveStage.Start();
        // The weekly rule covers all seven days, so it would win if nothing explicit were active.
        // The end of "broken" is a valid long but lies beyond the last tick a DateTime can hold,
        // about 3.16e18, and the entry is passed over. An unreadable start, as in "special", does
        // not stop an entry.
        var config = new Config
        {
            autoSchedule = [new("Monday", "Sunday", "weekly")],
            schedule =
            [
                new() { eventId = "broken", endTicks = "9000000000000000000" },
                new() { eventId = "special", startTicks = "?", endTicks = TickWindow.TicksOf(GameTime.UtcNow.AddHours(1)) },
            ],
        };

        Assert.Equal("special", config.GetEffectiveEventId());
    }

    [Fact]
    public void What_an_event_stores_belongs_to_its_period_unless_it_says_otherwise()
    {
        using var game = SaveStage.Start();
        var id = "";
        var periods = new PeriodProgress("Fair", "fair_kept", () => new(id, 1, IsUntouched: false), key => key == "fair_visits");
        var (prizes, visits) = (new SaveList<int>("fair_prizes", "Fair"), new SaveList<string>("fair_visits", "Fair"));
        foreach (var week in (string[])["first", "second", "first"])
        {
            periods.TurnTo(week, () => Assert.Empty(prizes));
            prizes.Add(visits.Count);
            // The id changes only after TurnTo, which therefore still sees the period being left.
            // Prizes go 0 in "first", 1 in "second", and back in "first" the old 0 returns before
            // 2 is added. Visits are exempt by their key and keep growing.
            visits.Add(id = week);
        }

        Assert.Equal([0, 2], prizes);
        Assert.Equal(["first", "second", "first"], visits);
    }

    /// <summary>
    /// Only month and day repeat. A window over New Year belongs to the year it began in, so 10
    /// January 2026 gives 2025. The end itself is outside, which makes a window with equal dates
    /// empty. A start on 29 February moves to the 28th in 2027 but not in the leap year 2028.
    /// </summary>
    [Theory]
    [InlineData("2001-12-15", "2002-01-15", "2026-01-10", "2025-12-15")]
    [InlineData("2001-12-15", "2002-01-15", "2026-01-15", null)]
    [InlineData("2024-02-29", "2024-03-10", "2027-02-28", "2027-02-28")]
    [InlineData("2024-02-29", "2024-03-10", "2028-02-28", null)]
    [InlineData("2001-03-01", "2001-03-01", "2026-03-01", null)]
    public void A_season_comes_back_every_year(string start, string end, string now, string? cycleStart)
    {
        var season = new Season
        {
            startTicks = TickWindow.TicksOf(DateTime.Parse(start)),
            endTicks = TickWindow.TicksOf(DateTime.Parse(end))
        };

        var isActive = season.TryGetActiveCycle(DateTime.Parse(now), out var found, out _, out var year);

        Assert.Equal(cycleStart, isActive ? $"{found:yyyy-MM-dd}" : null);
        Assert.Equal(isActive ? found.Year : 0, year);
    }

    /// <summary>
    /// Strict matters at exact limits: one hour is "60m 0s" with it and "1h 0m" without. Smaller
    /// units are cut off, not rounded, and time that has run out shows as zero.
    /// </summary>
    [Theory]
    [InlineData("1.01:30:00", false, "1d 1h")]
    [InlineData("1.00:00:00", true, "24h 0m")]
    [InlineData("01:00:00", false, "1h 0m")]
    [InlineData("01:00:00", true, "60m 0s")]
    [InlineData("00:59:59", false, "59m 59s")]
    [InlineData("-00:05:00", false, "0m 0s")]
    public void A_countdown_has_two_units(string time, bool strict, string text) =>
        Assert.Equal(text, EventTimerHelper.FormatTimeSpan(TimeSpan.Parse(time), strict));

    sealed record Config : ScheduledConfig<ScheduleEntry>
    {
        protected override string DefaultPrefix => "auto";
    }

    sealed record Season : YearlyWindow;
}
