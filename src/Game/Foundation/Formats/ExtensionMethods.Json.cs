using System.Globalization;

namespace Kestrane.Game.Foundation.Formats;

public static partial class ExtensionMethods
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

    /// <summary>The inside of a JSON text: quotes, backslashes and control characters are escaped.</summary>
    public static string EscapeJsonString(string text) => Json.Write(text)[1..^1];

    /// <summary>The JSON text of a number, a text, true, false or nothing; anything else counts as its text.</summary>
    public static string SerializeJsonValue(object? value) =>
        value switch
        {
            null => "null",
            bool or int or long or float or double or decimal => Json.Write(value),
            _ => Json.Write(Convert.ToString(value, CultureInfo.InvariantCulture)),
        };
}
