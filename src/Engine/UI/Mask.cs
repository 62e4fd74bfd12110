using Kestrane.Engine.Drawing;
using Kestrane.Engine.Objects;
using SkiaSharp;

namespace Kestrane.Engine.UI;

/// <summary>Clips its node's descendants to the node's rectangle.</summary>
public sealed class Mask : Component
{
    /// <summary>The radius of the rectangle's corners.</summary>
    public float Radius { get; set; }

    /// <summary>How much further out it clips at the left and the right.</summary>
    public float SideRoom { get; set; }

    /// <summary>How much further out it clips at the top.</summary>
    public float TopRoom { get; set; }

    internal void Clip(DrawContext context)
    {
        var area = new SKRect(-SideRoom, -TopRoom, context.Size.X + SideRoom, context.Size.Y);
        if (Radius > 0)
            context.Surface.ClipRoundRect(new SKRoundRect(area, Radius), antialias: true);
        else
            context.Surface.ClipRect(area);
    }
}
