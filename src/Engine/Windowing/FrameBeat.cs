namespace Kestrane.Engine.Windowing;

/// <summary>Keeps frames at a steady distance and tells how long each one lasts for the game.</summary>
public sealed class FrameBeat(TimeProvider clock)
{
    // After a halt the game goes on where it stood instead of leaping.
    const double LongestFrame = 0.1;

    readonly long start = clock.GetTimestamp();
    double last;
    double due;
    double owed;

    /// <summary>Seconds from one frame to the next.</summary>
    public double Period { get; set; } = 1 / 60.0;

    /// <summary>Whether the last picture waited for the screen, whose beat then counts.</summary>
    public bool FollowsScreen { get; set; }

    /// <summary>How long to wait for the next frame.</summary>
    public int MillisecondsLeft
    {
        get
        {
            var left = due - Now;
            return left <= (FollowsScreen ? Period / 4 : 0) ? 0 : (int)Math.Ceiling(left * 1000 - 0.01);
        }
    }

    double Now => clock.GetElapsedTime(start).TotalSeconds;

    /// <summary>Makes the next frame due as soon as what belongs to a touch has arrived.</summary>
    public void Hurry() => due = Math.Min(due, Now + 0.004);

    /// <summary>Begins a frame and returns its length in seconds.</summary>
    public double Begin()
    {
        var now = Now;
        due = Math.Clamp(due + Period, now, now + Period);
        owed = Math.Min(owed + now - last, LongestFrame);
        last = now;

        // The system wakes a frame up to a millisecond late or early. Motion is even when frames count alike, and
        // what they owe to the clock is paid back in small parts.
        var seconds = Math.Abs(owed - Period) < Period / 4 ? Period + (owed - Period) / 8 : owed;
        owed -= seconds;
        return seconds;
    }
}
