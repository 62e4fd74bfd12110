/*
 * Picks one short definition for a word, or null. Find prefers a line of the list "definitions";
 * failing that, it weighs the best sense of the word itself against those of the base words that
 * WordForms names. Usual drops unfit senses, and Clean cuts the chosen dictionary text to a line.
 */
using System.Text.RegularExpressions;

namespace Kestrane.Words;

/// <summary>What a word means, in one short line.</summary>
public sealed record Definition(string PartOfSpeech, string Text);

/// <summary>Explains words: in our own lines where they exist, else in those of the dictionary.</summary>
public sealed partial class Glossary
{
    const int Enough = 25;
    const int Longest = 100;

    readonly WordNet wordNet;
    readonly WordForms forms;
    readonly Dictionary<string, Definition> own;

    public Glossary(Sources sources, WordNet wordNet, WordForms forms)
    {
        this.wordNet = wordNet;
        this.forms = forms;
        // ToDictionary throws on a repeated key, so a word may have only one line. Explain matches
        // the part only if it is written as Name gives it, such as "noun".
        own = sources.Lines("definitions").Select(line => OwnLine().Match(line).Groups)
            .ToDictionary(parts => parts["word"].Value, parts => new Definition(parts["part"].Value, parts["text"].Value));
    }

    /// <summary>The meaning that a player expects, or none for a word that no source explains.</summary>
    public Definition? Find(string word)
    {
        if (own.TryGetValue(word, out var definition))
            return definition;
        var itself = Usual(word);
        // Descending order puts null weights last; without origins, the default pair leaves meant
        // null and the test below fails.
        var (origin, meant) = forms.Origins(word)
            .Select(origin => (origin, sense: Usual(origin.Word, origin.Part)))
            .OrderByDescending(pair => pair.sense?.Weight).FirstOrDefault();
        // A tie goes to the word itself. With no fit sense it counts as 0, which any origin's
        // sense beats, as 1 / rank keeps weights above 0.
        if (meant?.Weight > (itself?.Weight ?? 0))
            return new(Name(origin.Part), $"{origin.Form} of {origin.Word}: {Explain(origin, meant.Value)}");
        return itself is { } sense ? new(Name(sense.Part), Clean(sense)) : null;
    }

    string Explain(Origin origin, Sense sense) =>
        own.TryGetValue(origin.Word, out var definition) && definition.PartOfSpeech == Name(origin.Part)
            ? definition.Text
            : Clean(sense);

    /// <summary>
    /// The cast to a nullable type lets MaxBy return null instead of throwing when no sense is
    /// left.
    /// </summary>
    Sense? Usual(string word, PartOfSpeech? part = null) => wordNet.Senses(word)
        .Where(sense => (part ?? sense.Part) == sense.Part && IsFit(word, wordNet.Read(sense)))
        .Select(sense => (Sense?)sense).MaxBy(sense => sense!.Value.Weight);

    // Names are written with a capital letter; coarse meanings say what they are.
    static bool IsFit(string word, (string[] Words, string Gloss) entry) =>
        entry.Words.Contains(word) && !Coarse().IsMatch(entry.Gloss);

    string Clean(Sense sense)
    {
        // Examples must go before the split, as they may contain "; " themselves.
        var text = Examples().Replace(wordNet.Read(sense).Gloss, "").Replace('`', '\'');
        text = Label().Replace(text, "");
        var first = text.Split("; ")[0];
        // Further meanings stay only beside a short first one: 10 of 60 characters keeps the whole
        // text, 30 of 60 keeps just the first meaning.
        if (first.Length > Enough || text.Length > Longest)
            text = first;
        if (text.Length > Longest)
            text = Aside().Replace(text, "");
        return text.Trim(' ', ';', ':');
    }

    static string Name(PartOfSpeech part) => part.ToString().ToLowerInvariant();

    [GeneratedRegex(@"^(?<word>\w+) \((?<part>[\w ]+)\) (?<text>.+)$")]
    private static partial Regex OwnLine();

    [GeneratedRegex(@"[;:,]? *"".*$")]
    private static partial Regex Examples();

    [GeneratedRegex(@"^\([^)]*\) ")]
    private static partial Regex Label();

    [GeneratedRegex(@" \([^)]*\)")]
    private static partial Regex Aside();

    [GeneratedRegex("sexual|copulat|genital|obscene|offensive term|slur|disparaging|prostitut|excret|feces")]
    private static partial Regex Coarse();
}
