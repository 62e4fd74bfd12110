/*
 * Shows a window with three steppers for day, month and year, started from the given date. Each
 * turn first refits the number of days and then reports the date to OnChange; closing reports the
 * final one to OnClose.
 */
using Kestrane.Game.Dormant.Ui.Controls;

namespace Kestrane.Game.Dormant.Ui.Windows;

/// <summary>Lets the player choose a day.</summary>
public sealed class DatePicker(DateTime shown) : QVWindow
{
    const int FirstYear = 1900;
    /// <summary>
    /// Covers 1900 to 2099.
    /// </summary>
    const int YearCount = 200;

    static readonly string[] months =
        ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"];

    Stepper day = null!;
    Stepper month = null!;
    Stepper year = null!;

    public Action<DateTime>? OnChange { get; init; }

    public Action<DateTime>? OnClose { get; init; }

    /// <summary>
    /// Steppers count from zero, so values 124, 1 and 28 give 29 February 2024.
    /// </summary>
    DateTime Chosen => new(year.Value + FirstYear, month.Value + 1, day.Value + 1);

    protected override void OnCreated()
    {
        var card = Card("Choose a day", (900, 900));
        var days = DateTime.DaysInMonth(shown.Year, shown.Month);
        day = card.Stepper("Day", Top(160, -270), 220, days, shown.Day - 1, value => $"{value + 1}");
        month = card.Stepper("Month", Top(160), 260, months.Length, shown.Month - 1, value => months[value]);
        year = card.Stepper("Year", Top(160, 270), 220, YearCount, shown.Year - FirstYear, value => $"{value + FirstYear}");
        foreach (var part in new[] { day, month, year })
            part.OnTurned.Add(Change);
        card.Button(Skin.Gold, "OK", Bottom(56), CloseWindow);
        OnClosing.Add(() => OnClose?.Invoke(Chosen));
    }

    void Change()
    {
        // Must come before Chosen is read, which relies on the day fitting the month: DateTime
        // throws for 30 February.
        day.Count = DateTime.DaysInMonth(year.Value + FirstYear, month.Value + 1);
        OnChange?.Invoke(Chosen);
    }
}
