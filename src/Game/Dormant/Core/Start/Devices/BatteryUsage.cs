/*
 * Keeps a rolling list of battery levels and sums the drops between neighbouring samples over four
 * time spans. LogNewUpdate does the sampling and the sums, then passes them to
 * LogEventIfNecessary, which sends an analytics event when the sample count reaches the length of
 * a span.
 */
using Kestrane.Engine.Platform;
using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Dormant.Core.Start.Devices;

/// <summary>Measures how fast the game drains the battery; it expects a call every ten seconds.</summary>
public static class BatteryUsage
{
    const int SecondsPerSample = 10;
    const int SamplesPerMinute = 60 / SecondsPerSample;
    /// <summary>
    /// Ninety minutes at six samples each make 540 steps, and 540 steps need 541 samples.
    /// </summary>
    const int MaxSamples = 541;

    static readonly int[] minutes = [15, 30, 60, 90];
    static readonly PerGame<List<(double Time, float Level)>> updateQueue = new(() => []);

    /// <summary>
    /// Takes a sample and returns the drops over 15, 30, 60 and 90 minutes; zeros when the last one is too recent.
    /// </summary>
    public static float[] LogNewUpdate()
    {
        var (samples, now, level) = (updateQueue.Value, Time.SinceStart, Device.Battery ?? 1);
        // An empty list yields time 0, so calls in the first ten seconds return zeros too.
        if (now - samples.LastOrDefault().Time < SecondsPerSample)
            return new float[minutes.Length];
        samples.Add((now, level));
        if (samples.Count > MaxSamples)
            samples.RemoveAt(0);
        // Levels 0.80, 0.79 and 0.77 give drops of 0.01 and 0.02, together 0.03. Charging gives
        // negative drops, which offset the others.
        var steps = samples.Zip(samples.Skip(1), (before, after) => (Age: now - after.Time, Drop: before.Level - after.Level));
        float[] drops = [.. minutes.Select(span => steps.Where(step => step.Age <= span * 60).Sum(step => step.Drop))];
        LogEventIfNecessary(samples.Count, drops, level);
        return drops;
    }

    static void LogEventIfNecessary(int sampleCount, float[] drops, float level)
    {
        // Matches at 90, 180, 360 and 540 samples. The list then stays at 541, so each span is
        // reported at most once.
        var due = Array.FindIndex(minutes, span => span * SamplesPerMinute == sampleCount);
        if (due < 0 || drops[due] == -1)
            return;
        new PlayerStat(useDefaultValues: true)
        {
            counter = "battery level",
            type = $"{minutes[due]}",
            type_2 = $"{drops[due]}",
            game_mode = $"{Time.TargetFrameRate}",
            game_mode_2 = $"{level}",
        }.SendEvent(StatConsts.EVENT_TUT_COMPLETE);
    }
}
