using System.Diagnostics;
using Kestrane.Engine.Testing;
using Kestrane.FrameBench;
using SkiaSharp;

const int Frames = 600;

Console.WriteLine($"{"",-22}{"median",10}{"99 %",10}{"allocated",12}");
foreach (var size in (SKSizeI[])[new(540, 960), new(1080, 1920)])
{
    Console.WriteLine($"{size.Width} x {size.Height}");
    using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
    using var bare = new BareScene(size);
    var time = 0.0;
    Measure("bare loop, busy", () => bare.Draw(surface.Canvas, time += 1 / 60.0));
    using var busy = Stage.Start(() => Open(BusyScene.Build), size.Width, size.Height);
    Measure("engine, busy", () => Frame(busy, surface.Canvas));
}

static void Open(Action<Node> build)
{
    Scenes.Register("Bench", build);
    Scenes.Load("Bench");
}

static void Frame(Stage stage, SKCanvas canvas)
{
    stage.Clock.Advance(TimeSpan.FromSeconds(1 / 60.0));
    stage.Game.Step(1 / 60.0);
    if (stage.Game.NeedsDrawing)
        stage.Game.Draw(canvas);
    stage.Game.EndFrame();
}

static void Measure(string name, Action frame)
{
    for (var i = 0; i < 120; i++)
        frame();
    var times = new double[Frames];
    var before = GC.GetAllocatedBytesForCurrentThread();
    for (var i = 0; i < Frames; i++)
    {
        var start = Stopwatch.GetTimestamp();
        frame();
        times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
    var allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;
    Array.Sort(times);
    Console.WriteLine($"  {name,-20}{times[Frames / 2],7:0.00} ms{times[Frames * 99 / 100],7:0.00} ms{allocated,10} B");
}
