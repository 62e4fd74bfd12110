/*
 * Turns the text of a JSON array into records, checking its outer brackets before parsing.
 */
namespace Kestrane.Game.Foundation.Collections;

/// <summary>Reads lists of records, such as the levels.</summary>
public static class JsonArray
{
    public static T[] GetJsonArray<T>(string? json)
    {
        if (string.IsNullOrEmpty(json))
            throw new ArgumentException("Json cannot be empty! (Did you mean to pass in \"[]\"?");
        // Nothing is trimmed, so even a newline after the closing bracket is refused.
        if (json[0] != '[' || json[^1] != ']')
            throw new ArgumentException("Json array must start with \"[\" and end with \"]\"!");
        return Json.Read<T[]>(json)!;
    }
}
