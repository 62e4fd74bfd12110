using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Windowing;

/// <summary>How a game's window opens, and how it ends by itself.</summary>
public sealed record WindowOptions
{
    /// <summary>Width and height; by default the window opens as it was left, at first in a size that suits the screen.</summary>
    public SKSizeI? Size { get; init; }

    /// <summary>The renderer.</summary>
    public RendererKind Renderer { get; init; }

    /// <summary>The window icon.</summary>
    public Painting? Icon { get; init; }

    /// <summary>After how many frames the game ends by itself.</summary>
    public int? Frames { get; init; }

    /// <summary>The PNG file that receives the last frame.</summary>
    public string? Screenshot { get; init; }
}
