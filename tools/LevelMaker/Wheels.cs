using Kestrane.Words;

namespace Kestrane.LevelMaker;

/// <summary>A set of letters and what it spells; <paramref name="Fault"/> tells why no level uses it.</summary>
public sealed record Wheel(string Letters, string[] Answers, string[] Words, string? Fault);

/// <summary>Finds out what letters spell.</summary>
public sealed class Wheels(Lexicon lexicon)
{
    readonly ILookup<string, string> spelled = lexicon.Known.ToLookup(Sorted);
    readonly HashSet<string> hurtful = [.. lexicon.Hurtful.Where(word => word.Length > 3).Select(Sorted)];

    public IEnumerable<Wheel> All =>
        lexicon.Familiar.Keys.Select(Sorted).Distinct().Order(StringComparer.Ordinal).Select(Spell);

    public static string Sorted(string word) => string.Concat(word.Order());

    public Wheel Spell(string word)
    {
        var letters = Sorted(word);
        var words = Parts(letters).SelectMany(part => spelled[part]).Order(StringComparer.Ordinal).ToArray();
        var answers = words.Where(IsAnswer).ToArray();
        var fault = hurtful.Contains(letters) ? "its letters spell a hurtful word"
            : !answers.Any(answer => answer.Length == letters.Length) ? "no answer uses all its letters"
            : null;
        return new(letters, answers, words, fault);
    }

    // A plural or a third person only pads a level when the word without its "s" is there as well.
    bool IsAnswer(string word) => lexicon.Familiar.ContainsKey(word)
        && !(word.EndsWith('s') && lexicon.Forms.Origins(word).Any(origin => lexicon.Familiar.ContainsKey(origin.Word)));

    static IEnumerable<string> Parts(string letters) => Enumerable.Range(1, (1 << letters.Length) - 1)
        .Where(bits => int.PopCount(bits) >= Lexicon.Shortest)
        .Select(bits => string.Concat(letters.Where((_, index) => (bits >> index & 1) == 1))).Distinct();
}
