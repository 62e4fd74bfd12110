/*
 * Paints a glow that fades from Color to clear at half the width, so on a low, wide rectangle it
 * overshoots top and bottom.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>A soft light behind something.</summary>
public sealed record Halo(SKColor Color) : Painting
{
    public override bool IsBlurry => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var middle = new SKPoint(size.Width / 2, size.Height / 2);
        using var light = Brush.Glow(middle, size.Width / 2, Color);
        canvas.DrawCircle(middle, size.Width / 2, light);
    }
}
