using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>A picture where a painting is asked for, as large as fits.</summary>
public sealed record PicturePainting(Picture Picture) : Painting
{
    /// <summary>Whether it takes on the shape of the place that it fills.</summary>
    public bool Stretches { get; init; }

    /// <inheritdoc/>
    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var to = Stretches ? SKRect.Create(size) : SKRect.Create(size).AspectFit(Picture.Area.Size);

        // Cut out first, or the smaller copies that shrinking needs would be made of its whole sheet.
        var image = Picture.Image;
        using var part = Picture.Area.Size == image.Info.Size ? null : image.Subset(Picture.Area);
        canvas.DrawImage(part ?? image, to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
    }
}
