namespace Kestrane.ContentBuilder.Sounds;

/// <summary>What every sound goes through at the end, so that all fit each other and none hurts.</summary>
static class Mastering
{
    // -1.5 dB: no device's own filters push it over the edge.
    const double Peak = 0.84;

    const int LowestRate = 24_000;

    // In decibels below the sound itself.
    const double InaudibleError = -48;

    /// <summary>Takes away what is too low to be heard and only moves the loudspeaker.</summary>
    public static float[] WithoutRumble(float[] ear, int rate)
    {
        var filter = new Filter(rate);
        return Array.ConvertAll(ear, sample => (float)filter.Pass(sample, 35).High);
    }

    /// <summary>Lays what rings on behind the end over the beginning, so that the end leads back into it.</summary>
    public static float[] Looped(float[] ear, int frames)
    {
        var loop = new float[frames];
        for (var i = 0; i < ear.Length; i++)
            loop[i % frames] += ear[i];
        return loop;
    }

    /// <summary>Ends the sound where it can no longer be heard.</summary>
    public static void TrimEnd(SoundBuffer sound)
    {
        var audible = 0.001f * Math.Max(Highest(sound.Left), Highest(sound.Right));
        var end = 1 + Math.Max(LastAbove(sound.Left, audible), LastAbove(sound.Right, audible));
        var fade = Math.Min(end, sound.Rate / 50);
        sound.Change(ear =>
        {
            var kept = ear[..end];
            for (var i = 1; i <= fade; i++)
                kept[^i] *= (float)(i - 1) / fade;
            return kept;
        });
    }

    /// <summary>Brings the sound to a loudness, as long as its peaks allow it.</summary>
    public static void Level(SoundBuffer sound, double loudness)
    {
        var factor = (float)Math.Min(
            Decibels.ToFactor(loudness - Loudness(sound)),
            Peak / Math.Max(Highest(sound.Left), Highest(sound.Right)));
        sound.Change(ear => Array.ConvertAll(ear, sample => sample * factor));
    }

    /// <summary>Halves the rate of a sound without highs, which then takes half the memory and sounds the same.</summary>
    public static SoundBuffer Thinned(SoundBuffer sound)
    {
        if (sound.Rate / 2 < LowestRate || !IsSmooth(sound.Left) || !IsSmooth(sound.Right))
            return sound;
        var thin = new SoundBuffer(sound.Rate / 2, sound.Frames / 2);
        for (var i = 0; i < thin.Frames; i++)
            (thin.Left[i], thin.Right[i]) = (sound.Left[2 * i], sound.Right[2 * i]);
        return thin;
    }

    // Whether the curve that the game draws through every second sample meets those between them.
    static bool IsSmooth(float[] ear)
    {
        var (signal, error) = (0.0, 0.0);
        for (var i = 3; i < ear.Length - 3; i += 2)
        {
            var guess = (9 * (ear[i - 1] + ear[i + 1]) - ear[i - 3] - ear[i + 3]) / 16;
            signal += ear[i] * ear[i];
            error += (ear[i] - guess) * (ear[i] - guess);
        }
        return 10 * Math.Log10(error / signal) < InaudibleError;
    }

    /// <summary>
    /// The loudness in decibels of the loudest tenth of a second, weighted as ears do: much less of what is low, a little
    /// more of what is high.
    /// </summary>
    static double Loudness(SoundBuffer sound)
    {
        var window = sound.Rate / 10;
        var power = new double[sound.Frames / window + 1];
        foreach (var ear in new[] { sound.Left, sound.Right })
        {
            var (low, high) = (new Filter(sound.Rate), new Filter(sound.Rate));
            for (var i = 0; i < ear.Length; i++)
            {
                var heard = low.Pass(ear[i], 60).High;
                heard += 0.58 * high.Pass(heard, 1700).High;
                power[i / window] += heard * heard / window;
            }
        }
        return 10 * Math.Log10(power.Max());
    }

    static float Highest(float[] ear) => ear.Max(Math.Abs);

    static int LastAbove(float[] ear, float level) => Array.FindLastIndex(ear, sample => Math.Abs(sample) > level);
}
