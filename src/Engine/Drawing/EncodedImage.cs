using Kestrane.Engine.Core;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>
/// The content of a picture file, decoded when it is first shown. Any thread may decode it ahead. <see cref="DecodedImages"/>
/// decides when its pixels go.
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

    /// <summary>How long ago it was last asked for, or seen on an element.</summary>
    public int IdleSeconds { get; set; }

    public SKImage Image
    {
        get
        {
            NoteUse();
            return image ?? Decode();
        }
    }

    public void NoteUse() => IdleSeconds = 0;

    public void Release()
    {
        lock (gate)
        {
            if (image is not null)
                decoded.Remove(this, image);
            image = null;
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
