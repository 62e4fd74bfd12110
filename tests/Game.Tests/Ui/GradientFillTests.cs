/*
 * Paints one rounded shape twice, with FillGradient and with a plain gradient brush, and compares
 * the bytes of both bitmaps.
 */
using SkiaSharp;

namespace Kestrane.Game.Tests.Ui;

public class GradientFillTests
{
    [Theory]
    [InlineData(false, 0xFFFFFFFF)]
    [InlineData(false, 0x40FF8000)]
    [InlineData(true, 0xFF2040F0)]
    public void Copied_strips_give_the_picture_that_shading_every_pixel_gives(bool isAcross, uint first)
    {
        // Edges between pixels bring the softened rim into the comparison.
        using var shape = new SKRoundRect(new(10.3f, 7.6f, 380.2f, 290.9f), 40);
        using var gradient = isAcross ? Brush.Across(0, 400, first, Palette.Ink) : Brush.Down(0, 300, first, Palette.Ink);

        var copied = Paint(canvas => canvas.FillGradient(shape, gradient, isAcross));
        var shaded = Paint(canvas => canvas.DrawRoundRect(shape, gradient));

        // The largest difference in any byte may be 3 of 255.
        Assert.InRange(copied.Zip(shaded, (a, b) => Math.Abs(a - b)).Max(), 0, 3);

        static byte[] Paint(Action<SKCanvas> paint)
        {
            using var bitmap = new SKBitmap(320, 240);
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear(SKColors.Green);
            // At 0.8 the bitmap of 320 by 240 shows 400 by 300 units, the full length of both
            // gradients.
            canvas.Scale(0.8f);
            paint(canvas);
            return bitmap.Bytes;
        }
    }
}
