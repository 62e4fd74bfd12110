/*
 * Maps each inflected form back to the base words it may come from. The constructor fills the map
 * once, first with the regular forms that Inflection builds for the dictionary's nouns, verbs and
 * adjectives, then with the list "irregular"; after that, Origins only looks forms up. Glossary
 * uses it to explain a form, and Lexicon to match forms against its word lists.
 */
namespace Kestrane.Words;

/// <summary>A word that another one is a form of, and which: "mice" is the "Plural" of "mouse".</summary>
public readonly record struct Origin(string Word, PartOfSpeech Part, string Form);

/// <summary>Finds the base forms of words, regular and irregular ones.</summary>
public sealed class WordForms
{
    /// <summary>
    /// The key is the form, not the base word: "flies" can lead to "fly" both as a noun and as a
    /// verb.
    /// </summary>
    readonly Dictionary<string, List<Origin>> origins = [];

    public WordForms(Sources sources, WordNet wordNet)
    {
        // Single letters are left out, or a noun "a" would make "as" its plural.
        foreach (var word in wordNet.Words.Where(word => word.Length > 1))
        {
            if (wordNet.Has(word, PartOfSpeech.Noun))
                Add(Inflection.WithS(word), new(word, PartOfSpeech.Noun, "Plural"));
            if (wordNet.Has(word, PartOfSpeech.Verb))
            {
                Add(Inflection.WithS(word), new(word, PartOfSpeech.Verb, "Present tense"));
                Add(Inflection.With("ed", word), new(word, PartOfSpeech.Verb, "Past tense"));
                Add(Inflection.With("ing", word), new(word, PartOfSpeech.Verb, "Present participle"));
            }
            if (wordNet.Has(word, PartOfSpeech.Adjective))
            {
                Add(Inflection.With("er", word), new(word, PartOfSpeech.Adjective, "Comparative"));
                Add(Inflection.With("est", word), new(word, PartOfSpeech.Adjective, "Superlative"));
            }
        }
        // Irregular forms are added to the regular ones and replace none, so a verb keeps its form
        // in "ed" as well.
        foreach (var line in sources.Lines("irregular"))
            AddIrregular(line);
    }

    public IReadOnlyList<Origin> Origins(string word) => origins.GetValueOrDefault(word) ?? [];

    // "eat: ate, eaten" are verbs, "mouse = mice" nouns, "good < better < best" adjectives.
    void AddIrregular(string line)
    {
        // The signs only separate words here; the tests below use them to tell the kind of line.
        // Too few words on a line make the indexing throw: adjectives need three, the others two.
        var words = line.Split([' ', ',', ':', '=', '<'], StringSplitOptions.RemoveEmptyEntries);
        if (line.Contains('='))
            Add([words[1]], new(words[0], PartOfSpeech.Noun, "Plural"));
        else if (line.Contains('<'))
        {
            Add([words[1]], new(words[0], PartOfSpeech.Adjective, "Comparative"));
            Add([words[2]], new(words[0], PartOfSpeech.Adjective, "Superlative"));
        }
        else
        {
            Add([words[1]], new(words[0], PartOfSpeech.Verb, "Past tense"));
            // A verb with only two words has an empty range here, so no participle is added.
            Add(words[2..], new(words[0], PartOfSpeech.Verb, "Past participle"));
        }
    }

    void Add(IEnumerable<string> forms, Origin origin)
    {
        foreach (var form in forms)
        {
            if (!origins.TryGetValue(form, out var list))
                origins[form] = list = [];
            list.Add(origin);
        }
    }
}
