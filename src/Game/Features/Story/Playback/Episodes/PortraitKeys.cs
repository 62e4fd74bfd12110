namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>Widens the key of a portrait, such as "oliver_concerned", into all that may stand in for it.</summary>
public static class PortraitKeys
{
    static readonly Dictionary<string, string> portraitPrefixFallback = new()
    {
        ["emma"] = "emma_v5",
        ["oliver"] = "james",
        ["lily"] = "sophie",
        ["marcus"] = "thomas",
    };

    /// <summary>What stands before and behind the last underscore, in lower case; null unless both are there.</summary>
    public static (string Prefix, string Expression)? TrySplitPortraitKey(string key) =>
        key.LastIndexOf('_') is > 0 and var last && last < key.Length - 1
            ? (key[..last].ToLowerInvariant(), key[(last + 1)..].ToLowerInvariant())
            : null;

    public static string CanonicalPortraitPrefix(string prefix) => portraitPrefixFallback.GetValueOrDefault(prefix, prefix);

    /// <summary>The key itself, the same person with other expressions, and then that person's substitute.</summary>
    public static IEnumerable<string> BuildPortraitFallbackKeys(string key)
    {
        if (TrySplitPortraitKey(key) is not var (prefix, expression))
            return [key];
        string[] expressions = [expression, Emotions.BasicOf(expression) ?? expression, .. Emotions.PortraitFallbackOrder];
        return new[] { prefix, CanonicalPortraitPrefix(prefix) }
            .SelectMany(person => expressions.Select(each => $"{person}_{each}"))
            .Prepend(key).Distinct(StringComparer.OrdinalIgnoreCase);
    }
}
