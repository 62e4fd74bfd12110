/*
 * Paints the letter's sheet from back to front: a soft shadow, the paper, two creases that cross
 * in the middle, and a rounded border 28 inside the edge.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>A sheet with worn edges, a fine border and the creases of having been folded twice.</summary>
sealed record Notepaper : Painting
{
    /// <summary>
    /// Leaves room outside the sheet for the lowered, blurred shadow and the uneven edge.
    /// </summary>
    public override float Bleed => 40;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var whole = SKRect.Create(size);
        using (var shadow = Brush.Soft(Palette.DeepNight.Fade(0.45f), 12))
            canvas.DrawRect(whole with { Top = 16, Bottom = whole.Bottom + 12 }, shadow);
        // Breaks the outline into pieces of about 22 and shifts them by up to 3.5, which makes the
        // edge look worn.
        using var worn = SKPathEffect.CreateDiscrete(22, 3.5f);
        using var paper = Brush.Ball(new(whole.MidX, whole.MidY), size.Width * 0.62f, 0xFFFFFBEC, 0xFFFCF0D2, 0xFFE9CC96);
        paper.PathEffect = worn;
        canvas.DrawRect(whole, paper);

        using var crease = Brush.Line(0x1C8A5A20, 3);
        canvas.DrawLine(whole.MidX, 4, whole.MidX, whole.Bottom - 4, crease);
        canvas.DrawLine(4, whole.MidY, whole.Right - 4, whole.MidY, crease);
        using var border = Brush.Line(0x70C8964A, 3);
        canvas.DrawRoundRect(SKRect.Inflate(whole, -28, -28), 14, 14, border);
    }
}
