/*
 * Paints a prepared Lettering from back to front: the blurred drop, the outline with its lip, then
 * the letters. Paint shares one SKPaint among these passes, and its local Draw runs through all
 * groups in each pass, so the outline of one group cannot cover the letters of another. Shade
 * supplies the gradient for the letters of an outlined text.
 */
using System.Numerics;
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>A text with its outline and drop, for which drawing letters anew each time would be slow.</summary>
sealed record TextPainting(
    Lettering Lettering, float FontSize, float Baseline, float LineHeight, SKColor Color, TextOutline? Outline, TextDrop? Drop)
    : Painting
{
    /// <summary>
    /// Sums the furthest reach of outline and drop in pixels: at font size 20, an outline of 0.1
    /// with a lip of 0.07 and no drop gives 3.4.
    /// </summary>
    public override float Bleed =>
        FontSize * ((Outline is { } outline ? outline.Width + outline.Lip : 0)
            + (Drop is { } drop ? drop.Offset.Length() + drop.Spread + 2 * drop.Blur : 0));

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
            // Without this the outline and the letters would be blurred as well.
            paint.MaskFilter = null;
        }
        if (Outline is { } outline)
        {
            // The lip is the outline drawn once more, lower down: Draw negates Y, so a negative
            // offset goes down on the canvas.
            Draw(outline.Color, outline.Width, new(0, -outline.Lip));
            Draw(outline.Color, outline.Width, default);
        }
        Draw(null, 0, default);

        void Draw(SKColor? color, float spread, Vector2 offset)
        {
            // A stroke is centred on the letter's edge, so only half of its width reaches
            // outwards.
            paint.StrokeWidth = 2 * spread * FontSize;
            foreach (var group in Lettering.Groups)
            {
                paint.Color = color ?? group.Color ?? Color;
                // A null colour marks the pass for the letters themselves; drop and outline stay
                // flat.
                using var shader = color is null && Outline is not null ? Shade(paint.Color) : null;
                paint.Shader = shader;
                canvas.DrawText(group.Letters, offset.X * FontSize, -offset.Y * FontSize, paint);
            }
        }
    }

    // Anew in each line.
    SKShader? Shade(SKColor color)
    {
        color.ToHsv(out var hue, out var saturation, out var value);
        // Grey has no hue to vary, so it keeps its plain colour.
        if (saturation == 0)
            return null;
        var pale = SKColor.FromHsv((hue + 7) % 360, 0.6f * saturation, value);
        // Adding 357 turns the hue back by 3 without going below zero: hue 1 gives 358. Saturation
        // 30 becomes 60, but 50 stops at 75.
        var rich = SKColor.FromHsv((hue + 357) % 360, Math.Min(2 * saturation, 75), value);
        // The gradient is one line high and repeats. With font size 20, baseline 19 and line
        // height 1.2 it spans 0 to 24, pale down to 6 and rich from 19.2.
        var top = Baseline - 0.95f * FontSize;
        return SKShader.CreateLinearGradient(
            new(0, top), new(0, top + LineHeight * FontSize), [pale, rich], [0.25f, 0.8f], SKShaderTileMode.Repeat);
    }
}
