using Kestrane.Words;

namespace Kestrane.LevelMaker;

/// <summary>
/// What a level should be like: its letters, its answers, how often a word must be heard to be one, and the shortest.
/// </summary>
public readonly record struct Goal(int Letters, int Answers, int Heard, int Shortest = Lexicon.Shortest);

/// <summary>How levels grow harder. Levels come in sets; each set climbs, and the next one begins with a rest.</summary>
public static class Curve
{
    static readonly int[] firstSets = [5, 5, 10, 15];
    static readonly int[] firstLevels = [0, 4, 10, 55, 249];
    static readonly (int Fewest, int Most)[] answers = [(2, 3), (3, 5), (4, 8), (6, 11), (8, 14)];

    /// <summary>The set that holds a level, the place of the level in it, and the size of the set.</summary>
    public static (int Set, int Place, int Size) SetOf(int level)
    {
        for (var set = 0; ; set++)
        {
            var size = set < firstSets.Length ? firstSets[set] : 20;
            if (level < size)
                return (set, level, size);
            level -= size;
        }
    }

    public static Goal At(int level)
    {
        var (set, place, size) = SetOf(level);
        var grade = Array.FindLastIndex(firstLevels, first => first <= level);
        var isRest = set > 1 && place < Math.Max(1, size / 10);
        var isLate = grade == answers.Length - 1;
        if (isRest || isLate && place % 5 is 1 or 3)
            grade--;
        var height = isRest ? 0.4 : (place + 1.0) / size;
        var (fewest, most) = answers[grade];
        // Seven letters hide words better, so these are common at first; rarer ones come in towards the end of a set.
        var heard = isLate ? Math.Max(50, (int)(60_000 * (1.5 - height) / level)) : 3000 / (1 + level / 8);
        // From 800 on one board in four leaves out the words of three letters, then two, then three.
        var shortest = level % 4 < level / 800 ? 4 : Lexicon.Shortest;
        return new(3 + grade, (int)Math.Round(fewest + (most - fewest) * height), heard, shortest);
    }

    /// <summary>Puzzles of the day stand by themselves: all are of the same middling size.</summary>
    public static Goal Daily(int day) => new(6 + day % 2, 9 + day % 3, 100);
}
