using Kestrane.Engine.Platform;

namespace Kestrane.Game.Ui.Testers;

/// <summary>Tells testers how much of the battery the last quarter of an hour, and longer spans, have used.</summary>
sealed class ProfilerBatBlock(Label label) : Component
{
    const double SampleSeconds = 10;
    const int MostSamples = 540;

    readonly Queue<(double Time, float Level)> samples = [];
    double lastUpdate = Time.SinceStart;

    protected override void OnUpdate()
    {
        if (Time.SinceStart - lastUpdate <= SampleSeconds)
            return;
        lastUpdate = Time.SinceStart;
        if (Device.Battery is not { } level)
            return;
        samples.Enqueue((lastUpdate, level));
        if (samples.Count > MostSamples)
            samples.Dequeue();
        label.Text = $"Battery Level: {level * 100:0}%" + Usage(15) + Usage(30) + Usage(60) + Usage(90);
    }

    string Usage(int minutes)
    {
        var drop = samples.Zip(samples.Skip(1))
            .Where(pair => lastUpdate - pair.Second.Time <= minutes * 60)
            .Sum(pair => pair.First.Level - pair.Second.Level);
        return $"\nBattery Usage({minutes}m): {Math.Ceiling(drop * 100)}%";
    }
}
