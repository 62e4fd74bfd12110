using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>
/// Something painted by code: a panel, a tile, a background. It is painted once for each size and scale and then only
/// copied, so it may take its time. Equal records share their picture.
/// </summary>
public abstract record Painting
{
    /// <summary>How far the paint reaches beyond the element's own rectangle: shadows, outlines, glows.</summary>
    public virtual float Bleed => 0;

    /// <summary>True when it covers its whole rectangle, which is then copied without blending.</summary>
    public virtual bool IsOpaque => false;

    /// <summary>
    /// True when it takes longer than a frame has: a coarse look stands in while another thread paints, so
    /// <see cref="Paint"/> must not touch the game.
    /// </summary>
    public virtual bool TakesTime => false;

    /// <summary>True for a glow or the like, which has no detail: it is painted small and enlarged.</summary>
    public virtual bool IsBlurry => false;

    /// <summary>True when its picture is worth little once it is out of sight: that of a text that counts, for one.</summary>
    public virtual bool IsFleeting => false;

    /// <summary>Paints it with its upper left corner at the origin, x to the right, y downwards.</summary>
    public abstract void Paint(SKCanvas canvas, SKSize size);
}
