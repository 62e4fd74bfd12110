/*
 * Converts between JSON text and EloConfigData, accepting several spellings of the same setting.
 * ParseConfig first takes the seeds and mode switches out of the tree by hand, then lets the
 * serializer read the sections that have the right kind, and finally puts the hand-read values
 * into the result. Write goes the other way with the strict options and only the current names.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using JsonList = System.Text.Json.Nodes.JsonArray;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>
/// Reads and writes the rating settings. Older texts name seeds and modes in other ways, which are still understood.
/// </summary>
static class EloConfigJson
{
    // Numbers, their texts and switches stand for each other.
    static readonly JsonSerializerOptions lenient = new(Json.Options)
    {
        Converters =
        {
            new LenientConverter<int>(number => (int)Math.Round(number)),
            new LenientConverter<float>(number => (float)number),
            new LenientConverter<bool>(number => number != 0),
        },
    };

    /// <summary>What the text leaves out keeps the value of a new record, so absent lists stay empty.</summary>
    public static EloConfigData ParseConfig(string json)
    {
        var root = Json.ReadTree(json) as JsonObject ?? throw new JsonException("It is no object.");
        // The seeds are turned into strings before the next steps remove them from the tree, so
        // the serializer need not cope with seeds that are numbers.
        var seeds = ReadSeeds(root);
        var modes = Members(root["modeElo"] as JsonObject ?? root["stockModeElo"]);
        (root["warmup"] as JsonObject)?.Remove("seeds");
        // Nodes are cloned because a JsonNode can have only one parent and these still belong to
        // root.
        var data = new JsonObject(root.Where(IsUsable).Select(each => KeyValuePair.Create(each.Key, each.Value?.DeepClone())))
            .Deserialize<EloConfigData>(lenient)!;
        data.warmup.seeds = seeds;
        // A value at the top level wins over the one inside lossCondition.
        data.lossCondition.minMovesToLose = root["minMovesToLose"]?.Deserialize<int>(lenient) ?? data.lossCondition.minMovesToLose;
        // "enableEloDaily" becomes "daily"; a name without the prefix is kept. When both spellings
        // occur, the later one wins, and null counts as off.
        foreach (var (name, value) in modes)
            data.modeElo[Unprefixed(name, "enableElo") ?? name] = value?.Deserialize<bool>(lenient) == true;
        return data;
    }

    /// <summary>Everything but the tier fallback.</summary>
    public static string Write(EloConfigData data)
    {
        // The lenient options cannot be used here, since their converters throw on writing.
        var root = JsonSerializer.SerializeToNode(data, Json.Options)!.AsObject();
        root.Remove(nameof(data.tierFallback));
        return Json.WriteReadable(root);
    }

    // A section of the wrong kind contributes nothing.
    static bool IsUsable(KeyValuePair<string, JsonNode?> member) => member.Key switch
    {
        "version" => member.Value is JsonValue,
        "onboarding" or "main" => member.Value is JsonList list && list.All(entry => entry is JsonObject),
        "modeElo" => false,
        _ => member.Value is JsonObject,
    };

    // Of several lists for one mode the first holds.
    static Dictionary<string, List<string>> ReadSeeds(JsonObject root)
    {
        var warmup = root["warmup"] as JsonObject;
        // The plain "seeds" member has nothing after the prefix, so it gets an empty name and is
        // filtered out below.
        var prefixed = Members(warmup).Select(each => (Name: Unprefixed(each.Name, "seeds") ?? "", each.Value));
        // Empty lists are dropped before duplicates are, so an empty list does not hide a filled
        // one further on. Removing duplicates also keeps ToDictionary from throwing.
        return Members(warmup?["seeds"]).Concat(prefixed.Where(each => each.Name.Length > 0)).Concat(Members(root["warmupSeeds"]))
            .Where(each => each.Value is JsonList { Count: > 0 })
            .DistinctBy(each => each.Name)
            .ToDictionary(each => each.Name, each => each.Value!.AsArray().Select(seed => $"{seed}").ToList());
    }

    /// <summary>
    /// Yields an empty list for null and for anything that is not an object.
    /// </summary>
    static List<(string Name, JsonNode? Value)> Members(JsonNode? node) =>
        [.. (node as JsonObject ?? []).Select(member => (member.Key, member.Value))];

    static string? Unprefixed(string name, string prefix) =>
        name.Length > prefix.Length && name.StartsWith(prefix, StringComparison.Ordinal)
            ? char.ToLowerInvariant(name[prefix.Length]) + name[(prefix.Length + 1)..]
            : null;

    /// <summary>
    /// Brings each accepted token to a double and converts that: "true" gives 1, and 12.7 read as
    /// an int gives 13. Text that is neither a switch nor a number throws FormatException, which
    /// LoadFromJson catches.
    /// </summary>
    sealed class LenientConverter<T>(Func<double, T> convert) : JsonConverter<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            convert(reader.TokenType switch
            {
                JsonTokenType.Number => reader.GetDouble(),
                JsonTokenType.True => 1,
                JsonTokenType.False => 0,
                JsonTokenType.String when bool.TryParse(reader.GetString(), out var isOn) => isOn ? 1 : 0,
                JsonTokenType.String => double.Parse(reader.GetString()!, CultureInfo.InvariantCulture),
                _ => throw new JsonException($"A {reader.TokenType} is no {typeof(T).Name}."),
            });

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
