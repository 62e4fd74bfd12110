using System.Text.RegularExpressions;

namespace Kestrane.Game.Ui.Localization;

/// <summary>
/// Matches the texts that code writes against the known phrases: "Level 7" is "Level {0}" with the value 7. A placeholder
/// matches only numbers unless its table allows text, so "Level Complete!" is never a level called "Complete!". Of several
/// matches, the one with the most literal letters wins.
/// </summary>
sealed partial class Phrases
{
    readonly Dictionary<string, string> whole = [];
    readonly Pattern[] withGaps;

    /// <param name="tables">The known texts with their tags; a tag stands for its text, too.</param>
    public Phrases(IEnumerable<TextTable> tables)
    {
        var patterns = new List<Pattern>();
        foreach (var table in tables)
        {
            foreach (var (tag, text) in table.Texts)
            {
                foreach (var known in (string[])[tag, text])
                {
                    if (whole.TryAdd(known, tag) && Gap().IsMatch(known))
                        patterns.Add(new(tag, known, table.TextGapsOf(tag), table.PhraseGapsOf(tag)));
                }
            }
        }
        withGaps = [.. patterns.Where(pattern => pattern.Letters > 0).OrderByDescending(pattern => pattern.Letters)];
    }

    /// <summary>Whether there is anything to translate in a text, beside numbers and single letters.</summary>
    public static bool HasWords(string text) => Word().IsMatch(text);

    /// <summary>
    /// Fills the placeholders {0}, {1} and so on; one without a value is left as it is. The letters in {0:er} follow a 1 only:
    /// French says "1er mai", but "2 mai".
    /// </summary>
    public static string Fill(string text, string[] values) =>
        Gap().Replace(text, gap => values.ElementAtOrDefault(gap.Value[1] - '0') is { } value
            ? value + (value == "1" ? gap.Groups[1].Value : "")
            : gap.Value);

    /// <summary>
    /// The tag and placeholder values of a text, and the indexes of those that are phrases; null for an unknown text.
    /// </summary>
    public (string Tag, string[] Values, string PhraseGaps)? Find(string text)
    {
        if (whole.TryGetValue(text, out var known))
            return (known, [], "");
        foreach (var pattern in withGaps)
        {
            if (pattern.ReadGaps(text) is { } values)
                return (pattern.Tag, values, pattern.PhraseGaps);
        }
        return null;
    }

    [GeneratedRegex(@"\{\d(?::(\w+))?\}")]
    private static partial Regex Gap();

    [GeneratedRegex(@"^[+-]?\d+([.,:]\d+)*$")]
    private static partial Regex Number();

    [GeneratedRegex(@"\p{L}{2}")]
    private static partial Regex Word();

    sealed class Pattern(string tag, string known, string textGaps, string phraseGaps)
    {
        readonly string[] parts = Gap().Split(known);
        readonly char[] gaps = [.. Gap().Matches(known).Select(gap => gap.Value[1])];

        public string Tag => tag;

        public string PhraseGaps => phraseGaps;

        public int Letters => parts.Sum(part => part.Length);

        /// <summary>The placeholder values by index; null if the text does not match.</summary>
        public string[]? ReadGaps(string text)
        {
            var (from, end) = (parts[0].Length, text.Length - parts[^1].Length);
            if (end < from
                || !text.StartsWith(parts[0], StringComparison.Ordinal)
                || !text.EndsWith(parts[^1], StringComparison.Ordinal))
            {
                return null;
            }
            var values = Enumerable.Repeat("", gaps.Max() - '0' + 1).ToArray();
            for (var i = 0; i < gaps.Length; i++)
            {
                var place = i == gaps.Length - 1 ? end : text.IndexOf(parts[i + 1], from, end - from, StringComparison.Ordinal);
                var takesText = textGaps.Contains(gaps[i]) || phraseGaps.Contains(gaps[i]);
                if (place < 0 || !(takesText || Number().IsMatch(text.AsSpan(from..place))))
                    return null;
                values[gaps[i] - '0'] = text[from..place];
                from = place + parts[i + 1].Length;
            }
            return values;
        }
    }
}
