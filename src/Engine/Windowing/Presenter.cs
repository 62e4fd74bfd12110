using SkiaSharp;

namespace Kestrane.Engine.Windowing;

/// <summary>Brings drawn pictures into a window.</summary>
abstract class Presenter : IDisposable
{
    /// <summary>The name of what draws, for people who look for a fault.</summary>
    public abstract string Name { get; }

    /// <summary>Whether showing a picture waits until the screen takes it.</summary>
    public virtual bool FollowsScreen => false;

    /// <summary>The surface for the next picture; none while the window has no room for one.</summary>
    public abstract SKSurface? Begin();

    /// <summary>Shows what was drawn; false when the means to draw got lost.</summary>
    public abstract bool Show();

    /// <inheritdoc/>
    public abstract void Dispose();
}
