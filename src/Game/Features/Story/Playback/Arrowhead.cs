/*
 * Draws a triangle inset by Round on each side, then strokes its outline 2 * Round wide, so the
 * outer half of the stroke fills the inset. At 40 by 24 the corners are (4, 4), (36, 4) and (20,
 * 20).
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback;

/// <summary>A triangle with soft corners that points down.</summary>
sealed record Arrowhead(SKColor Color) : Painting
{
    const float Round = 4;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(Round, Round);
        builder.LineTo(size.Width - Round, Round);
        builder.LineTo(size.Width / 2, size.Height - Round);
        builder.Close();
        using var triangle = builder.Detach();
        using var paint = Brush.Line(Color, 2 * Round);
        paint.Style = SKPaintStyle.StrokeAndFill;
        canvas.DrawPath(triangle, paint);
    }
}
