namespace Kestrane.Engine.Core;

sealed class GameClock(TimeProvider source)
{
    /// <summary>The tolerance for rounding errors in a sum of frame times.</summary>
    public const double Epsilon = 1e-6;

    /// <summary>How long decorations go on moving after the player's last input.</summary>
    public const double AmbientSeconds = 20;

    readonly long start = source.GetTimestamp();
    double work;
    double lastInput;

    public TimeProvider Source => source;

    public double Delta { get; private set; }

    public double UnscaledDelta { get; private set; }

    public double Now { get; private set; }

    public double UnscaledNow { get; private set; }

    public double Ambient { get; private set; }

    public bool IsUnattended => UnscaledNow - lastInput > AmbientSeconds;

    public double SinceStart => source.GetElapsedTime(start).TotalSeconds;

    public double LastWork { get; private set; }

    public int Frame { get; private set; }

    public float Scale { get; set; } = 1;

    public int TargetFrameRate { get; set; } = 60;

    public void Advance(double seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        UnscaledNow += seconds;
        Delta = seconds * Scale;
        Now += Delta;
        Ambient += IsUnattended ? 0 : Delta;
        (LastWork, work) = (work, 0);
    }

    public void NoteInput() => lastInput = UnscaledNow;

    /// <summary>Counts the time until its disposal as work on this frame.</summary>
    public WorkSpan Work() => new(this);

    public readonly struct WorkSpan(GameClock clock) : IDisposable
    {
        readonly long begin = clock.Source.GetTimestamp();

        public void Dispose() => clock.work += clock.Source.GetElapsedTime(begin).TotalSeconds;
    }
}
