/*
 * Builds the spellings that a regular ending may give a word, judging by its last letters and not
 * checking that they exist. WordForms uses the results as lookup keys, so there may be several. A
 * word must not be empty, as its last letter is read.
 */
namespace Kestrane.Words;

/// <summary>How English words change their endings.</summary>
public static class Inflection
{
    const string Vowels = "aeiou";

    /// <summary>"cats", "boxes", "flies".</summary>
    public static IEnumerable<string> WithS(string word) =>
        EndsSoftly(word) ? [word[..^1] + "ies"]
        : word[^1] is 's' or 'x' or 'z' || word.EndsWith("sh") || word.EndsWith("ch") ? [word + "es"]
        : word[^1] == 'o' ? [word + "es", word + "s"]
        : [word + "s"];

    /// <summary>"walked", "baked", "tried", "stopped" for "ed"; "bigger" for "er".</summary>
    public static IEnumerable<string> With(string ending, string word)
    {
        if (ending == "ing")
            return word.EndsWith("ie") ? [word[..^2] + "ying"]
                : word[^1] == 'e' && !word.EndsWith("ee") ? [word[..^1] + "ing"]
                : Stems(word).Select(stem => stem + "ing");
        // Endings other than "ing" must start with "e", which merges with a final one: "bake"
        // takes only the "d" of "ed".
        return word[^1] == 'e' ? [word + ending[1..]]
            : EndsSoftly(word) ? [word[..^1] + "i" + ending]
            : Stems(word).Select(stem => stem + ending);
    }

    static bool EndsSoftly(string word) => word.Length > 2 && word[^1] == 'y' && !Vowels.Contains(word[^2]);

    // "stop" doubles its last letter, "visit" does not, "travel" may.
    static IEnumerable<string> Stems(string word)
    {
        // Without its "u", "quit" counts as "qit" and passes the test below, giving "quitt".
        var sounds = word.Replace("qu", "q");
        var doubles = sounds.Length > 2
            && !"aeiouwxy".Contains(sounds[^1]) && Vowels.Contains(sounds[^2]) && !Vowels.Contains(sounds[^3]);
        if (!doubles)
            return [word];
        // An earlier vowel allows both spellings: "travel" has one in "trav" and gives "travel"
        // and "travell"; "stop" has none in "st" and gives only "stopp".
        var longer = sounds[..^2].Any(Vowels.Contains);
        return longer ? [word, word + word[^1]] : [word + word[^1]];
    }
}
