namespace Kestrane.Engine.Windowing;

/// <summary>Paces the frames and computes the delta time of each.</summary>
public sealed class FramePacer(TimeProvider clock)
{
    // After a stall the game continues where it was instead of jumping ahead.
    const double LongestFrame = 0.1;

    readonly long start = clock.GetTimestamp();
    double last;
    double lastLength;
    double due;
    double owed;

    /// <summary>Seconds from one frame to the next.</summary>
    public double Period { get; set; } = 1 / 60.0;

    /// <summary>Whether the last frame waited for vertical sync, which then sets the pace.</summary>
    public bool WaitsForVSync { get; set; }

    /// <summary>How long to wait for the next frame.</summary>
    public int MillisecondsLeft
    {
        get
        {
            var left = due - Now;
            return left <= (WaitsForVSync ? Period / 4 : 0) ? 0 : (int)Math.Ceiling(left * 1000 - 0.01);
        }
    }

    double Now => clock.GetElapsedTime(start).TotalSeconds;

    /// <summary>Makes the next frame due as soon as the remaining events of a touch have arrived.</summary>
    public void ScheduleSoon() => due = Math.Min(due, Now + 0.004);

    /// <summary>Begins a frame and returns its length in seconds.</summary>
    public double Begin()
    {
        var now = Now;
        due = Math.Clamp(due + Period, now, now + Period);
        var length = now - last;
        owed = Math.Min(owed + length, LongestFrame);

        // A screen of 50 or 75 Hz holds each frame until its own refresh.
        var pace = Math.Abs(length - lastLength) < 0.001 && Math.Abs(length - Period) > Period / 8 ? length : Period;
        (last, lastLength) = (now, length);

        // The system wakes a frame up to a millisecond early or late. Motion is smooth when all frames count the same, and the
        // drift from the real clock is corrected in small steps.
        var seconds = Math.Abs(owed - pace) < Period / 4 ? pace + (owed - pace) / 8 : owed;
        owed -= seconds;
        return seconds;
    }
}
