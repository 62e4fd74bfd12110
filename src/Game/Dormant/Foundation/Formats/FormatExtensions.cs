using System.Globalization;

namespace Kestrane.Game.Dormant.Foundation.Formats;

/// <summary>More extension methods for collections, texts and random numbers, and the hash that seeds these.</summary>
public static class FormatExtensions
{
    // The runtime has no tables of its own that take a letter and its mark apart.
    const string Marked = "ÀÁÂÃÄÅÇÈÉÊËÌÍÎÏÑÒÓÔÕÖÙÚÛÜÝŸàáâãäåçèéêëìíîïñòóôõöùúûüýÿ";
    const string Plain = "AAAAAACEEEEIIIINOOOOOUUUUYYaaaaaaceeeeiiiinooooouuuuyy";

    extension(ExtensionMethods)
    {
        /// <summary>Escapes quotes, backslashes and control characters for a JSON string.</summary>
        public static string EscapeJsonString(string text) => Json.Write(text)[1..^1];

        /// <summary>The JSON for a number, string, boolean or null; anything else is written as a string.</summary>
        public static string SerializeJsonValue(object? value) =>
            value switch
            {
                null => "null",
                bool or int or long or float or double or decimal => Json.Write(value),
                _ => Json.Write(Convert.ToString(value, CultureInfo.InvariantCulture)),
            };
    }

    extension(QvMethods)
    {
        /// <summary>A hash of integers and strings. They are concatenated first, so 1 and 23 hash like 123.</summary>
        public static int Hash(params ReadOnlySpan<object?> seeds)
        {
            if (seeds.IsEmpty)
                throw new ArgumentException("Range requires at least one seed value", nameof(seeds));
            var text = "";
            foreach (var seed in seeds)
            {
                var code = seed switch
                {
                    null => 0,
                    string word => HashText(word),
                    _ => seed.GetHashCode(),
                };
                text += code.ToString(CultureInfo.InvariantCulture);
            }
            return HashText(text);
        }
    }

    /// <summary>Appends a member to the text of a JSON object.</summary>
    public static string InsertIntoJsonRoot(this string? json, string key, object? value)
    {
        var text = string.IsNullOrWhiteSpace(json) ? "{}" : json.Trim();
        if (text[0] != '{' || text[^1] != '}')
            throw new ArgumentException("Input string is not a valid JSON object.", nameof(json));
        var head = text[..^1].TrimEnd();
        return $"{head}{(head.Length < 2 ? "" : ",")}{Json.Write(key)}:{ExtensionMethods.SerializeJsonValue(value)}}}";
    }

    public static void Set<TKey, TValue>(this IDictionary<TKey, TValue> map, TKey key, TValue value) => map[key] = value;

    /// <summary>Sets a toggle without notifying its listeners.</summary>
    public static void Set(this Toggle toggle, bool newValue) => toggle.SetQuietly(newValue);

    /// <summary>A number that is deterministic for the given seeds, or random without any.</summary>
    public static int Range(this Rng random, int minInclusive, int maxExclusive, params ReadOnlySpan<object?> seeds) =>
        (seeds.IsEmpty ? random : new Rng((uint)QvMethods.Hash(seeds))).Range(minInclusive, maxExclusive);

    /// <inheritdoc cref="Range(Rng,int,int,ReadOnlySpan{object})"/>
    public static float Range(this Rng random, float minInclusive, float maxExclusive, params ReadOnlySpan<object?> seeds) =>
        (seeds.IsEmpty ? random : new Rng((uint)QvMethods.Hash(seeds))).Range(minInclusive, maxExclusive);

    /// <summary>Drops accents and other marks.</summary>
    public static string RemoveDiacritics(this string text) =>
        string.Concat(
            from letter in text
            where CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark
            select Marked.IndexOf(letter) is >= 0 and var place ? Plain[place] : letter);

    static int HashText(string text)
    {
        uint even = 5381, odd = 5381;
        for (var i = 0; i < text.Length && text[i] != 0; i++)
        {
            ref var lane = ref i % 2 == 0 ? ref even : ref odd;
            lane = (lane * 33) ^ text[i];
        }
        return (int)(even + odd * 1566083941);
    }
}
