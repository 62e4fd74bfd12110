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

    public void SetGameDate(DateTime day) =>
        (calendarGameYear, calendarGameMonth, calendarGameDay) = (day.Year, day.Month, day.Day);

    /// <summary>The chosen day as reports name it: "20261005".</summary>
    public string GetCurrentDailyChallengeDate() => GameDate.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    static DateTime? DateOf(int year, int month, int day) =>
        DateTime.TryParseExact($"{year:D4}{month:D2}{day:D2}", "yyyyMMdd", CultureInfo.InvariantCulture, default, out var date)
            ? date
            : null;
}
