namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>Keeps the medals: one preference for each day, above 0 when its puzzle is won.</summary>
public static class CalendarIOManager
{
    public const int MostDays = 31;

    /// <summary>The medal of a puzzle that was won after its day, which earlier versions did not tell apart.</summary>
    public const int LateMedal = 2;

    public static IReadOnlyList<string> MonthName { get; } =
    [
        "January", "February", "March", "April", "May", "June",
        "July", "August", "September", "October", "November", "December",
    ];

    public static int GetDayMedal(DateTime day) =>
        HasMonthRanking(day.Month, day.Year) ? QVPrefs.GetInt(FormatAsMedalKey(day)) : 0;

    public static void PutWinCalendarGame(DateTime day, bool isLate = false)
    {
        var ranking = LoadMonthRanking(day.Month, day.Year);
        ranking[day.Day - 1] = Math.Max(isLate ? LateMedal : 1, ranking[day.Day - 1]);
        SaveMonthRanking(day.Month, day.Year, ranking);
    }

    /// <summary>How many days of a month are won.</summary>
    public static int GetCompletedDays(int month, int year) => LoadMonthRanking(month, year).Count(medal => medal != 0);

    /// <summary>A month without the key of its first day has no medals at all, so months are always written whole.</summary>
    public static bool HasMonthRanking(int month, int year) => QVPrefs.HasKey(FormatAsMedalKey(new(year, month, 1)));

    /// <summary>The medal of each day of a month, the first day at 0.</summary>
    public static int[] LoadMonthRanking(int month, int year) =>
        [.. DaysOf(month, year).Select(day => QVPrefs.GetInt(FormatAsMedalKey(day)))];

    public static void SaveMonthRanking(int month, int year, int[] monthRanking)
    {
        foreach (var day in DaysOf(month, year))
            QVPrefs.SetInt(FormatAsMedalKey(day), monthRanking[day.Day - 1]);
    }

    /// <summary>By the device's own date, not the network's; the testers' day shift counts.</summary>
    public static bool IsToday(DateTime day) => day.Date == Time.LocalNow.AddDays(GameTime.AdvancingDays).Date;

    /// <summary>Stored keys count days from 0, and a 9 has no zero before it: 10 January 2025 is "9012025".</summary>
    public static string FormatAsMedalKey(DateTime day) => Pad(day.Day - 1) + Pad(day.Month) + day.Year;

    public static string GetMappingKey(DateTime day) => Pad(day.Day) + Pad(day.Month) + day.Year;

    static IEnumerable<DateTime> DaysOf(int month, int year) =>
        Enumerable.Range(1, DateTime.DaysInMonth(year, month)).Select(day => new DateTime(year, month, day));

    static string Pad(int number) => number < 9 ? $"0{number}" : $"{number}";
}
