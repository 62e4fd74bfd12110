using System.Globalization;

namespace Kestrane.Game.Foundation.Formats;

public static partial class ExtensionMethods
{
    /// <summary>Whether a string is null, white space, or an empty JSON object or array.</summary>
    public static bool IsNullWhiteSpaceOrEmptyJson(this string? text) => string.IsNullOrWhiteSpace(text) || text is "{}" or "[]";

    /// <summary>Appends a member to the text of a JSON object.</summary>
    public static string InsertIntoJsonRoot(this string? json, string key, object? value)
    {
        var text = string.IsNullOrWhiteSpace(json) ? "{}" : json.Trim();
        if (text[0] != '{' || text[^1] != '}')
            throw new ArgumentException("Input string is not a valid JSON object.", nameof(json));
        var head = text[..^1].TrimEnd();
        return $"{head}{(head.Length < 2 ? "" : ",")}{Json.Write(key)}:{SerializeJsonValue(value)}}}";
    }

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
