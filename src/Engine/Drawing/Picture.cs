using System.Numerics;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>A rectangle of an image, with what is needed to lay it out. Several pictures can share one image.</summary>
public sealed class Picture(SKImage image, SKRectI? area = null, string name = "") : IDisposable
{
    SKLattice? slices;

    /// <summary>The image that holds the pixels.</summary>
    public SKImage Image => image;

    /// <summary>The part of the image that is shown.</summary>
    public SKRectI Area { get; } = area ?? new SKRectI(0, 0, image.Width, image.Height);

    /// <summary>What it is called.</summary>
    public string Name => name;

    /// <summary>The point that holds still when the picture is turned, as a fraction from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>How many pixels make a unit of the layout.</summary>
    public float PixelsPerUnit { get; init; } = 1;

    /// <summary>Widths of the borders that keep their size when the picture is stretched: left, top, right, bottom.</summary>
    public SKRectI Border { get; init; }

    internal bool HasBorder => Border != SKRectI.Empty;

    internal SKLattice Slices =>
        slices ??= new SKLattice
        {
            XDivs = [Area.Left + Border.Left, Area.Right - Border.Right],
            YDivs = [Area.Top + Border.Top, Area.Bottom - Border.Bottom],
            Bounds = Area,
        };

    /// <summary>The size in units of the layout.</summary>
    public Vector2 Size => new Vector2(Area.Width, Area.Height) / PixelsPerUnit;

    /// <summary>Releases the image, also for the other pictures that share it.</summary>
    public void Dispose() => image.Dispose();
}
