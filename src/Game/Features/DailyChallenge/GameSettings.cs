using System.Globalization;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>
/// The first day that has a puzzle, and the day that the player has chosen; without a choice it is the one on offer.
/// </summary>
public sealed class GameSettings
{
    static readonly PerGame<GameSettings> instance = new(() => Json.Read<GameSettings>(Resources.Text("GameSettings")) ?? new());

    public int startDay;
    public int startMonth;
    public int startYear;
    public int calendarGameDay;
    public int calendarGameMonth;
    public int calendarGameYear;

    public static GameSettings Instance => instance.Value;

    /// <summary>Without one, every past day has a puzzle.</summary>
    public DateTime StartDate => DateOf(startYear, startMonth, startDay) ?? DateTime.MinValue;

    public DateTime GameDate =>
        DateOf(calendarGameYear, calendarGameMonth, calendarGameDay)
            ?? DailyChallengeController.Instance.CurrentDailyChallengeDate;

    public int GetGameYear() => GameDate.Year;

    public int GetGameMonth() => GameDate.Month;

    public int GetGameDay() => GameDate.Day;

    public void SetGameYear(int year) => calendarGameYear = year;

    public void SetGameMonth(int month) => calendarGameMonth = month;

    public void SetGameDay(int day) => calendarGameDay = day;

    public void SetGameDate(DateTime date)
    {
        SetGameYear(date.Year);
        SetGameMonth(date.Month);
        SetGameDay(date.Day);
    }

    /// <summary>The chosen day as reports name it: "20261005".</summary>
    public string GetCurrentDailyChallengeDate() => $"{GetGameYear():D4}{GetGameMonth():D2}{GetGameDay():D2}";

    static DateTime? DateOf(int year, int month, int day) =>
        DateTime.TryParseExact($"{year:D4}{month:D2}{day:D2}", "yyyyMMdd", CultureInfo.InvariantCulture, default, out var date)
            ? date
            : null;
}
