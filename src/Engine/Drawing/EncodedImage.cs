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

    public EncodedImage(ReadOnlySpan<byte> content, string name)
    {
        Name = name;
        file = SKData.CreateCopy(content);
        using var codec = SKCodec.Create(file) ?? throw new InvalidDataException("It is no picture.");
        Size = codec.Info.Size;
    }

    public string Name { get; }

    public SKSizeI Size { get; }

    public long Bytes => 4L * Size.Width * Size.Height;

    public bool IsDecoded => image is not null;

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

    public void Release()
    {
        lock (gate)
        {
            Forget();
            decoded.Remove(this);
        }
    }

    SKImage Decode()
    {
        lock (gate)
        {
            if (image is { } known)
                return known;
            var fresh = Read();
            image = fresh;
            decoded.Add(this);
            return fresh;
        }
    }

    SKImage Read()
    {
        using var codec = SKCodec.Create(file);
        using var bitmap = new SKBitmap(Size.Width, Size.Height, codec.Info.IsOpaque);
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) == SKCodecResult.Success)
        {
            // Spares the image a copy of its own.
            bitmap.SetImmutable();
            return SKImage.FromBitmap(bitmap);
        }
        Log.Error($"[Resources] The picture '{Name}' is damaged.");
        return Placeholder.Paint(Size);
    }
}
