using System.Numerics;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>
/// What a graphic draws with. Its coordinates start at the upper left corner of the element's rectangle, x to the right,
/// y downwards, in the element's units.
/// </summary>
public sealed class DrawContext : IDisposable
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.None);
    static readonly SKSamplingOptions shrinking = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly Blitter blitter = new();
    SKColor filteredTint = SKColors.White;
    SKColorFilter? tintFilter;

    /// <summary>The canvas, with the element's own matrix set.</summary>
    public SKCanvas Surface
    {
        get;
        internal set => blitter.Begin(field = value);
    } = null!;

    /// <summary>The element's size.</summary>
    public Vector2 Size { get; internal set; }

    /// <summary>How visible the element is, all groups above it counted.</summary>
    public float Alpha { get; internal set; } = 1;

    /// <summary>
    /// Pixels per unit at which to prepare a picture of the element; steady while the element grows or shrinks.
    /// </summary>
    public float Resolution { get; internal set; } = 1;

    internal SKMatrix Matrix { get; set; }

    /// <summary>A paint for this colour under the element's <see cref="Alpha"/>; valid until the next call.</summary>
    public SKPaint Fill(SKColor color)
    {
        Reset();
        paint.Color = Faded(color);
        return paint;
    }

    /// <summary>A paint for letters of this colour; valid until the next call.</summary>
    public SKPaint Ink(SKColor color)
    {
        // Plainly filled, small letters show dark spots where their strokes overlap, as they do in many fonts.
        Fill(color);
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = 0;
        return paint;
    }

    /// <summary>A paint for lines of this colour and width; valid until the next call.</summary>
    public SKPaint Stroke(SKColor color, float width)
    {
        Reset();
        paint.Color = Faded(color);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }

    /// <summary>A paint that shows images tinted by this colour; valid until the next call.</summary>
    public SKPaint Tint(SKColor color)
    {
        Reset();
        var opaque = color.WithAlpha(255);
        if (opaque != SKColors.White)
        {
            if (tintFilter is null || filteredTint != opaque)
            {
                tintFilter?.Dispose();
                tintFilter = SKColorFilter.CreateBlendMode(opaque, SKBlendMode.Modulate);
                filteredTint = opaque;
            }
            paint.ColorFilter = tintFilter;
        }
        paint.Color = Faded(SKColors.White.WithAlpha(color.Alpha));
        return paint;
    }

    /// <summary>Covers a rectangle with a colour.</summary>
    public void Rectangle(SKRect area, SKColor color)
    {
        if (!IsUpright(out var matrix) || !blitter.Fill(matrix.MapRect(area), Faded(color)))
            Surface.DrawRect(area, Fill(color));
    }

    /// <summary>Shows a part of an image in a rectangle.</summary>
    public void Image(SKImage image, SKRect from, SKRect to, SKPaint paint)
    {
        var shrinks = Matrix is { SkewX: 0, SkewY: 0 } && Math.Abs(Matrix.ScaleX) * to.Width < from.Width * 0.6f;
        Surface.DrawImage(image, from, to, shrinks ? shrinking : smooth, paint);
    }

    /// <summary>Shows a picture in a rectangle. Its border, if it has one, keeps its size while the rest stretches.</summary>
    public void Picture(Picture picture, SKRect to, SKColor tint, float borderScale = 1)
    {
        if (!picture.HasBorder)
        {
            Painting(picture.Scaled, to, tint);
            return;
        }
        var scale = borderScale / picture.PixelsPerUnit;
        Surface.Save();
        Surface.Translate(to.Left, to.Top);
        Surface.Scale(scale);
        var area = new SKRect(0, 0, to.Width / scale, to.Height / scale);
        Surface.DrawImageLattice(picture.Image, picture.Slices, area, SKFilterMode.Linear, Tint(tint));
        Surface.Restore();
    }

    /// <summary>Shows a painting in the element's rectangle.</summary>
    public void Painting(Painting painting, SKColor tint) => Painting(painting, new SKSize(Size.X, Size.Y), tint);

    /// <summary>Shows a painting of any size, its upper left corner at the origin.</summary>
    public void Painting(Painting painting, SKSize size, SKColor tint) => Painting(painting, SKRect.Create(size), tint);

    /// <summary>Shows a painting in any rectangle.</summary>
    public void Painting(Painting painting, SKRect area, SKColor tint)
    {
        if (area.Width <= 0 || area.Height <= 0 || Faded(tint).Alpha == 0)
            return;

        // What a list has scrolled out of sight is painted when it comes in. Slow paintings are better begun early.
        if (!painting.TakesTime && Surface.QuickReject(SKRect.Inflate(area, painting.Bleed, painting.Bleed)))
            return;
        var (image, scale) = PaintCache.Current.Get(painting, area.Size, Resolution);
        var to = SKRect.Create(area.Left - painting.Bleed, area.Top - painting.Bleed, image.Width / scale, image.Height / scale);
        var isUpright = IsUpright(out var matrix);

        // At its own scale the picture is copied pixel for pixel, which is sharper and faster.
        if (isUpright && Same(matrix.ScaleX, scale) && Same(matrix.ScaleY, scale))
            Copy(image, SKPointI.Round(matrix.MapPoint(to.Location)), tint, matrix);
        else if (isUpright ? !blitter.Stretch(image, matrix.MapRect(to), Faded(tint)) : !Turn())
            Image(image, new SKRect(0, 0, image.Width, image.Height), to, Tint(tint));

        bool Turn() =>
            blitter.Turn(
                image,
                SKRectI.Create(image.Width, image.Height),
                matrix.PreConcat(SKMatrix.CreateScaleTranslation(1 / scale, 1 / scale, to.Left, to.Top)),
                Faded(tint));
    }

    /// <summary>Shows many small parts of an image, each in its place and colour, at the cost of little more than one.</summary>
    public void Atlas(
        SKImage image, SKRect[] areas, SKRotationScaleMatrix[] places, SKColor[] colors, SKColor tint, SKBlendMode mode)
    {
        if (mode == SKBlendMode.SrcOver && tint.WithAlpha(255) == SKColors.White && TurnEach(image, areas, places, colors, tint))
            return;
        var paint = Tint(tint);
        paint.BlendMode = mode;
        Surface.DrawAtlas(image, areas, places, colors, SKBlendMode.Modulate, smooth, paint);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        paint.Dispose();
        blitter.Dispose();
        tintFilter?.Dispose();
    }

    static bool Same(float a, float b) => MathF.Abs(a - b) < 0.0005f * b;

    bool IsUpright(out SKMatrix matrix) => (matrix = Surface.TotalMatrix) is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 };

    void Copy(SKImage image, SKPointI corner, SKColor tint, in SKMatrix matrix)
    {
        if (blitter.Copy(image, corner.X, corner.Y, Faded(tint)))
            return;
        Surface.ResetMatrix();
        Surface.DrawImage(image, corner.X, corner.Y, SKSamplingOptions.Default, Tint(tint));
        Surface.SetMatrix(matrix);
    }

    // If the blitter takes the first part, it takes them all.
    bool TurnEach(SKImage image, SKRect[] areas, SKRotationScaleMatrix[] places, SKColor[] colors, SKColor tint)
    {
        var (matrix, alpha) = (Surface.TotalMatrix, Faded(tint).Alpha);
        var whole = SKRectI.Create(image.Width, image.Height);
        for (var i = 0; i < places.Length; i++)
        {
            if (places[i] is { SCos: 0, SSin: 0 })
                continue;
            var part = SKRectI.Intersect(SKRectI.Round(areas[i]), whole);
            var color = colors[i].WithAlpha((byte)(colors[i].Alpha * alpha / 255));
            if (!blitter.Turn(image, part, matrix.PreConcat(places[i].ToMatrix()), color))
                return false;
        }
        return true;
    }

    SKColor Faded(SKColor color) => color.WithAlpha((byte)MathF.Round(color.Alpha * Math.Clamp(Alpha, 0, 1)));

    void Reset()
    {
        paint.ColorFilter = null;
        paint.Shader = null;
        paint.Style = SKPaintStyle.Fill;
        paint.BlendMode = SKBlendMode.SrcOver;
    }
}
