using Kestrane.Engine.Windowing;
using SkiaSharp;

namespace Kestrane.Testing;

/// <summary>
/// Draws a stage's frames with the processor, as a window would, and notes the <see cref="ThreadTime"/> that each takes. What a
/// script calls between two frames counts to the second.
/// </summary>
public sealed class FrameMeter : IDisposable
{
    readonly List<(double Milliseconds, bool IsDrawn)> frames = [];
    readonly GameWindow? window;
    readonly SKSurface surface;
    double lastEnd = ThreadTime.Milliseconds;

    /// <param name="size">The size of the picture in pixels.</param>
    /// <param name="inWindow">Whether the frames are shown in a real window.</param>
    public FrameMeter(SKSizeI size, bool inWindow = false)
    {
        window = inWindow ? new(new() { DataFolder = "" }, new() { Size = size, Renderer = RendererKind.Processor }) : null;
        window?.Open();
        surface = window?.Presenter.Begin() ?? SKSurface.Create(new SKImageInfo(size.Width, size.Height));
    }

    public IReadOnlyList<(double Milliseconds, bool IsDrawn)> Frames => frames;

    /// <summary>False for a long run whose times do not matter.</summary>
    public bool KeepsFrames { get; init; } = true;

    /// <summary>Forgets the frames so far.</summary>
    public void Reset()
    {
        frames.Clear();
        lastEnd = ThreadTime.Milliseconds;
    }

    public void Dispose()
    {
        surface.Dispose();
        window?.Dispose();
    }

    internal void Step(GameInstance game, double seconds)
    {
        game.Step(seconds);
        var isDrawn = game.NeedsDrawing;
        if (isDrawn)
        {
            game.Draw(surface.Canvas);
            window?.Present();
        }
        var end = ThreadTime.Milliseconds;
        if (KeepsFrames)
            frames.Add((end - lastEnd, isDrawn));
        lastEnd = end;
    }
}
