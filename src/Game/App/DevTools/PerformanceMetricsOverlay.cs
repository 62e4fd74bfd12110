/*
 * Writes frame rate, memory, scene and battery figures as one block of text over the game.
 * OnCreated makes the text with Describe as its source, and OnUpdate offers the battery history a
 * sample in every frame. ShowOverlay switches only the text's node, so sampling goes on while
 * nothing is shown, and the usage lines have a history once it appears.
 */
using System.Diagnostics;
using Kestrane.Engine.Platform;

namespace Kestrane.Game.App.DevTools;

/// <summary>Tells over the game how fast it runs and what it needs. While it is hidden, it only watches the battery.</summary>
public sealed class PerformanceMetricsOverlay : Component
{
    readonly BatteryHistory battery = new();
    /// <summary>
    /// Set in OnCreated; ShowOverlay relies on it and must not be used earlier.
    /// </summary>
    LiveText text = null!;

    public bool ShowOverlay
    {
        get => text.Node.ActiveSelf;
        set => text.Node.ActiveSelf = value;
    }

    [DebugOption("Performance Stat")]
    static bool ShowPerformanceOverlay
    {
        // Without an overlay in the scene this reads as false, and setting it does nothing.
        get => Find.First<PerformanceMetricsOverlay>() is { ShowOverlay: true };
        set => Find.First<PerformanceMetricsOverlay>()?.ShowOverlay = value;
    }

    protected override void OnCreated() => text = LiveText.Create(Node, Left(10), Describe);

    protected override void OnUpdate() => battery.TrySample();

    string Describe()
    {
        var heap = GC.GetGCMemoryInfo();
        // Fetched anew for each description to get present figures, and disposed because it holds
        // system resources.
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
            .. Device.BatteryStatus == BatteryStatus.Unknown ? [] : BatteryHistory.Spans.Select(DescribeUse),
            "Temperature: N/A",
        ];
        return string.Join('\n', lines);
    }

    string DescribeUse(int minutes) => $"Battery Usage ({minutes}m): {battery.PercentUsed(minutes)}%";

    /// <summary>
    /// The shift divides by 1,048,576 and drops the rest, so 1,500,000 bytes read as 1 MB.
    /// </summary>
    static string Megabytes(long bytes) => $"{bytes >> 20} MB";
}
