namespace Kestrane.Engine.Windowing;

/// <summary>The renderer of a window.</summary>
public enum RendererKind
{
    /// <summary>The graphics card, or the processor where there is none.</summary>
    Best,

    /// <summary>OpenGL.</summary>
    OpenGL,

    /// <summary>The processor.</summary>
    Processor,
}
