namespace Kestrane.Game.Dormant.Foundation.Clock;

/// <summary>Daily reset times, on the game's clock. The game uses <c>GameTime</c>.</summary>
public static class DateTimeExtension
{
    /// <summary>Whether a time is at or after today's reset.</summary>
    public static bool HasPassedResetTime(this DateTime dateUtc, int resetHour) =>
        dateUtc >= GameTime.UtcNow.Date.AddHours(resetHour);

    public static DateTime GetNextResetTime(int resetHour)
    {
        var now = GameTime.UtcNow;
        return now.Date.AddDays(now.Hour < resetHour ? 0 : 1).AddHours(resetHour);
    }

    /// <summary>The first day of the month before.</summary>
    public static DateTime GetPreviousMonth(this DateTime date) => date.Date.AddDays(1 - date.Day).AddMonths(-1);
}
