namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>Notes on which days the player has won the puzzle: a 1 for each.</summary>
public static class CalendarIOManager
{
    public static int GetDayMedal(DateTime day) => QVPrefs.GetInt(KeyOf(day));

    public static void SetDayMedal(DateTime day) => QVPrefs.SetInt(KeyOf(day), 1);

    /// <summary>How many days of a month are won.</summary>
    public static int GetCompletedDays(int month, int year) =>
        Enumerable.Range(1, DateTime.DaysInMonth(year, month)).Count(day => GetDayMedal(new(year, month, day)) > 0);

    // Days count from 0 here, and a 9 has no zero before it.
    static string KeyOf(DateTime day) => Pad(day.Day - 1) + Pad(day.Month) + day.Year;

    static string Pad(int number) => number < 9 ? $"0{number}" : $"{number}";
}
