using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>A picture in a white rim, so that it stands out from a ground of any colour.</summary>
sealed record Sticker(Picture Picture) : Painting
{
    const float Rim = 4;
    const int Directions = 12;

    public override float Bleed => Rim + 2;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        // Shrunk once, it is cheap to draw many times.
        var scale = canvas.TotalMatrix.ScaleX;
        using var surface = SKSurface.Create(new SKImageInfo((int)(size.Width * scale) + 1, (int)(size.Height * scale) + 1));
        surface.Canvas.Scale(scale);
        new PicturePainting(Picture).Paint(surface.Canvas, size);
        using var small = surface.Snapshot();
        var area = SKRect.Create(small.Width / scale, small.Height / scale);
        using var silhouette = SKColorFilter.CreateBlendMode(Palette.White, SKBlendMode.SrcIn);
        using var white = new SKPaint { ColorFilter = silhouette };
        for (var i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
            var shifted = SKRect.Create(area.Location + new SKPoint(cos * Rim, sin * Rim), area.Size);
            canvas.DrawImage(small, shifted, new SKSamplingOptions(SKFilterMode.Linear), white);
        }
        new PicturePainting(Picture).Paint(canvas, size);
    }
}
