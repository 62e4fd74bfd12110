using System.Text.RegularExpressions;

namespace Kestrane.Game.Localization;

/// <summary>
/// Knows the texts again that code writes: "Level 7" is "Level {0}" with a 7 in its gap. Where several would do, it is the one
/// with the most letters of its own.
/// </summary>
sealed partial class Phrases
{
    readonly Dictionary<string, string> whole = [];
    readonly (string Tag, Regex Pattern)[] withGaps;

    /// <param name="texts">The known texts with their tags; a tag stands for its text, too.</param>
    public Phrases(IReadOnlyCollection<KeyValuePair<string, string>> texts)
    {
        foreach (var (tag, text) in texts)
        {
            whole.TryAdd(tag, tag);
            whole.TryAdd(text, tag);
        }
        withGaps = [.. from known in whole
                       let parts = Gap().Split(known.Key)
                       let letters = parts.Sum(part => part.Length)
                       where parts.Length > 1 && letters > 0
                       orderby letters descending
                       let pattern = string.Join("(.*?)", parts.Select(Regex.Escape))
                       select (known.Value, new Regex($"^{pattern}$", RegexOptions.Singleline))];
    }

    /// <summary>The tag of a text with what stands in its gaps, or none for a text that is not known.</summary>
    public (string Tag, string[] Values)? Find(string text)
    {
        if (whole.TryGetValue(text, out var known))
            return (known, []);
        foreach (var (tag, pattern) in withGaps)
        {
            if (pattern.Match(text) is { Success: true } match)
                return (tag, [.. match.Groups.Values.Skip(1).Select(value => value.Value)]);
        }
        return null;
    }

    /// <summary>Puts values into the gaps {0}, {1} and so on; a gap without a value stays as it is.</summary>
    public static string Fill(string text, string[] values) =>
        Gap().Replace(text, gap => values.ElementAtOrDefault(gap.Value[1] - '0') ?? gap.Value);

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Gap();
}
