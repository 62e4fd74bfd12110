using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Windowing;

/// <summary>The renderer of a window.</summary>
public enum Drawer
{
    /// <summary>The graphics card, or the processor where there is none.</summary>
    Best,

    /// <summary>OpenGL.</summary>
    OpenGL,

    /// <summary>The processor.</summary>
    Processor,
}

/// <summary>How a game's window opens, and how it ends by itself.</summary>
public sealed record WindowOptions
{
    /// <summary>Width and height; by default an upright window that suits the screen.</summary>
    public SKSizeI? Size { get; init; }

    /// <summary>The renderer.</summary>
    public Drawer Drawer { get; init; }

    /// <summary>The window icon.</summary>
    public Painting? Icon { get; init; }

    /// <summary>After how many frames the game ends by itself.</summary>
    public int? Frames { get; init; }

    /// <summary>The PNG file that receives the last frame.</summary>
    public string? Screenshot { get; init; }
}

/// <summary>The window cannot open; the message says why in a sentence for the player.</summary>
public sealed class WindowException(string message) : Exception(message);
