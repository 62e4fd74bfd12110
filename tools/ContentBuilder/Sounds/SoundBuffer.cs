/*
 * Holds the samples of both ears while instruments and Room add to them in place and Mastering
 * replaces them through Change, until ToWav writes them out.
 */
namespace Kestrane.ContentBuilder.Sounds;

/// <summary>A sound in the making, for both ears.</summary>
sealed class SoundBuffer(int rate, int frames)
{
    public int Rate => rate;

    public int Frames => Left.Length;

    public float[] Left { get; private set; } = new float[frames];

    public float[] Right { get; private set; } = new float[frames];

    /// <summary>Treats one ear after the other.</summary>
    public void Change(Func<float[], float[]> change)
    {
        // The new array may have another length, but it must be the same for both ears, since
        // Frames looks at the left one only.
        Left = change(Left);
        Right = change(Right);
    }

    /// <summary>The sound as a WAV file of 16-bit samples.</summary>
    public byte[] ToWav()
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        // A frame takes 4 bytes, 2 for each ear.
        var size = Frames * 4;
        writer.Write("RIFF"u8);
        // Counts what follows this field: 36 more bytes of header, then the samples.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(rate);
        writer.Write(rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        for (var i = 0; i < Frames; i++)
        {
            // Needs samples from -1 to 1; Mastering.Level keeps peaks to about 0.84, which gives
            // 27524.
            writer.Write((short)MathF.Round(Left[i] * 32767));
            writer.Write((short)MathF.Round(Right[i] * 32767));
        }
        return file.ToArray();
    }
}
