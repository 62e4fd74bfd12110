using System.Globalization;
using System.Text;

namespace Kestrane.Game.Foundation;

/// <summary>Operations on texts that the game's features share.</summary>
public static class TextExtensions
{
    /// <summary>Whether a text holds nothing: no text, white space, or an empty JSON object or array.</summary>
    public static bool IsNullWhiteSpaceOrEmptyJson(this string? text) => string.IsNullOrWhiteSpace(text) || text is "{}" or "[]";

    /// <summary>Adds a member at the end of a JSON object's text.</summary>
    public static string InsertIntoJsonRoot(this string? json, string key, object? value)
    {
        var text = string.IsNullOrWhiteSpace(json) ? "{}" : json.Trim();
        if (text[0] != '{' || text[^1] != '}')
            throw new ArgumentException("Input string is not a valid JSON object.", nameof(json));
        var head = text[..^1].TrimEnd();
        return $"{head}{(head.Length < 2 ? "" : ",")}{Json.Write(key)}:{SerializeJsonValue(value)}}}";
    }

    /// <summary>The JSON text of a number, a text, true, false or nothing; anything else counts as its text.</summary>
    public static string SerializeJsonValue(object? value) =>
        value switch
        {
            null => "null",
            bool or int or long or float or double or decimal => Json.Write(value),
            _ => Json.Write(Convert.ToString(value, CultureInfo.InvariantCulture)),
        };

    /// <summary>Escapes a text for the query of an address or for a mail.</summary>
    public static string EscapeUrl(this string text) =>
        string.Concat(Encoding.UTF8.GetBytes(text).Select(letter =>
            char.IsAsciiLetterOrDigit((char)letter) || "-._~()*".Contains((char)letter) ? $"{(char)letter}" : $"%{letter:x2}"));

    /// <summary>Drops accents and other marks.</summary>
    public static string RemoveDiacritics(this string text) =>
        string.Concat(text.Normalize(NormalizationForm.FormD)
                .Where(letter => CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark))
            .Normalize(NormalizationForm.FormC);
}
