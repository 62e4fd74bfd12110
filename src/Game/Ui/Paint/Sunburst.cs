using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>Rays that fade outwards from a glow; a reward stands on them.</summary>
public sealed record Sunburst(SKColor Color) : Painting
{
    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size) =>
        Draw(canvas, new(size.Width / 2, size.Height / 2), size.Width / 2, Color);

    public static void Draw(SKCanvas canvas, SKPoint middle, float radius, SKColor color, int count = 12)
    {
        using var fading = Brush.Ball(middle, radius, color, color.Fade(0));
        Beams(canvas, middle, radius, fading, count);
        using var glow = Brush.Glow(middle, radius * 0.7f, color);
        canvas.DrawCircle(middle, radius * 0.7f, glow);
    }

    /// <summary>Draws the rays alone, each by itself: a card cannot fill a shape of them all.</summary>
    public static void Beams(SKCanvas canvas, SKPoint middle, float radius, SKPaint paint, int count = 12)
    {
        var circle = new SKRect(middle.X - radius, middle.Y - radius, middle.X + radius, middle.Y + radius);
        // Half a ray back, since an edge that stands upright looks like a seam in the picture.
        for (var i = 0; i < count; i++)
            canvas.DrawArc(circle, (360f * i - 90) / count, 180f / count, useCenter: true, paint);
    }
}
