using System.Diagnostics;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Testing.Screens;
using SkiaSharp;

namespace Kestrane.FrameBench;

/// <summary>How much memory the program holds after every screen was drawn.</summary>
static class MemoryBench
{
    /// <summary>
    /// One game runs from beginning to end and takes the step to every screen. Where that fails, because it needs another player,
    /// a second game shows the screen beside it.
    /// </summary>
    public static void Run(IEnumerable<GameScreen> screens, SKSizeI size)
    {
        using var meter = new FrameMeter(size);
        using var lasting = WordStage.Start(level: 60, atHome: true).Resize(size.Width, size.Height);
        lasting.Meter = meter;
        foreach (var screen in screens)
        {
            var isOwn = TryVisit(screen, lasting);
            if (!isOwn)
                VisitBeside(screen, meter, size);
            meter.Reset();
            Console.WriteLine($"{screen.Name,-40}{Environment.WorkingSet / 1e6,7:0} MB{(isOwn ? "" : "  in a second game")}");
        }
        using var process = Process.GetCurrentProcess();
        lasting.Seconds(10);
        Console.WriteLine($"Resident at the end {Environment.WorkingSet / 1e6:0} MB, at most {process.PeakWorkingSet64 / 1e6:0} MB.");
        Console.WriteLine(
            $"Of that {lasting.DecodedBytes / 1e6:0} MB are decoded pictures, {lasting.PaintedBytes / 1e6:0} MB paintings and "
            + $"{GC.GetGCMemoryInfo().TotalCommittedBytes / 1e6:0} MB the collector's heap.");
    }

    static bool TryVisit(GameScreen screen, Stage stage)
    {
        try
        {
            screen.Open(stage.Frames());
            stage.Seconds(screen.Seconds);
            return true;
        }
        catch (Exception)
        {
            return false;
        }
        finally
        {
            Find.All<QVWindow>().ToList().ForEach(window => window.Node.Destroy());
            Scenes.Load(SceneNames.Game);
            stage.Seconds(1);
        }
    }

    static void VisitBeside(GameScreen screen, FrameMeter meter, SKSizeI size)
    {
        using var stage = screen.Start().Resize(size.Width, size.Height);
        stage.Meter = meter;
        screen.Open(stage);
        stage.Seconds(screen.Seconds);
    }
}
