using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>A picture in a white rim, so that it stands out from a ground of any colour.</summary>
sealed record Sticker(Picture Picture) : Painting
{
    const float Rim = 4;
    const int Directions = 12;

    public override float Bleed => Rim + 2;

    // The picture is shrunk and whitened once, and then only copied pixel for pixel.
    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var matrix = canvas.TotalMatrix;
        var pixels = canvas.DeviceClipBounds;
        using var surface = SKSurface.Create(new SKImageInfo(pixels.Right, pixels.Bottom));
        surface.Canvas.SetMatrix(matrix);
        new PicturePainting(Picture).Paint(surface.Canvas, size);
        using var picture = surface.Snapshot();
        surface.Canvas.DrawColor(Palette.White, SKBlendMode.SrcIn);
        using var silhouette = surface.Snapshot();

        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ResetMatrix();
        for (var i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
            var shift = SKPointI.Round(matrix.MapVector(cos * Rim, sin * Rim));
            canvas.DrawImage(silhouette, shift.X, shift.Y, SKSamplingOptions.Default);
        }
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
    }
}
