/*
 * Keeps 16-bit samples as raw bytes and turns them into stereo frames at fractional positions.
 * Both ways to make a clip end in the private constructor, which records where the samples start
 * and how many frames there are. `At` then blends four neighbours fetched by `Frame`, which
 * handles positions beyond either end. `FromWav` keeps the caller's array, so changing that array
 * later changes the sound.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Kestrane.Engine.Sound;

/// <summary>A sound, ready to be played any number of times.</summary>
public sealed class SoundClip
{
    readonly byte[] data;
    readonly int start;
    readonly int channels;

    /// <summary>Takes interleaved stereo samples.</summary>
    public SoundClip(short[] stereo, int rate = Mixer.Rate)
        : this(MemoryMarshal.AsBytes(stereo.AsSpan()).ToArray(), 0, stereo.Length * sizeof(short), 2, rate)
    {
    }

    SoundClip(byte[] data, int start, int length, int channels, int rate)
    {
        (this.data, this.start, this.channels, Rate) = (data, start, channels, rate);
        // Rounds down, so an incomplete last frame is dropped: 10 bytes of stereo give 2 frames.
        Frames = length / (channels * sizeof(short));
        if (Frames == 0)
            throw new InvalidDataException("A sound needs at least one frame.");
    }

    /// <summary>How long it lasts, in seconds.</summary>
    public double Length => (double)Frames / Rate;

    internal int Rate { get; }

    internal int Frames { get; }

    /// <summary>
    /// Reads a 16-bit mono or stereo WAV file. It plays from the file's bytes without a copy, because music is large.
    /// </summary>
    /// <exception cref="InvalidDataException">The file is damaged or of another kind.</exception>
    public static SoundClip FromWav(byte[] content)
    {
        ReadOnlySpan<byte> file = content;
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
            throw new InvalidDataException("This is not a WAV file.");
        var (channels, rate) = (0, 0);
        for (var rest = file[12..]; rest.Length >= 8;)
        {
            var size = BinaryPrimitives.ReadInt32LittleEndian(rest[4..]);
            // A size that runs past the end stops the search, which ends in the exception below.
            if (size < 0 || size > rest.Length - 8)
                break;
            var part = rest.Slice(8, size);
            if (rest.StartsWith("fmt "u8) && size >= 16)
            {
                channels = BinaryPrimitives.ReadInt16LittleEndian(part[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(part[4..]);
                if (BinaryPrimitives.ReadInt16LittleEndian(part[14..]) != 16 || channels is not (1 or 2) || rate <= 0)
                    break;
            }
            else if (rest.StartsWith("data"u8) && channels > 0)
            {
                // The first term is this chunk's offset in the file, and 8 skips its id and size.
                // With a 16-byte format chunk directly before it, samples start at 36 + 8 = 44.
                return new SoundClip(content, file.Length - rest.Length + 8, size, channels, rate);
            }
            // Chunks are padded to even length, so a size of 5 advances by 14; the minimum allows
            // for a missing last pad byte.
            rest = rest[Math.Min(rest.Length, 8 + size + (size & 1))..];
        }
        throw new InvalidDataException("The WAV file is damaged or is not 16-bit mono or stereo.");
    }

    /// <summary>The sample at a fractional position, by cubic interpolation.</summary>
    internal Vector2 At(double place, bool loops)
    {
        var index = (int)place;
        var t = (float)(place - index);
        var (a, b, c, d) = (Frame(index - 1, loops), Frame(index, loops), Frame(index + 1, loops), Frame(index + 2, loops));
        // The curve passes through the stored frames: t = 0 gives b, and t = 1 would give c.
        // Halfway it is (9b + 9c - a - d) / 16.
        return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    Vector2 Frame(int index, bool loops)
    {
        // As unsigned, -1 becomes huge, so one comparison catches both ends.
        if ((uint)index >= (uint)Frames)
        {
            if (!loops)
                return default;
            // Adding the length first keeps -1 from staying negative: with 100 frames, -1 becomes
            // 99 and 101 becomes 1.
            index = (index + Frames) % Frames;
        }
        var frame = MemoryMarshal.Cast<byte, short>(data.AsSpan(start + index * channels * sizeof(short)));
        // For mono, both indexes are 0, so the sample goes to both sides.
        return new Vector2(frame[0], frame[channels - 1]) / 32768;
    }
}
