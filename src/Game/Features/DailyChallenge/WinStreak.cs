namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>The days in a row on which the player has won a puzzle.</summary>
/// <remarks>
/// A missed day ends the streak. It is kept beside the next one, for a wrong date may only have looked like missed days.
/// </remarks>
sealed class WinStreak(DailyChallengeUserInfo info)
{
    public int Days => DaysUntil(ClockHistory.Now);

    long Begun =>
        info.endedWinStreakBegunTicks > 0 && IsNextDay(ClockHistory.RightSince(info.endedWinStreakTicks, info.winStreakBegunTicks))
            ? info.endedWinStreakBegunTicks
            : info.winStreakBegunTicks;

    public void Add(long win)
    {
        if (DaysUntil(win) == 0)
        {
            if (info.dailyChallengeWinStreak > 1)
                (info.endedWinStreakBegunTicks, info.endedWinStreakTicks) = (Begun, info.lastCompletedDailyChallengeTicks_NoReset);
            info.winStreakBegunTicks = win;
        }

        info.lastCompletedDailyChallengeTicks_NoReset = win;
        info.dailyChallengeWinStreak = DaysUntil(win);
    }

    static DateTime DayOf(long mark) => Time.ToLocal(ClockHistory.DateOf(mark)).Date;

    bool IsNextDay(long ended) => (DayOf(info.winStreakBegunTicks) - DayOf(ended)).Days <= 1;

    int DaysUntil(long mark)
    {
        var win = info.lastCompletedDailyChallengeTicks_NoReset;
        if (win == 0)
            return 0;

        // A wrong date offers another day's puzzle. So no day is missed under it, nor one whose puzzle it has offered before.
        var (last, today) = (DayOf(ClockHistory.RightSince(win, mark)), DayOf(mark));
        while (last < today && CalendarIOManager.GetDayMedal(last.AddDays(1)) > 0)
            last = last.AddDays(1);
        return (today - last).Days > 1 ? 0 : (last - DayOf(Begun)).Days + 1;
    }
}
