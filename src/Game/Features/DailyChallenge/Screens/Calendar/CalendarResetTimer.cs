namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>Counts down to the next puzzle.</summary>
static class CalendarResetTimer
{
    public static string Text() => $"{GameTime.UntilTomorrow:hh\\:mm\\:ss}";
}
