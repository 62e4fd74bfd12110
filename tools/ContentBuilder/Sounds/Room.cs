using System.Numerics;
using System.Runtime.InteropServices;

namespace Kestrane.ContentBuilder.Sounds;

/// <summary>
/// The echo of a room: thousands of faint copies, scattered at random and differently for each ear, that grow fainter and
/// duller.
/// </summary>
static class Room
{
    const int EchoesASecond = 1000;
    const int Stages = 6;

    // What is worked on at a time stays in the processor's cache.
    const int Stretch = 4096;

    /// <summary>Adds the echo to a sound.</summary>
    /// <param name="sound">The sound, with enough silence at its end.</param>
    /// <param name="level">The echo's loudness, 1 being that of the sound itself.</param>
    /// <param name="seconds">How long it takes to fade by 60 dB.</param>
    public static void Fill(SoundBuffer sound, double level, double seconds)
    {
        var source = sound.Left.Zip(sound.Right, (left, right) => (left + right) / 2).ToArray();
        var random = new Random(1);
        var share = level / Math.Sqrt(EchoesASecond * seconds / 13.8);
        for (var stage = 0; stage < Stages; stage++)
        {
            Dull(source, 9000 * Math.Pow(0.7, stage), sound.Rate);
            Add(source, sound.Left, Echoes(stage));
            Add(source, sound.Right, Echoes(stage));
        }

        (int Delay, float Factor)[] Echoes(int stage)
        {
            var echoes = new (int, float)[(int)(EchoesASecond * seconds / Stages)];
            foreach (ref var echo in echoes.AsSpan())
            {
                var time = seconds * (stage + random.NextDouble()) / Stages;
                var factor = share * Math.Pow(0.001, time / seconds) * (random.Next(2) * 2 - 1);
                echo = ((int)((0.008 + time) * sound.Rate), (float)factor);
            }
            return echoes;
        }
    }

    static void Dull(float[] sound, double above, int rate)
    {
        var share = (float)(1 - Math.Exp(-Math.Tau * above / rate));
        var value = 0f;
        foreach (ref var sample in sound.AsSpan())
            sample = value += (sample - value) * share;
    }

    static void Add(float[] source, float[] output, (int Delay, float Factor)[] echoes)
    {
        for (var start = 0; start < output.Length; start += Stretch)
        {
            var end = Math.Min(start + Stretch, output.Length);
            foreach (var (delay, factor) in echoes)
            {
                var first = Math.Max(start, delay);
                if (first < end)
                    Add(source.AsSpan(first - delay, end - first), output.AsSpan(first, end - first), factor);
            }
        }
    }

    static void Add(Span<float> from, Span<float> to, float factor)
    {
        var manyFrom = MemoryMarshal.Cast<float, Vector<float>>(from);
        var manyTo = MemoryMarshal.Cast<float, Vector<float>>(to);
        for (var i = 0; i < manyTo.Length; i++)
            manyTo[i] += manyFrom[i] * factor;
        for (var i = manyTo.Length * Vector<float>.Count; i < to.Length; i++)
            to[i] += from[i] * factor;
    }
}
