using System.Globalization;

namespace Kestrane.ContentBuilder.Sounds;

/// <summary>A note of a sound.</summary>
/// <param name="Time">When it begins, in seconds.</param>
/// <param name="Pitches">The pitches in hertz that it glides through while it lasts; mostly one.</param>
/// <param name="Level">Its loudness, 1 being full.</param>
/// <param name="Length">How long it is held, in seconds; endless where it dies away by itself.</param>
sealed record Note(double Time, double[] Pitches, double Level, double Length)
{
    /// <summary>C5, for which instruments are described.</summary>
    public const double MiddlePitch = 523.25;

    /// <summary>Where it stands between left (-1) and right (1): low notes left, as on a keyboard.</summary>
    public double Side => Math.Clamp(Math.Log2(Pitches[0] / MiddlePitch) * 0.2, -0.5, 0.5);

    /// <summary>Reads "C4", "Bb3", "440" or a glide such as "300>900".</summary>
    public static double[]? ReadPitches(string text)
    {
        var pitches = text.Split('>').Select(ReadPitch).ToArray();
        return pitches.Contains(0) ? null : pitches;
    }

    public double PitchAt(double time)
    {
        if (Pitches.Length == 1)
            return Pitches[0];
        var place = Math.Clamp(time / Length, 0, 1) * (Pitches.Length - 1);
        var index = Math.Min((int)place, Pitches.Length - 2);
        return Pitches[index] * Math.Pow(Pitches[index + 1] / Pitches[index], place - index);
    }

    static double ReadPitch(string text)
    {
        if (double.TryParse(text, CultureInfo.InvariantCulture, out var pitch))
            return pitch;
        var tone = text.Length is 2 or 3 ? "C D EF G A B".IndexOf(text[0]) : -1;
        if (tone < 0 || !char.IsDigit(text[^1]) || (text.Length == 3 && text[1] != 'b'))
            return 0;
        var key = 12 * (text[^1] - '4') + tone - 9 - (text.Length - 2);
        return 440 * Math.Pow(2, key / 12.0);
    }
}
