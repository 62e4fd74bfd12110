namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>The days in a row on which the player has won a puzzle.</summary>
/// <remarks>
/// A missed day ends the streak. It is kept beside the next ones, for a wrong date may only have looked like missed days.
/// </remarks>
sealed class WinStreak(DailyChallengeUserInfo info)
{
    const int MostKept = 3;

    public int Days => DaysUntil(ClockHistory.Now);

    public void Add(long win)
    {
        if (DaysUntil(win) == 0)
            info.winStreaks = [.. info.winStreaks.TakeLast(MostKept), new(win, win)];
        else
            info.winStreaks[^1] = info.winStreaks[^1] with { Last = win };
        info.lastCompletedDailyChallengeTicks_NoReset = win;
        info.dailyChallengeWinStreak = DaysUntil(win);
    }

    static DateTime DayOf(long mark) => Time.ToLocal(ClockHistory.DateOf(mark)).Date;

    // A wrong date offers another day's puzzle. So no day is missed under it, nor one whose puzzle it has offered before.
    static bool IsMissed(DateTime day) =>
        CalendarIOManager.GetDayMedal(day) == 0 && !ClockHistory.WasWrongOn(Time.ToUtc(day.AddHours(12)));

    int DaysUntil(long mark)
    {
        var (days, next) = (0, DayOf(mark));
        if (info.winStreaks is [.., var present] && (DayOf(present.Last) == next || CalendarIOManager.GetDayMedal(next) > 0))
            next = next.AddDays(1);
        foreach (var (begun, last) in Enumerable.Reverse(info.winStreaks))
        {
            for (var day = DayOf(last).AddDays(1); day < next; day = day.AddDays(1))
            {
                if (IsMissed(day))
                    return days;
            }
            days += (next - DayOf(begun)).Days;
            next = DayOf(begun);
        }
        return days;
    }
}
