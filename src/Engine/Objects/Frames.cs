using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;

namespace Kestrane.Engine.Objects;

/// <summary>Points in a frame that code outside of components can subscribe to.</summary>
public static class Frames
{
    /// <summary>Raised after the layout of a frame is done and before it is drawn.</summary>
    public static readonly Signal OnLaidOut = new();

    /// <summary>
    /// Raised when everything is drawn, for overlays such as faders and developer tools. Coordinates are pixels.
    /// </summary>
    public static readonly Signal<DrawContext> OnDrawn = new();

    /// <summary>Raised at the very end of a frame, after drawing.</summary>
    public static readonly Signal OnEnd = new();
}
