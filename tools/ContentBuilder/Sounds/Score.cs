/*
 * Turns the lines of a sound recipe into samples. Read groups a file's lines by heading and has
 * Take apply them in turn to a new Score: settings change its fields, note lines go through
 * ReadNotes into its list. Play then adds the notes to one SoundBuffer, lays the room over it and
 * masters it. Notes and loops are written in beats but kept in seconds, so a tempo counts only for
 * lines after it.
 */
namespace Kestrane.ContentBuilder.Sounds;

/// <summary>What a sound is made of, as its recipe says.</summary>
sealed class Score(string name, IReadOnlyDictionary<string, Instrument> instruments)
{
    readonly List<(Instrument Instrument, Note Note)> notes = [];
    int rate = 48_000;
    double loudness = -24;
    double beat = 1;
    double loop;
    (double Level, double Seconds) room = (0, 0.1);
    (double Seconds, double Decibels) looseness;

    public string Name => name;

    /// <summary>Reads the sounds of a file; settings above the first one count for all.</summary>
    public static IEnumerable<Score> Read(string path, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var sections = SoundLine.Read(path).ToLookup(line => line.Section);
        foreach (var sound in sections.Where(section => section.Key.Length > 0))
        {
            var score = new Score(sound.Key, instruments);
            // Shared lines come first, so that a sound's own settings win over them; a shared note
            // is heard in each sound.
            foreach (var line in sections[""].Concat(sound))
                score.Take(line);
            if (score.notes.Count == 0)
                throw sound.First().Error($"'{sound.Key}' has no notes.");
            yield return score;
        }
    }

    /// <summary>Makes the sound, ready for the player's ears.</summary>
    public SoundBuffer Play()
    {
        var end = notes.Max(each => each.Instrument.EndOf(each.Note)) + room.Seconds;
        var sound = new SoundBuffer(rate, (int)(end * rate));
        // The seed depends on the recipe alone, so the same recipe gives the same sound again, as
        // Studio needs to remember results by their recipe.
        var random = new Random(notes.Count);
        foreach (var (instrument, note) in notes)
            instrument.Play(Loosen(note, random), sound, random);
        if (room.Level > 0)
            Room.Fill(sound, room.Level, room.Seconds);
        // The order counts: Looped needs the tail that rings on past the loop, so that is not
        // trimmed, and Level comes last because folding the tail in changes the peaks it measures.
        sound.Change(ear => Mastering.WithoutRumble(ear, rate));
        if (loop > 0)
            sound.Change(ear => Mastering.Looped(ear, (int)Math.Round(loop * rate)));
        else
            Mastering.TrimEnd(sound);
        Mastering.Level(sound, loudness);
        return sound;
    }

    // No hand plays every note on time and equally loud.
    Note Loosen(Note note, Random random) =>
        note with
        {
            Time = note.Time + random.NextDouble() * looseness.Seconds,
            Level = note.Level * Decibels.ToFactor(-random.NextDouble() * looseness.Decibels),
        };

    void Take(SoundLine line)
    {
        switch (line.Words)
        {
            case ["rate", _]:
                rate = (int)line.Number(1);
                break;
            case ["loudness", _]:
                loudness = line.Number(1);
                break;
            case ["tempo", _]:
                // At tempo 120 a beat lasts 0.5 seconds, and 'loop 8' below it makes 4 seconds.
                beat = 60 / line.Number(1);
                break;
            case ["loop", _]:
                loop = beat * line.Number(1);
                break;
            case ["room", _, _]:
                room = (Decibels.ToFactor(line.Number(1)), line.Number(2));
                break;
            case ["loose", _, _]:
                looseness = (line.Number(1), line.Number(2));
                break;
            case [_, var name, _, ..] when instruments.TryGetValue(name, out var instrument):
                notes.AddRange(ReadNotes(line).Select(note => (instrument, note)));
                break;
            default:
                throw line.Error("A sound has lines such as '0.5 marimba C4 E4 every 0.1 at -6 for 0.3' with a known instrument, "
                    + "and the settings rate, loudness, tempo, loop, room and loose.");
        }
    }

    IEnumerable<Note> ReadNotes(SoundLine line)
    {
        // Unless the line says otherwise, its notes begin together, at 0 dB, which is factor 1,
        // and last until their partials have died away.
        var (time, step, level, length) = (line.Number(0), 0.0, 0.0, double.PositiveInfinity);
        var pitches = new List<string>();
        for (var i = 2; i < line.Words.Length; i++)
        {
            switch (line.Words[i])
            {
                // Without a number behind it, such a word falls through to the pitches and is
                // refused there.
                case "every" when i + 1 < line.Words.Length:
                    step = line.Number(++i);
                    break;
                case "at" when i + 1 < line.Words.Length:
                    level = line.Number(++i);
                    break;
                case "for" when i + 1 < line.Words.Length:
                    length = line.Number(++i);
                    break;
                default:
                    pitches.Add(line.Words[i]);
                    break;
            }
        }
        foreach (var (index, text) in pitches.Index())
        {
            // A rest still uses up its index: at tempo 120, '1 marimba C4 . E4 every 0.5' puts C4
            // at 0.5 seconds and E4 at (1 + 2 * 0.5) * 0.5 = 1.
            if (text == ".")
                continue;
            var pitch = Note.ReadPitches(text) ?? throw line.Error($"'{text}' is no pitch.");
            yield return new Note((time + index * step) * beat, pitch, Decibels.ToFactor(level), length * beat);
        }
    }
}
