/*
 * Paints a prepared Lettering in layers: the drop, the outline, then the letters in their own
 * colours. DrawAround serves the first two, giving all groups one colour, and each layer is
 * finished before the next, so no outline covers a neighbouring letter. The layers share one
 * SKPaint, whose style and filter are set anew between them.
 */
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Typography;

/// <summary>A text with its outline and drop, for which drawing letters anew each time would be slow.</summary>
sealed record TextPainting(Lettering Lettering, float FontSize, SKColor Color, TextOutline? Outline, TextDrop? Drop) : Painting
{
    /// <summary>
    /// At font size 20, an outline of 0.1 and a drop with offset length 0.05 and blur 0.1 need 20 *
    /// 0.35 = 7.
    /// </summary>
    public override float Bleed =>
        FontSize * ((Outline?.Width ?? 0) + (Drop is { } drop ? drop.Offset.Length() + drop.Spread + 2 * drop.Blur : 0));

    public override bool IsFleeting => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        // Letters keep their layout coordinates; this brings the corner of their bounds to the
        // origin.
        canvas.Translate(-Lettering.Bounds.Left, -Lettering.Bounds.Top);
        if (Drop is { } drop)
        {
            using var blur = drop.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, drop.Blur * FontSize / 2) : null;
            paint.MaskFilter = blur;
            // The drop's offset counts upwards, the canvas downwards.
            DrawAround(drop.Color, (Outline?.Width ?? 0) + drop.Spread, drop.Offset.X, -drop.Offset.Y);
            paint.MaskFilter = null;
        }
        if (Outline is { } outline)
            DrawAround(outline.Color, outline.Width, 0, 0);
        paint.Style = SKPaintStyle.Fill;
        foreach (var (letters, color) in Lettering.Groups)
        {
            paint.Color = color ?? Color;
            canvas.DrawText(letters, 0, 0, paint);
        }

        void DrawAround(SKColor color, float width, float x, float y)
        {
            paint.Color = color;
            // With neither outline nor spread, a drop is just the filled letters.
            paint.Style = width > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            // Doubled because half of a stroke falls inside the letter.
            paint.StrokeWidth = 2 * width * FontSize;
            foreach (var (letters, _) in Lettering.Groups)
                canvas.DrawText(letters, x * FontSize, y * FontSize, paint);
        }
    }
}
