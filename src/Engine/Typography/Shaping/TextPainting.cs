using System.Numerics;
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>A text with its outline and drop, for which drawing letters anew each time would be slow.</summary>
sealed record TextPainting(Lettering Lettering, float FontSize, SKColor Color, TextOutline? Outline, TextDrop? Drop) : Painting
{
    public override float Bleed =>
        FontSize * ((Outline?.Width ?? 0) + (Drop is { } drop ? drop.Offset.Length() + drop.Spread + 2 * drop.Blur : 0));

    public override bool IsFleeting => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, Style = SKPaintStyle.StrokeAndFill };
        canvas.Translate(-Lettering.Bounds.Left, -Lettering.Bounds.Top);
        if (Drop is { } drop)
        {
            using var blur = drop.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, drop.Blur * FontSize / 2) : null;
            paint.MaskFilter = blur;
            Draw(drop.Color, (Outline?.Width ?? 0) + drop.Spread, drop.Offset);
            paint.MaskFilter = null;
        }
        if (Outline is { } outline)
            Draw(outline.Color, outline.Width, default);
        Draw(null, 0, default);

        void Draw(SKColor? color, float spread, Vector2 offset)
        {
            paint.StrokeWidth = 2 * spread * FontSize;
            foreach (var group in Lettering.Groups)
            {
                paint.Color = color ?? group.Color ?? Color;
                canvas.DrawText(group.Letters, offset.X * FontSize, -offset.Y * FontSize, paint);
            }
        }
    }
}
