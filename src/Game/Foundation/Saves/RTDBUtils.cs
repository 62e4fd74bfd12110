using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using JsonList = System.Text.Json.Nodes.JsonArray;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Encodes a save file for the realtime database without loss, and decodes it. Illegal characters in keys are escaped; values
/// that the database would round or drop are sent as strings with a leading underscore.
/// </summary>
public static partial class RTDBUtils
{
    const char FuzzChar = '_';
    const string EmptyKey = "%()%";

    // Stands before a number that was a key without quotes, until it gets its underscore.
    const char BareMark = '\uE000';

    // A double represents every integer of this many digits exactly.
    const int MaxExactDigits = 15;

    /// <returns>The keys that are illegal in the database, and the JSON: encoded, or unchanged without replaceKeys.</returns>
    public static (List<string> ChangedKeys, string Json) SanitizeJson(string json, bool replaceKeys = false)
    {
        List<string> changed = [];
        var quoted = BareKeyRegex().Replace(json, key => key.Groups["key"] is { Success: true } bare
            ? $"\"{(FuzzRegex().IsMatch(FuzzChar + bare.Value) ? $"{BareMark}" : "")}{bare.Value}\""
            : key.Value);
        var encoded = Encode(JsonNode.Parse(quoted), changed);
        return (changed, replaceKeys ? encoded.ToJsonString(Json.Options) : json);
    }

    /// <summary>The JSON of the save file in a database node; empty when the node is not an object.</summary>
    public static string DictionaryToJson(JsonNode? data) => data is JsonObject ? Decode(data)!.ToJsonString(Json.Options) : "";

    public static string PatchKey(string key) =>
        key.Length == 0
            ? EmptyKey
            : IllegalChar().Replace(FuzzRegex().IsMatch(key) ? FuzzChar + key : key, match => GetReplacementFor(match.Value[0]));

    public static string GetReplacementFor(char c) => $"%({(int)c})%";

    public static string UnpatchKey(string key)
    {
        var plain = ReplacementRegex().Replace(
            key, code => code.Groups[1].Length == 0 ? "" : $"{(char)int.Parse(code.Groups[1].ValueSpan)}");
        return FuzzRegex().IsMatch(plain) ? plain[1..] : plain;
    }

    static JsonNode Encode(JsonNode? node, List<string> changed) => node switch
    {
        null => "_null_",
        JsonObject { Count: 0 } => "_{}_",
        JsonList { Count: 0 } => "_[]_",
        JsonObject map => new JsonObject(
            map.Select(each => KeyValuePair.Create(Patched(each.Key, changed), (JsonNode?)Encode(each.Value, changed)))),
        JsonList list => new JsonList([.. list.Select(item => Encode(item, changed))]),
        _ when node.GetValueKind() == JsonValueKind.Number && ShouldStringifyValue(node.ToJsonString()) =>
            FuzzChar + node.ToJsonString(),
        _ when node.GetValueKind() == JsonValueKind.String && MarkedValueRegex().IsMatch((string)node!) =>
            FuzzChar + (string)node!,
        _ => node.DeepClone(),
    };

    static JsonNode? Decode(JsonNode? node) => node switch
    {
        JsonObject map => new JsonObject(map.Select(each => KeyValuePair.Create(UnpatchKey(each.Key), Decode(each.Value)))),
        JsonList list => new JsonList([.. list.Select(Decode)]),
        _ when node?.GetValueKind() == JsonValueKind.String && (string)node! is var text && MarkedValueRegex().IsMatch(text) =>
            text[1] == FuzzChar ? text[1..] : JsonNode.Parse(text.Trim(FuzzChar)),
        _ when node?.GetValueKind() == JsonValueKind.Number => Plain((double)node),
        _ => node?.DeepClone(),
    };

    // An integer must not come back as 1E+16, which no integer field can parse.
    static JsonNode Plain(double number) => double.IsInteger(number) && Math.Abs(number) < long.MaxValue
        ? (JsonNode)decimal.Parse(
            number.ToString("R", CultureInfo.InvariantCulture), NumberStyles.Float, CultureInfo.InvariantCulture)
        : number;

    static string Patched(string key, List<string> changed)
    {
        var plain = key.TrimStart(BareMark);
        var patched = plain == key ? PatchKey(key) : PatchKey(FuzzChar + plain)[1..];
        if (patched != plain)
            changed.Add(plain);
        return patched;
    }

    static bool ShouldStringifyValue(string number) => number.Contains('.')
        ? number.All(each => char.IsAsciiDigit(each) || each == '.')
        : number.TrimStart('-') is { Length: > MaxExactDigits } digits && digits.All(char.IsAsciiDigit);

    // A string is matched first, because it may hold what looks like a key.
    [GeneratedRegex("""
        "(?:[^"\\]|\\.)*"|(?<=[{,]\s*)(?<key>[^\s"{}\[\],:]+)(?=\s*:)
        """, RegexOptions.Singleline | RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex BareKeyRegex();

    // A percent sign is illegal where it could be mistaken for an escape.
    [GeneratedRegex(@"[.$#\[\]/\x00-\x1F\x7F]|%(?=\()")]
    private static partial Regex IllegalChar();

    [GeneratedRegex(@"%\(([0-9]{0,3})\)%")]
    private static partial Regex ReplacementRegex();

    [GeneratedRegex(@"\A_+[0-9.]+\z")]
    private static partial Regex FuzzRegex();

    // One underscore marks an encoded value; a plain string that looks like one gets a second.
    [GeneratedRegex(@"\A_+(-?[0-9.]+|(\{\}|\[\]|null)_)\z")]
    private static partial Regex MarkedValueRegex();
}
