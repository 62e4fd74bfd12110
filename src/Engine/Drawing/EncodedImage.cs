using Kestrane.Engine.Core;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>
/// The content of a picture file, decoded when it is first shown. Any thread may decode it ahead. While too many images are
/// decoded, those that are out of sight are let go.
/// </summary>
sealed class EncodedImage
{
    readonly DecodedImages decoded = DecodedImages.Current;
    readonly Lock gate = new();
    readonly SKData file;
    SKImage? image;

    public EncodedImage(ReadOnlySpan<byte> content)
    {
        file = SKData.CreateCopy(content);
        using var codec = SKCodec.Create(file) ?? throw new InvalidDataException("It is no picture.");
        Size = codec.Info.Size;
    }

    public SKSizeI Size { get; }

    public long Bytes => 4L * Size.Width * Size.Height;

    /// <summary>The count of drawn frames when it was last asked for.</summary>
    public int LastUse { get; private set; }

    public SKImage Image
    {
        get
        {
            LastUse = decoded.Draws;
            return image ?? Decode();
        }
    }

    // Whoever still holds the image keeps it, so it is the collector that frees it.
    public void Forget() => image = null;

    SKImage Decode()
    {
        lock (gate)
        {
            if (image is { } known)
                return known;
            using var codec = SKCodec.Create(file);
            var bitmap = new SKBitmap(codec.Info.WithColorType(SKImageInfo.PlatformColorType));
            if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) == SKCodecResult.Success)
            {
                bitmap.SetImmutable();
                image = SKImage.FromBitmap(bitmap);
            }
            else
            {
                Log.Error("[Resources] A picture is damaged.");
                image = Placeholder.Paint(Size);
            }
            decoded.Add(this);
            return image;
        }
    }
}

/// <summary>Keeps the memory that decoded pictures take within bounds.</summary>
sealed class DecodedImages
{
    const long Budget = 64 << 20;

    static readonly PerGame<DecodedImages> images = new(() => new());

    readonly List<EncodedImage> all = [];
    long bytes;

    public static DecodedImages Current => images.Value;

    public int Draws { get; private set; }

    public void Add(EncodedImage image)
    {
        lock (all)
        {
            all.Add(image);
            bytes += image.Bytes;
        }
    }

    /// <summary>Called once for every drawn frame.</summary>
    public void Sweep()
    {
        Draws++;
        if (Draws % 60 != 0 || bytes <= Budget)
            return;
        lock (all)
            all.RemoveAll(LetGo);
    }

    bool LetGo(EncodedImage image)
    {
        if (Draws - image.LastUse < 60)
            return false;
        bytes -= image.Bytes;
        image.Forget();
        return true;
    }
}
