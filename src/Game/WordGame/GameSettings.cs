using Kestrane.Game.DailyChallenges;
using Kestrane.Game.Foundation;

namespace Kestrane.Game.WordGame;

/// <summary>The day of the puzzle that the player has chosen; without a choice it is the one that is offered.</summary>
public sealed class GameSettings : AbstractSingleton<GameSettings>
{
    public int CalendarGameDay { get; set; }

    public int CalendarGameMonth { get; set; }

    public int CalendarGameYear { get; set; }

    DateTime? Offered =>
        (CalendarGameYear, CalendarGameMonth, CalendarGameDay) == default
            ? DailyChallengeController.Instance.CurrentDailyChallengeDate
            : null;

    public int GetGameYear() => Offered?.Year ?? CalendarGameYear;

    public int GetGameMonth() => Offered?.Month ?? CalendarGameMonth;

    public int GetGameDay() => Offered?.Day ?? CalendarGameDay;

    public void SetGameDate(DateTime date) => (CalendarGameYear, CalendarGameMonth, CalendarGameDay) = (date.Year, date.Month, date.Day);

    /// <summary>The chosen day as reports name it: "20261005".</summary>
    public string GetCurrentDailyChallengeDate() => $"{GetGameYear()}{GetGameMonth():00}{GetGameDay():00}";
}
