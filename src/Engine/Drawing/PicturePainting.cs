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
        canvas.DrawImage(Picture.Image, Picture.Area, to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
    }
}
