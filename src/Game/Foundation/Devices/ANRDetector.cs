namespace Kestrane.Game.Foundation.Devices;

/// <summary>
/// A watchdog thread that detects a frozen main thread, even if the freeze never ends. It does not close the game.
/// </summary>
sealed class ANRDetector : AbstractSingleton<ANRDetector>, IDisposable
{
    const int IntervalMilliseconds = 500;

    System.Threading.Timer timer = null!;
    double lastFrame = double.PositiveInfinity;
    double lastSeen;
    double lastReported;

    /// <summary>How many seconds a frame may take.</summary>
    public double Threshold { get; set; } = double.PositiveInfinity;

    /// <summary>Describes what the game did last.</summary>
    public Func<string> Describe { get; set; } = () => "";

    /// <summary>When the last frame began, in seconds since startup; infinite while no frame is due.</summary>
    public double LastFrame
    {
        get => Volatile.Read(ref lastFrame);
        set => Volatile.Write(ref lastFrame, value);
    }

    public void Dispose() => timer.Dispose();

    protected override void Init() =>
        timer = new(_ => Log.Guard("[ANR]", Check), null, IntervalMilliseconds, IntervalMilliseconds);

    void Check()
    {
        var frame = LastFrame;
        if (frame == lastSeen && frame != lastReported && Time.SinceStart - frame > Threshold)
        {
            lastReported = frame;
            Log.Error($"[ANR] The game is not responding: {Describe()}");
        }
        lastSeen = frame;
    }
}
