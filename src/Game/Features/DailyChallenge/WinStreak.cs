namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>The days in a row on which the player has won a puzzle.</summary>
/// <remarks>
/// A missed day ends the streak. The last wins are kept one by one, for a wrong date may only seem to have come between them, or to
/// have joined them.
/// </remarks>
sealed class WinStreak(DailyChallengeUserInfo info)
{
    const int MostKept = 10;

    // By how much the clocks differ at its ends. That is measured, so three zones are never exactly three hours.
    static readonly TimeSpan longFlight = TimeSpan.FromHours(3.1);

    public int Days => DaysUntil(ClockHistory.Now);

    /// <summary>By how much the player's clock is ahead of UTC.</summary>
    public static TimeSpan Zone => Time.LocalNow - Time.UtcNow;

    public void Add(long win)
    {
        var wins = info.winStreaks;
        wins.Add(new(win, win, Zone));
        if (wins.Count > MostKept)
        {
            if (DaysLeapt(wins[0], DayOf(wins[1].Begun, wins[1].Zone), wins[1].Zone) is { } leapt)
            {
                var shift = TimeSpan.FromDays(leapt) + (wins[0].Zone - wins[1].Zone ?? TimeSpan.Zero);
                wins[1] = wins[1] with { Begun = wins[0].Begun + shift.Ticks };
            }
            wins.RemoveAt(0);
        }
        info.lastCompletedDailyChallengeTicks_NoReset = info.lastIncreasedWinStreakTicks = win;
        info.dailyChallengeWinStreak = DaysUntil(win);
    }

    // By the zone in which the player was then.
    static DateTime DayOf(long mark, TimeSpan? zone) => (ClockHistory.DateOf(mark) + (zone ?? Zone)).Date;

    // How many days without a win lie between a win and the next: the one that a long flight to the east leaps over, if any. Null when
    // the player has missed one. A wrong date offers another day's puzzle, so no day is missed under it, nor one whose puzzle it has
    // offered before.
    static int? DaysLeapt(DailyChallengeUserInfo.WinRun win, DateTime next, TimeSpan? zone)
    {
        var leapt = 0;
        for (var day = DayOf(win.Last, win.Zone).AddDays(1); day < next; day = day.AddDays(1))
        {
            if (CalendarIOManager.GetDayMedal(day) is 0 or CalendarIOManager.LateMedal
                && !ClockHistory.WasWrongOn(Time.ToUtc(day.AddHours(12)))
                && (++leapt > 1 || !(zone - win.Zone > longFlight)))
                return null;
        }
        return leapt;
    }

    int DaysUntil(long mark)
    {
        // After a flight to the west, the last win may have tomorrow's date.
        var today = DayOf(mark, Zone);
        var end = info.winStreaks.Select(win => DayOf(win.Last, win.Zone))
            .Append(CalendarIOManager.GetDayMedal(today) > 0 ? today : today.AddDays(-1)).Max().AddDays(1);
        var (begin, zone) = (end, (TimeSpan?)Zone);
        foreach (var win in Enumerable.Reverse(info.winStreaks))
        {
            if (DaysLeapt(win, begin, zone) is not { } leapt)
                break;
            (end, begin, zone) = (end.AddDays(-leapt), DayOf(win.Begun, win.Zone), win.Zone);
        }
        return (end - begin).Days;
    }
}
