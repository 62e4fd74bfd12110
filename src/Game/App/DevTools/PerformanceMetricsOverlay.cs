using System.Diagnostics;
using Kestrane.Engine.Platform;

namespace Kestrane.Game.App.DevTools;

/// <summary>Tells over the game how fast it runs and what it needs. While it is hidden, it only watches the battery.</summary>
public sealed class PerformanceMetricsOverlay : Component
{
    const double SampleSeconds = 10;
    const int MostSamples = 540;

    readonly Queue<(double Time, float Level)> battery = [];
    double lastSample;
    LiveText text = null!;

    public bool ShowOverlay
    {
        get => text.Node.ActiveSelf;
        set => text.Node.ActiveSelf = value;
    }

    [DebugOption("Performance Stat")]
    static bool ShowPerformanceOverlay
    {
        get => Find.First<PerformanceMetricsOverlay>() is { ShowOverlay: true };
        set => Find.First<PerformanceMetricsOverlay>()?.ShowOverlay = value;
    }

    protected override void OnCreated() => text = LiveText.Create(Node, Left(10), Describe);

    protected override void OnUpdate()
    {
        if (Time.SinceStart - lastSample <= SampleSeconds)
            return;
        lastSample = Time.SinceStart;
        if (Device.BatteryStatus == BatteryStatus.Unknown)
            return;
        battery.Enqueue((lastSample, Device.Battery ?? 0));
        if (battery.Count > MostSamples)
            battery.Dequeue();
    }

    string Describe()
    {
        var heap = GC.GetGCMemoryInfo();
        using var process = Process.GetCurrentProcess();

        // What this engine or a desktop lacks keeps its line, so that testers find the others where they are used to.
        IEnumerable<string> lines =
        [
            $"FPS: {FrameRateController.CurrentFrameRate():F1}",
            $"CPU Frame Time: {Time.LastWork * 1000:F2} ms",
            "GPU Frame Time: N/A",
            $"Heap Reserved: {Megabytes(heap.TotalCommittedBytes)}",
            $"Heap Used: {Megabytes(heap.HeapSizeBytes)}",
            $"Process Memory: {Megabytes(process.PrivateMemorySize64)}",
            $"GC Memory: {Megabytes(GC.GetTotalMemory(forceFullCollection: false))}",
            $"Objects: {Find.Nodes().Count()}",
            $"Renderers: {Find.All<Graphic>().Count()}",
            "Meshes (static): 0",
            "Meshes (skinned): 0",
            "Meshes (total): 0",
            $"UI Canvases: {Find.All<Canvas>().Count()}",
            $"Threads: {process.Threads.Count}",
            "Quality: N/A",
            $"Platform: {Environment.OSVersion.Platform}",
            $"Device: {Device.Model}",
            $"OS: {Device.OperatingSystem}",
            "Shader Level: N/A",
            $"Graphics API: {Device.Graphics}",
            $"Battery: {(Device.Battery is { } level ? $"{level * 100:F0}%" : "N/A")} ({Device.BatteryStatus})",
            .. Device.BatteryStatus == BatteryStatus.Unknown ? [] : new[] { 15, 30, 60, 90 }.Select(DescribeUse),
            "Temperature: N/A",
        ];
        return string.Join('\n', lines);
    }

    string DescribeUse(int minutes)
    {
        var used = battery.Zip(battery.Skip(1))
            .Where(pair => Time.SinceStart - pair.Second.Time <= minutes * 60)
            .Sum(pair => pair.First.Level - pair.Second.Level);

        // Rounded first, or the small errors of fractions would make a percent of nothing.
        return $"Battery Usage ({minutes}m): {(int)Math.Ceiling(MathF.Round(used * 100, 2))}%";
    }

    static string Megabytes(long bytes) => $"{bytes >> 20} MB";
}
