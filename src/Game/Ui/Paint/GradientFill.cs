using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>
/// Fills large shapes with a straight gradient. Shading every pixel of a dialog's card would take several frames, so one strip
/// is shaded and then copied side by side.
/// </summary>
static class GradientFill
{
    // A multiple of the dither pattern's period, so that the copies show no seams.
    const int Strip = 32;

    /// <param name="canvas">One that is scaled and shifted, but not turned.</param>
    /// <param name="shape">What is filled.</param>
    /// <param name="gradient">From <see cref="Brush.Down"/>, or from <see cref="Brush.Across"/>.</param>
    /// <param name="isAcross">Which of the two it is.</param>
    public static void FillGradient(this SKCanvas canvas, SKRoundRect shape, SKPaint gradient, bool isAcross = false)
    {
        var matrix = canvas.TotalMatrix;
        var corner = shape.Radii.Max(radius => Math.Max(radius.X, radius.Y));
        var inside = SKRect.Inflate(shape.Rect, isAcross ? 0 : -corner, isAcross ? -corner : 0);
        var core = SKRectI.Floor(matrix.MapRect(inside), inwards: true);
        if (matrix is not { SkewX: 0, SkewY: 0 } || Math.Min(core.Width, core.Height) < 2 * Strip)
        {
            canvas.DrawRoundRect(shape, gradient);
            return;
        }

        using (new SKAutoCanvasRestore(canvas))
        {
            canvas.ResetMatrix();
            canvas.ClipRect(core, SKClipOperation.Difference);
            canvas.SetMatrix(matrix);
            canvas.DrawRoundRect(shape, gradient);
        }
        using var strip = Shade(gradient, matrix, core.Location, isAcross ? new(core.Width, Strip) : new(Strip, core.Height));
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ResetMatrix();
        canvas.ClipRect(core);
        for (var y = core.Top; y < core.Bottom; y += strip.Height)
        {
            for (var x = core.Left; x < core.Right; x += strip.Width)
                canvas.DrawImage(strip, x, y, SKSamplingOptions.Default);
        }
    }

    static SKImage Shade(SKPaint gradient, SKMatrix matrix, SKPointI corner, SKSizeI size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        surface.Canvas.SetMatrix(matrix.PostConcat(SKMatrix.CreateTranslation(-corner.X, -corner.Y)));
        surface.Canvas.DrawPaint(gradient);
        return surface.Snapshot();
    }
}
