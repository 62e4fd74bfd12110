using System.Text.RegularExpressions;

namespace Kestrane.Game.Localization;

/// <summary>
/// Knows the texts again that code writes: "Level 7" is "Level {0}" with a 7 in its gap. Where several would do, it is the one
/// with the most letters of its own.
/// </summary>
sealed partial class Phrases
{
    readonly Dictionary<string, string> whole = [];
    readonly (string Tag, string[] Parts)[] withGaps;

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
                       select (known.Value, parts)];
    }

    /// <summary>The tag of a text with what stands in its gaps, or none for a text that is not known.</summary>
    public (string Tag, string[] Values)? Find(string text)
    {
        if (whole.TryGetValue(text, out var known))
            return (known, []);
        foreach (var (tag, parts) in withGaps)
        {
            if (ReadGaps(text, parts) is { } values)
                return (tag, values);
        }
        return null;
    }

    /// <summary>Puts values into the gaps {0}, {1} and so on; a gap without a value stays as it is.</summary>
    public static string Fill(string text, string[] values) =>
        Gap().Replace(text, gap => values.ElementAtOrDefault(gap.Value[1] - '0') ?? gap.Value);

    // None when the text does not consist of these parts.
    static string[]? ReadGaps(string text, string[] parts)
    {
        var (from, end) = (parts[0].Length, text.Length - parts[^1].Length);
        if (end < from
            || !text.StartsWith(parts[0], StringComparison.Ordinal)
            || !text.EndsWith(parts[^1], StringComparison.Ordinal))
        {
            return null;
        }
        var values = new string[parts.Length - 1];
        for (var i = 1; i < parts.Length - 1; i++)
        {
            var place = text.IndexOf(parts[i], from, end - from, StringComparison.Ordinal);
            if (place < 0)
                return null;
            values[i - 1] = text[from..place];
            from = place + parts[i].Length;
        }
        values[^1] = text[from..end];
        return values;
    }

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Gap();
}
