using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>A picture in a white rim, so that it stands out from a ground of any colour.</summary>
sealed record Sticker(Picture Picture) : Painting
{
    const float Rim = 4;
    const int Directions = 12;

    // A picture's own soft shadow gets no rim.
    static readonly float[] whitening = [0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 1.5f, -0.5f];

    public override float Bleed => Rim + 2;

    // The picture is shrunk and whitened once, and then only copied.
    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var matrix = canvas.TotalMatrix;
        var pixels = canvas.DeviceClipBounds;
        using var surface = SKSurface.Create(new SKImageInfo(pixels.Right, pixels.Bottom));
        surface.Canvas.SetMatrix(matrix);
        new PicturePainting(Picture).Paint(surface.Canvas, size);
        using var picture = surface.Snapshot();
        using var white = new SKPaint { BlendMode = SKBlendMode.Src, ColorFilter = SKColorFilter.CreateColorMatrix(whitening) };
        surface.Canvas.ResetMatrix();
        surface.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, white);
        using var silhouette = surface.Snapshot();

        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ResetMatrix();
        for (var i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
            var shift = matrix.MapVector(cos * Rim, sin * Rim);
            canvas.DrawImage(silhouette, shift.X, shift.Y, new SKSamplingOptions(SKFilterMode.Linear));
        }
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
    }
}
