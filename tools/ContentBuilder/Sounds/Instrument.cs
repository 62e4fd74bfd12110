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
        foreach (var (index, partial) in partials.Index())
        {
            // Neighbours stand a little apart, which makes beating pairs wide.
            var side = note.Side + (index % 2 == 0 ? -0.15 : 0.15);
            if (note.Pitches[0] * partial.Ratio < output.Rate * 0.45)
                Play(partial, note, side, output, random);
        }
    }

    static double Rise(double share) => share >= 1 ? 1 : share <= 0 ? 0 : (1 - Math.Cos(Math.PI * share)) / 2;

    // High notes are shorter, as those of a real bar or string.
    static double DecayOf(Partial partial, Note note) => partial.Decay * Math.Sqrt(Note.MiddlePitch / note.Pitches[0]);

    double LengthOf(Partial partial, Note note) => Math.Min(1.3 * DecayOf(partial, note), note.Length + release);

    void Play(Partial partial, Note note, double side, SoundBuffer output, Random random)
    {
        var wave = new Wave(output.Rate, partial.Width, random);
        var level = partial.Level * note.Level;
        var fade = Math.Pow(0.001, 1 / (DecayOf(partial, note) * output.Rate));
        var (leftShare, rightShare) = Math.SinCos((1 - side) * Math.PI / 4);
        var (grain, nextGrain) = (1.0, 1.0);
        var start = (int)(note.Time * output.Rate);
        var frames = (int)(LengthOf(partial, note) * output.Rate);
        for (var i = 0; i < frames; i++, level *= fade)
        {
            var time = (double)i / output.Rate;
            var ends = note.Length + release - time;
            var value = level * wave.Next(note.PitchAt(time) * partial.Ratio) * Rise(time / attack) * Rise(ends / release);
            if (crackle > 0)
            {
                if (random.NextDouble() < crackle / output.Rate)
                    nextGrain = Math.Pow(random.NextDouble(), 3);
                value *= grain += (nextGrain - grain) * 0.03;
            }
            output.Left[start + i] += (float)(value * leftShare);
            output.Right[start + i] += (float)(value * rightShare);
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
}
