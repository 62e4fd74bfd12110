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
        var area = SKRect.Create(size).AspectFit(Picture.Area.Size);
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        using var silhouette = SKColorFilter.CreateBlendMode(Palette.White, SKBlendMode.SrcIn);
        using var white = new SKPaint { ColorFilter = silhouette };
        for (var i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
            var shifted = SKRect.Create(area.Location + new SKPoint(cos * Rim, sin * Rim), area.Size);
            canvas.DrawImage(Picture.Image, Picture.Area, shifted, sampling, white);
        }
        canvas.DrawImage(Picture.Image, Picture.Area, area, sampling);
    }
}
