using SkiaSharp;

namespace Kestrane.Engine.Windowing;

/// <summary>Presents drawn frames in a window.</summary>
abstract class Presenter : IDisposable
{
    /// <summary>The renderer's name, for diagnostics.</summary>
    public abstract string Name { get; }

    /// <summary>Whether presenting waits for vertical sync.</summary>
    public virtual bool WaitsForVSync => false;

    /// <summary>The surface for the next frame; null while the window has no drawable area.</summary>
    public abstract SKSurface? Begin();

    /// <summary>Presents the frame; false when the graphics device was lost.</summary>
    public abstract bool Show();

    /// <inheritdoc/>
    public abstract void Dispose();
}
