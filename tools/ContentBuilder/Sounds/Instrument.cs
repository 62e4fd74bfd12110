using System.Numerics;

namespace Kestrane.ContentBuilder.Sounds;

/// <summary>A part of an instrument's sound, which dies away by itself.</summary>
/// <param name="Ratio">Its pitch for each hertz of the note's.</param>
/// <param name="Level">Its loudness, 1 being full.</param>
/// <param name="Decay">Seconds until it has faded by 60 dB, for a note near the middle of the keyboard.</param>
/// <param name="Width">For noise, how far it spreads around its pitch; 0 for a pure tone.</param>
sealed record Partial(double Ratio, double Level, double Decay, double Width);

/// <summary>An instrument: partials, and how they begin and end together.</summary>
sealed class Instrument
{
    const double MiddlePitch = 523.25;

    readonly List<Partial> partials = [];
    double attack = 0.002;
    double release = 0.05;
    double crackle;

    /// <summary>Reads the instruments of a file.</summary>
    public static Dictionary<string, Instrument> Read(string path)
    {
        var instruments = new Dictionary<string, Instrument>();
        foreach (var line in SoundLine.Read(path))
        {
            if (!instruments.TryGetValue(line.Section, out var instrument))
                instruments.Add(line.Section, instrument = new());
            instrument.Take(line);
        }
        return instruments;
    }

    /// <summary>When nothing is left of a note, in seconds.</summary>
    public double EndOf(Note note) => note.Time + partials.Max(partial => LengthOf(partial, note));

    /// <summary>Adds a note to a sound that is being made.</summary>
    public void Play(Note note, SoundBuffer output, Random random)
    {
        for (var i = 0; i < partials.Count; i++)
        {
            // Neighbours stand a little apart, which makes beating pairs wide.
            var side = note.Side + (i % 2 == 0 ? -0.15 : 0.15);
            Play(partials[i], note, side, output, random);
        }
    }

    void Take(SoundLine line)
    {
        switch (line.Words)
        {
            case ["tone", _, _, _]:
                partials.Add(new(line.Number(1), Decibels.ToFactor(line.Number(2)), line.Number(3), 0));
                break;
            case ["noise", _, _, _, _]:
                partials.Add(new(line.Number(1), Decibels.ToFactor(line.Number(2)), line.Number(3), line.Number(4)));
                break;
            case ["attack", _]:
                attack = line.Number(1);
                break;
            case ["release", _]:
                release = line.Number(1);
                break;
            case ["crackle", _]:
                crackle = line.Number(1);
                break;
            default:
                throw line.Error("An instrument has lines such as 'tone PITCH DB SECONDS', 'noise PITCH DB SECONDS WIDTH', "
                    + "'attack SECONDS', 'release SECONDS' and 'crackle TIMES-A-SECOND'.");
        }
    }

    void Play(Partial partial, Note note, double side, SoundBuffer output, Random random)
    {
        var rate = output.Rate;
        if (note.PitchAt(0) * partial.Ratio > rate * 0.45)
            return;

        var fade = Math.Pow(0.001, 1 / (DecayOf(partial, note) * rate));
        var level = partial.Level * note.Level;
        var (leftShare, rightShare) = Math.SinCos((1 - side) * Math.PI / 4);
        var (coarse, fine) = (new Filter(rate), new Filter(rate));
        var (wheel, turn) = (Complex.One, Complex.One);
        var (pitch, grain, grainNow) = (0.0, 1.0, 1.0);
        var start = (int)(note.Time * rate);
        var frames = (int)(LengthOf(partial, note) * rate);
        for (var i = 0; i < frames; i++, level *= fade)
        {
            var time = (double)i / rate;
            if (i == 0 || note.Pitches.Length > 1)
            {
                pitch = note.PitchAt(time) * partial.Ratio;
                turn = Complex.FromPolarCoordinates(1, Math.Tau * pitch / rate);
            }
            wheel *= turn;
            var wave = partial.Width > 0
                ? fine.Pass(coarse.Pass(2 * random.NextDouble() - 1, pitch, partial.Width).Band, pitch, partial.Width).Band
                : wheel.Imaginary;
            if (crackle > 0)
            {
                if (random.NextDouble() < crackle / rate)
                    grain = Math.Pow(random.NextDouble(), 3);
                wave *= grainNow += (grain - grainNow) * 0.03;
            }
            wave *= level * Rise(time / attack) * Rise((note.Length + release - time) / release);
            output.Left[start + i] += (float)(wave * leftShare);
            output.Right[start + i] += (float)(wave * rightShare);
        }
    }

    double LengthOf(Partial partial, Note note) => Math.Min(1.3 * DecayOf(partial, note), note.Length + release);

    // High notes are shorter, as those of a real bar or string.
    static double DecayOf(Partial partial, Note note) => partial.Decay * Math.Sqrt(MiddlePitch / note.PitchAt(0));

    static double Rise(double share) => share >= 1 ? 1 : share <= 0 ? 0 : (1 - Math.Cos(Math.PI * share)) / 2;
}
