using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>
/// Puts images and plain colours straight into the memory of a surface. They are most of every frame, and the drawing
/// library, which is built for the oldest processors, takes several times as long for them. Each method answers false where
/// it cannot help: on a graphics card, below a round mask, or on a processor without AVX2.
/// </summary>
sealed unsafe class Blitter : IDisposable
{
    const int Lanes = PixelRows.Lanes;

    // Beyond it pixels would be skipped, and those for one vector would no longer lie within two.
    const float WidestStep = 1.7f;

    readonly SKPixmap target = new();
    readonly SKPixmap source = new();
    SKCanvas? canvas;
    uint[] between = [];
    uint[] row = [];
    int[] columns = [];
    uint[] weights = [];

    /// <summary>Called before a frame is drawn on a canvas.</summary>
    public void Begin(SKCanvas surface) =>
        canvas = Avx2.IsSupported && surface.Surface?.PeekPixels(target) == true && IsPlain(target) ? surface : null;

    /// <summary>Shows an image pixel for pixel.</summary>
    public bool Copy(SKImage image, int left, int top, SKColor tint)
    {
        if (!Clip(SKRectI.Create(left, top, image.Width, image.Height), out var area) || !Read(image))
            return false;
        var (to, from, factors) = (new Rows(target), new Rows(source), PixelRows.Premultiply(tint));
        for (var y = area.Top; y < area.Bottom; y++)
            PixelRows.Blend(to[y] + area.Left, from[y - top] + area.Left - left, area.Width, factors);
        return true;
    }

    /// <summary>Covers a rectangle whose edges lie between pixels or out of sight.</summary>
    public bool Fill(SKRect place, SKColor color)
    {
        if (!Clip(SKRectI.Ceiling(place, outwards: true), out var area) || !SKRect.Inflate(place, 0.01f, 0.01f).Contains(area))
            return false;
        Room(ref row, area.Width).Fill(PixelRows.Premultiply(color));
        var to = new Rows(target);
        fixed (uint* colors = row)
        {
            for (var y = area.Top; y < area.Bottom; y++)
                PixelRows.Blend(to[y] + area.Left, colors, area.Width, PixelRows.White);
        }
        return true;
    }

    /// <summary>
    /// Shows an image smoothly in another size. The edges of an opaque one stay hard, so that nothing shines through.
    /// </summary>
    public bool Stretch(SKImage image, SKRect place, SKColor tint)
    {
        var (stepX, stepY) = (image.Width / place.Width, image.Height / place.Height);
        var isHard = image.AlphaType == SKAlphaType.Opaque;
        var covered = isHard ? SKRectI.Round(place) : SKRectI.Ceiling(place, outwards: true);
        if (stepX > WidestStep || stepY > WidestStep || !Clip(covered, out var area) || !Read(image))
            return false;
        if (area.Width == 0)
            return true;

        // One more pixel on either side, for the edges to blend with.
        var (width, height) = (image.Width, image.Height);
        Room(ref between, width + 2 + 3 * Lanes);
        Room(ref row, area.Width + Lanes);
        MapColumns((area.Left + 0.5f - place.Left) * stepX + 0.5f, stepX, area.Width, width);
        var (to, from, factors) = (new Rows(target), new Rows(source), PixelRows.Premultiply(tint));
        fixed (uint* mixed = between, stretched = row, shares = weights)
        fixed (int* lefts = columns)
        {
            for (var y = area.Top; y < area.Bottom; y++)
            {
                var at = (y + 0.5f - place.Top) * stepY - 0.5f;
                var upper = (int)MathF.Floor(at);
                var share = (uint)((at - upper) * 256);
                PixelRows.Mix(mixed + 1, Row(upper), Weight(upper, 256 - share), Row(upper + 1), Weight(upper + 1, share), width);
                (mixed[0], mixed[width + 1]) = isHard ? (mixed[1], mixed[width]) : (0, 0);
                PixelRows.Stretch(stretched, mixed, lefts, shares, area.Width);
                PixelRows.Blend(to[y] + area.Left, stretched, area.Width, factors);
            }
        }
        return true;

        uint* Row(int y) => from[Math.Clamp(y, 0, height - 1)];

        uint Weight(int y, uint weight) => isHard || (uint)y < height ? weight : 0;
    }

    /// <summary>Shows a part of an image turned or mirrored; the matrix leads from that part's pixels to the surface's.</summary>
    public bool Turn(SKImage image, SKRectI part, in SKMatrix matrix, SKColor tint)
    {
        var covered = SKRectI.Ceiling(matrix.MapRect(SKRect.Create(part.Size)), outwards: true);
        if (!Clip(covered, out var area) || !Read(image))
            return false;
        if (!matrix.TryInvert(out var back))
            return true;
        Room(ref row, area.Width + Lanes);
        var (to, from, factors) = (new Rows(target), new Rows(source), PixelRows.Premultiply(tint));
        var step = new Vector2(back.ScaleX, back.SkewY);
        var corner = (Vector2)back.MapPoint(area.Left + 0.5f, area.Top + 0.5f) - new Vector2(0.5f);
        fixed (uint* turned = row)
        {
            for (var y = area.Top; y < area.Bottom; y++)
            {
                var start = corner + (y - area.Top) * new Vector2(back.SkewX, back.ScaleY);
                var (first, end) = Within(start.Y, step.Y, part.Height, Within(start.X, step.X, part.Width, (0, area.Width)));
                if (first >= end)
                    continue;
                var origin = from[part.Top] + part.Left;
                PixelRows.Follow(turned, origin, from.Pitch, part.Size, start + first * step, step, end - first);
                PixelRows.Blend(to[y] + area.Left + first, turned, end - first, factors);
            }
        }
        return true;
    }

    public void Dispose()
    {
        target.Dispose();
        source.Dispose();
    }

    static bool IsPlain(SKPixmap pixels) => pixels is { ColorType: SKColorType.Bgra8888, AlphaType: not SKAlphaType.Unpremul };

    // Narrows a range of steps to those at which a coordinate touches the image.
    static (int First, int End) Within(float start, float step, int length, (int First, int End) range)
    {
        if (MathF.Abs(step) < 1e-6f)
            return start > -1 && start < length ? range : default;
        var (a, b) = ((-1 - start) / step, (length - start) / step);
        return ((int)Math.Max(range.First, Math.Min(a, b)), (int)Math.Min(range.End, Math.Max(a, b) + 1));
    }

    static Span<T> Room<T>(ref T[] buffer, int length)
    {
        if (buffer.Length < length)
            buffer = new T[2 * length];
        return buffer.AsSpan(0, length);
    }

    bool Read(SKImage image) => image.PeekPixels(source) && IsPlain(source);

    bool Clip(SKRectI whole, out SKRectI area)
    {
        area = canvas is null ? default : SKRectI.Intersect(whole, canvas.DeviceClipBounds);
        return canvas is { IsClipRect: true };
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void MapColumns(float first, float step, int count, int width)
    {
        var lefts = Room(ref columns, count + Lanes);
        var shares = Room(ref weights, count + Lanes);
        for (var i = 0; i < lefts.Length; i++)
        {
            var at = (int)(Math.Clamp(first + i * step, 0, width + 0.997f) * 256);
            (lefts[i], shares[i]) = (at >> 8, (uint)(at & 255) * 0x10001);
        }
    }

    readonly struct Rows(SKPixmap pixels)
    {
        readonly nint start = pixels.GetPixels();
        readonly nint bytes = pixels.RowBytes;

        public int Pitch => (int)bytes / sizeof(uint);

        public uint* this[int y] => (uint*)(start + y * bytes);
    }
}
