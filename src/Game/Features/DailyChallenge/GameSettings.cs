namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>The day of the puzzle that the player has chosen; without a choice it is the one that is offered.</summary>
public sealed class GameSettings
{
    static readonly PerGame<GameSettings> instance = new(() =>
        Json.Read<GameSettings>(Resources.Text("GameSettings")) ?? throw new InvalidOperationException("Asset can't found"));

    public int calendarGameDay;
    public int calendarGameMonth;
    public int calendarGameYear;

    /// <summary>The game begins with what the content says.</summary>
    public static GameSettings Instance => instance.Value;

    DateTime? Offered =>
        (calendarGameYear, calendarGameMonth, calendarGameDay) == default
            ? DailyChallengeController.Instance.CurrentDailyChallengeDate
            : null;

    public int GetGameYear() => Offered?.Year ?? calendarGameYear;

    public int GetGameMonth() => Offered?.Month ?? calendarGameMonth;

    public int GetGameDay() => Offered?.Day ?? calendarGameDay;

    public void SetGameYear(int year) => calendarGameYear = year;

    public void SetGameMonth(int month) => calendarGameMonth = month;

    public void SetGameDay(int day) => calendarGameDay = day;

    /// <summary>The chosen day as reports name it: "20261005".</summary>
    public string GetCurrentDailyChallengeDate() => $"{GetGameYear()}{GetGameMonth():00}{GetGameDay():00}";
}
