/*
 * Shows a window with an hour and a minute stepper, started from the given time. Each turn reports
 * the chosen time to OnChange, and closing the window reports it to OnClose.
 */
using Kestrane.Game.Dormant.Ui.Controls;

namespace Kestrane.Game.Dormant.Ui.Windows;

/// <summary>Lets the player choose a time of day.</summary>
public sealed class TimePicker(DateTime shown) : QVWindow
{
    Stepper hour = null!;
    Stepper minute = null!;

    public Action<DateTime>? OnChange { get; init; }

    public Action<DateTime>? OnClose { get; init; }

    /// <summary>
    /// Keeps the day of the given time but drops its seconds: 14:35:20 becomes 14:35:00 until a
    /// stepper turns.
    /// </summary>
    DateTime Chosen => shown.Date.AddHours(hour.Value).AddMinutes(minute.Value);

    protected override void OnCreated()
    {
        var card = Card("Choose a time", (900, 900));
        hour = card.Stepper("Hour", Top(160, -150), 220, 24, shown.Hour, value => $"{value:00}");
        minute = card.Stepper("Minute", Top(160, 150), 220, 60, shown.Minute, value => $"{value:00}");
        foreach (var part in new[] { hour, minute })
            part.OnTurned.Add(() => OnChange?.Invoke(Chosen));
        card.Button(Skin.Gold, "OK", Bottom(56), CloseWindow);
        OnClosing.Add(() => OnClose?.Invoke(Chosen));
    }
}
