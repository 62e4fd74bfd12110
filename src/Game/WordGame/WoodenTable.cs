/*
 * Paints planks from top to bottom until the height is covered, each with its own shade, grain and
 * seam. The random numbers are drawn in a fixed order, so an extra draw changes the look of what
 * follows.
 */
using SkiaSharp;

namespace Kestrane.Game.WordGame;

/// <summary>The ground of the classic look: planks with a faint grain.</summary>
sealed record WoodenTable : Painting
{
    const float PlankHeight = 240;
    const int GrainLines = 9;

    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var random = new Rng(3);
        using var grain = Brush.Line(0x1C401808, 3);
        using var seam = Brush.Line(0x90401C0C, 5);
        for (var top = 0f; top < size.Height; top += PlankHeight)
        {
            var color = new SKColor(0xFFB9763C).Mix(0xFF9A5A2C, (float)random.Unit());
            using var plank = Brush.Down(top, top + PlankHeight, color.Mix(Palette.White, 0.08f), color);
            // The extra unit runs under the next plank, so no gap shows between them.
            canvas.DrawRect(0, top, size.Width, PlankHeight + 1, plank);
            for (var line = 0; line < GrainLines; line++)
            {
                // Middles keep 20 from the plank's edges and ovals reach at most 14 up or down.
                var middle = new SKPoint(random.Range(0, size.Width), top + random.Range(20, PlankHeight - 20));
                canvas.DrawOval(middle, new(random.Range(200f, 700), random.Range(2f, 14)), grain);
            }
            canvas.DrawLine(0, top, size.Width, top, seam);
        }
    }
}
