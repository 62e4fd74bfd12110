namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>Counts down to midnight UTC, whatever the player's time zone.</summary>
static class CalendarResetTimer
{
    static DateTime NextResetTime => GameTime.UtcNow.Date.AddDays(1);

    public static string Text() => $"{NextResetTime - GameTime.UtcNow:hh\\:mm\\:ss}";
}
