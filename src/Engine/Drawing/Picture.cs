using System.Numerics;
using Kestrane.Engine.Core;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>A rectangle of an image, with what is needed to lay it out. Several pictures can share one image.</summary>
public sealed class Picture : IDisposable
{
    readonly EncodedImage? encoded;
    readonly SKImage? image;
    SKLattice? slices;
    PicturePainting? scaled;

    /// <summary>Shows an image, or the given area of it.</summary>
    public Picture(SKImage image, SKRectI? area = null, string name = "")
    {
        this.image = image;
        Area = area ?? new SKRectI(0, 0, image.Width, image.Height);
        Name = name;
    }

    /// <summary>Makes a picture of pixels: four bytes each for red, green, blue and opacity, row by row from the top.</summary>
    public Picture(int width, int height, ReadOnlySpan<byte> pixels, string name = "")
        : this(ImageOf(width, height, pixels), name: name)
    {
    }

    /// <summary>Shows a part of another picture, counted from its upper left corner.</summary>
    public Picture(Picture whole, SKRectI part, string name = "")
    {
        (encoded, image, PixelsPerUnit) = (whole.encoded, whole.image, whole.PixelsPerUnit);
        part.Offset(whole.Area.Location);
        Area = part;
        Name = name;
    }

    internal Picture(EncodedImage encoded)
    {
        this.encoded = encoded;
        Area = SKRectI.Create(encoded.Size);
        Name = encoded.Name;
    }

    /// <summary>The image that holds the pixels. Ask for it whenever you draw: what no element holds is soon freed.</summary>
    public SKImage Image => image ?? encoded!.Image;

    /// <summary>The part of the image that is shown.</summary>
    public SKRectI Area { get; }

    /// <summary>What it is called.</summary>
    public string Name { get; }

    /// <summary>How many pixels make a unit of the layout.</summary>
    public float PixelsPerUnit { get; init; } = 1;

    /// <summary>Widths of the borders that keep their size when the picture is stretched: left, top, right, bottom.</summary>
    public SKRectI Border { get; init; }

    internal EncodedImage? Encoded => encoded;

    internal bool HasBorder => Border != SKRectI.Empty;

    internal SKLattice Slices =>
        slices ??= new SKLattice
        {
            XDivs = [Area.Left + Border.Left, Area.Right - Border.Right],
            YDivs = [Area.Top + Border.Top, Area.Bottom - Border.Bottom],
            Bounds = Area,
        };

    /// <summary>
    /// The picture in the size in which it is shown; scaling it anew in every frame would take most of the frame's time.
    /// </summary>
    internal Painting Scaled => scaled ??= new PicturePainting(this) { Stretches = true };

    /// <summary>The size in units of the layout.</summary>
    public Vector2 Size => new Vector2(Area.Width, Area.Height) / PixelsPerUnit;

    /// <summary>The pixels, in the form that a picture can be made of.</summary>
    public byte[] ReadPixels()
    {
        using var bitmap = new SKBitmap(PlainPixels(Area.Size));
        Image.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, Area.Left, Area.Top);
        return bitmap.Bytes;
    }

    /// <summary>Decodes a large picture ahead, so that its first showing costs nothing.</summary>
    public Task Prepare()
    {
        encoded?.NoteUse();
        return encoded is { IsDecoded: false } && GameInstance.Current.Host.DecodesAhead
            ? Task.Run(() => Image)
            : Task.CompletedTask;
    }

    /// <summary>Frees the decoded pixels of a picture from a bundle; it is decoded again when it is next shown.</summary>
    public void Release() => encoded?.Release();

    /// <summary>Releases the image, also for the other pictures that share it.</summary>
    public void Dispose() => image?.Dispose();

    static SKImage ImageOf(int width, int height, ReadOnlySpan<byte> pixels)
    {
        using var given = SKImage.FromPixelCopy(PlainPixels(new(width, height)), pixels)
            ?? throw new ArgumentException($"{pixels.Length} bytes are no picture of {width} x {height} pixels.", nameof(pixels));
        using var bitmap = new SKBitmap(width, height);
        given.ReadPixels(bitmap.Info, bitmap.GetPixels());
        return SKImage.FromBitmap(bitmap);
    }

    static SKImageInfo PlainPixels(SKSizeI size) => new(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
}
