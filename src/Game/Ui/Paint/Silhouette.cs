using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>A white shape, which particles and images tint.</summary>
/// <param name="Outline">Path data between -1 and 1.</param>
public sealed record Silhouette(string Outline) : Painting
{
    public static readonly Silhouette Star = new("M0-1L.3-.4L.95-.3L.48.16L.59.81L0 .5L-.59.81L-.48.16L-.95-.3L-.3-.4Z");

    /// <summary>A star with four thin points.</summary>
    public static readonly Silhouette Sparkle = new("M0-1Q0 0 1 0Q0 0 0 1Q0 0-1 0Q0 0 0-1Z");

    /// <summary>A fuller <see cref="Sparkle"/>, for the small stars of a night sky.</summary>
    public static readonly Silhouette Twinkle = new("M0-1Q.13-.13 1 0Q.13.13 0 1Q-.13.13-1 0Q-.13-.13 0-1Z");

    public static readonly Silhouette Splinter = new("M0-1L.8 .4L-.2 1L-.7 0Z");

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var white = Brush.Flat(Palette.White);
        canvas.Stamp(Outline, size.Width / 2, size.Height / 2, size.Width / 2, white);
    }
}
