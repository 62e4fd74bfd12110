using Kestrane.Engine.Platform;

namespace Kestrane.Game.Ui.Testers;

/// <summary>The battery's level over the last hour and a half.</summary>
sealed class BatteryHistory
{
    const double SampleSeconds = 10;
    const int MostSamples = 540;

    readonly Queue<(double Time, float Level)> samples = [];
    double lastSample = Time.SinceStart;

    /// <summary>The spans that testers are shown, in minutes.</summary>
    public static IReadOnlyList<int> Spans { get; } = [15, 30, 60, 90];

    /// <summary>Notes the level if a sample is due and the device has a battery.</summary>
    public bool TrySample()
    {
        if (Time.SinceStart - lastSample <= SampleSeconds)
            return false;
        lastSample = Time.SinceStart;
        if (Device.Battery is not { } level)
            return false;
        samples.Enqueue((lastSample, level));
        if (samples.Count > MostSamples)
            samples.Dequeue();
        return true;
    }

    public int PercentUsed(int minutes)
    {
        var used = samples.Zip(samples.Skip(1))
            .Where(pair => Time.SinceStart - pair.Second.Time <= minutes * 60)
            .Sum(pair => pair.First.Level - pair.Second.Level);

        // Rounded first, or the small errors of fractions would make a percent of nothing.
        return (int)Math.Ceiling(MathF.Round(used * 100, 2));
    }
}
