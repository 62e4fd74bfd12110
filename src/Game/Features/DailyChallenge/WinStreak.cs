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

    public void Add(long win)
    {
        var wins = info.winStreaks;
        wins.Add(new(win, win));
        if (wins.Count > MostKept)
        {
            if (!IsBroken(DayOf(wins[0].Last), DayOf(wins[1].Begun)))
                wins[1] = wins[1] with { Begun = wins[0].Begun };
            wins.RemoveAt(0);
        }
        info.lastCompletedDailyChallengeTicks_NoReset = info.lastIncreasedWinStreakTicks = win;
        info.dailyChallengeWinStreak = DaysUntil(win);
    }

    static DateTime DayOf(long mark) => Time.ToLocal(ClockHistory.DateOf(mark)).Date;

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
        var end = DayOf(mark);
        if (CalendarIOManager.GetDayMedal(end) > 0 || (info.winStreaks is [.., var newest] && DayOf(newest.Last) == end))
            end = end.AddDays(1);
        var begin = end;
        foreach (var (begun, last) in Enumerable.Reverse(info.winStreaks))
        {
            if (IsBroken(DayOf(last), begin))
                break;
            begin = DayOf(begun);
        }
        return (end - begin).Days;
    }
}
