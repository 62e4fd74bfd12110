/*
 * Times single frames at two sizes and prints a table row for each scene: BareScene first, then
 * two gallery pages run by the engine. All scenes of a size draw on the same surface, which lies
 * in plain memory, so Skia works on the processor. Each page gets a stage of its own, disposed
 * before the next one starts.
 */
using System.Diagnostics;
using Kestrane.Game.App;
using Kestrane.Game.App.Gallery;
using SkiaSharp;

namespace Kestrane.FrameBench;

/// <summary>What a frame of the engine takes, beside a loop that has no engine.</summary>
static class EngineBench
{
    public static void Run()
    {
        Console.WriteLine($"{"",-30}{"median",10}{"99 %",10}{"allocated",12}");
        foreach (var size in (SKSizeI[])[new(540, 960), new(1080, 1920)])
        {
            using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
            using var bare = new BareScene(size);
            Measure("busy, no engine", () => bare.Draw(surface.Canvas));
            foreach (var page in (string[])["Frames: busy", "Frames: still"])
            {
                using var stage = Stage.Start(() => GameStart.Open(GalleryScene.Name), size.Width, size.Height);
                Find.First<GalleryScene>()!.Show(page);
                Measure(page, () => Frame(stage, surface.Canvas));
            }

            void Measure(string name, Action frame)
            {
                const int frames = 600;
                // These frames go unmeasured, so that first-time work such as compiling does not
                // count.
                for (var i = 0; i < 300; i++)
                    frame();
                var times = new double[frames];
                // Read after the array is made, so that the array is not counted. Only this
                // thread's allocations show.
                var before = GC.GetAllocatedBytesForCurrentThread();
                for (var i = 0; i < frames; i++)
                {
                    var start = Stopwatch.GetTimestamp();
                    frame();
                    times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                }
                var allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / frames;
                // Once sorted, index 300 holds the median and index 594 the 99 % value, with five
                // slower frames behind it.
                Array.Sort(times);
                Console.WriteLine(
                    $"{size.Width,5} x {size.Height,-5}{name,-17}{times[frames / 2],7:0.00} ms"
                    + $"{times[frames * 99 / 100],7:0.00} ms{allocated,10} B");
            }
        }
    }

    /// <summary>
    /// One turn of the game loop: the clock and the game advance by the same step. A frame that
    /// needs no drawing skips Draw but still ends, so a still page shows what the engine costs
    /// without it.
    /// </summary>
    static void Frame(Stage stage, SKCanvas canvas)
    {
        stage.Clock.Advance(TimeSpan.FromSeconds(stage.FrameSeconds));
        stage.Game.Step(stage.FrameSeconds);
        if (stage.Game.NeedsDrawing)
            stage.Game.Draw(canvas);
        stage.Game.EndFrame();
    }
}
