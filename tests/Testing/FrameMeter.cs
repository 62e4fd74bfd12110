using SkiaSharp;

namespace Kestrane.Testing;

/// <summary>
/// Draws a stage's frames with the processor, as a window would, and notes the <see cref="ThreadTime"/> that each takes. What a
/// script calls between two frames counts to the second.
/// </summary>
public sealed class FrameMeter(SKSizeI size) : IDisposable
{
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
    readonly List<(double Milliseconds, bool IsDrawn)> frames = [];
    double lastEnd = ThreadTime.Milliseconds;

    public IReadOnlyList<(double Milliseconds, bool IsDrawn)> Frames => frames;

    /// <summary>Forgets the frames so far.</summary>
    public void Reset()
    {
        frames.Clear();
        lastEnd = ThreadTime.Milliseconds;
    }

    public void Dispose() => surface.Dispose();

    internal void Step(GameInstance game, double seconds)
    {
        game.Step(seconds);
        var isDrawn = game.NeedsDrawing;
        if (isDrawn)
            game.Draw(surface.Canvas);
        var end = ThreadTime.Milliseconds;
        frames.Add((end - lastEnd, isDrawn));
        lastEnd = end;
    }
}
