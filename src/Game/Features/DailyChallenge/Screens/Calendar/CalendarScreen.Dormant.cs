namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <content>What the ranking panel needs, which only the console opens.</content>
sealed partial class CalendarScreen
{
    internal AbstractCalendarView View => view;

    internal DateTime Month => month;
}
