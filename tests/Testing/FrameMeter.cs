using System.Diagnostics;
using SkiaSharp;

namespace Kestrane.Testing;

/// <summary>
/// Draws a stage's frames with the processor, as a window would, and notes how long each takes. What a script calls between two
/// frames counts to the second; waiting for other threads does not.
/// </summary>
public sealed class FrameMeter(SKSizeI size) : IDisposable
{
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
    readonly Stopwatch watch = new();
    readonly List<(double Milliseconds, bool IsDrawn)> frames = [];

    public IReadOnlyList<(double Milliseconds, bool IsDrawn)> Frames => frames;

    /// <summary>Forgets the frames so far.</summary>
    public void Reset()
    {
        frames.Clear();
        watch.Restart();
    }

    public void Dispose() => surface.Dispose();

    internal void Pause() => watch.Stop();

    internal void Step(GameInstance game, double seconds)
    {
        watch.Start();
        game.Step(seconds);
        var isDrawn = game.NeedsDrawing;
        if (isDrawn)
            game.Draw(surface.Canvas);
        frames.Add((watch.Elapsed.TotalMilliseconds, isDrawn));
        watch.Restart();
    }
}
