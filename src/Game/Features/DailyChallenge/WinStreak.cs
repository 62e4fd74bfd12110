namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>The days in a row on which the player has won a puzzle.</summary>
/// <remarks>
/// A missed day ends the streak. The last wins are kept one by one, for a wrong date may only seem to have come between them, or to
/// have joined them.
/// </remarks>
sealed class WinStreak(DailyChallengeUserInfo info)
{
    const int MostKept = 10;

    public int Days => DaysUntil(ClockHistory.Now);

    static TimeSpan Zone => Time.LocalNow - Time.UtcNow;

    public void Add(long win)
    {
        var wins = info.winStreaks;
        wins.Add(new(win, win, Zone));
        if (wins.Count > MostKept)
        {
            if (!IsBroken(DayOf(wins[0].Last, wins[0].Zone), DayOf(wins[1].Begun, wins[1].Zone)))
                wins[1] = wins[1] with { Begun = wins[0].Begun + ((wins[0].Zone - wins[1].Zone)?.Ticks ?? 0) };
            wins.RemoveAt(0);
        }
        info.lastCompletedDailyChallengeTicks_NoReset = info.lastIncreasedWinStreakTicks = win;
        info.dailyChallengeWinStreak = DaysUntil(win);
    }

    // By the zone in which the player was then.
    static DateTime DayOf(long mark, TimeSpan? zone) => (ClockHistory.DateOf(mark) + (zone ?? Zone)).Date;

    // A wrong date offers another day's puzzle. So no day is missed under it, nor one whose puzzle it has offered before.
    static bool IsBroken(DateTime last, DateTime next)
    {
        for (var day = last.AddDays(1); day < next; day = day.AddDays(1))
        {
            if (CalendarIOManager.GetDayMedal(day) is 0 or CalendarIOManager.LateMedal
                && !ClockHistory.WasWrongOn(Time.ToUtc(day.AddHours(12))))
                return true;
        }
        return false;
    }

    int DaysUntil(long mark)
    {
        var end = DayOf(mark, Zone);
        if (CalendarIOManager.GetDayMedal(end) > 0 || info.winStreaks.Any(win => DayOf(win.Last, win.Zone) == end))
            end = end.AddDays(1);
        var begin = end;
        foreach (var (begun, last, zone) in Enumerable.Reverse(info.winStreaks))
        {
            if (IsBroken(DayOf(last, zone), begin))
                break;
            begin = DayOf(begun, zone);
        }
        return (end - begin).Days;
    }
}
