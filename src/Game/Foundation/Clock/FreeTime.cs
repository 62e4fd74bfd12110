namespace Kestrane.Game.Foundation.Clock;

/// <summary>A time for which something costs nothing. Its owner stores the end, and this the beginning.</summary>
/// <param name="key">The preference that holds the end.</param>
public sealed class FreeTime(string key)
{
    /// <summary>To be called when the time is granted; returns the mark from which it runs.</summary>
    public DateTime Begin()
    {
        var now = new DateTime(ClockHistory.Mark());
        QVPrefs.SetDate($"{key}_begun", now);
        return now;
    }

    public TimeSpan LeftUntil(DateTime end)
    {
        var begun = QVPrefs.GetDate($"{key}_begun", default);
        var left = end - begun - ClockHistory.Since(begun.Ticks);
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }
}
