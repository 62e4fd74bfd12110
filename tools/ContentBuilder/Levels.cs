using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Kestrane.ContentBuilder;

/// <summary>Cuts lists out of the level files: "levels/2026.json[500-999]" are the levels from the 501st to the 1000th.</summary>
static partial class Levels
{
    /// <summary>A list with the answers as they stand.</summary>
    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop) =>
        [ToAsset(line, new JsonArray([.. Read(line, workshop)]))];

    /// <summary>A list with the answers of each level in alphabetical order.</summary>
    public static IEnumerable<Asset> MakeAlphabetic(RecipeLine line, Workshop workshop)
    {
        var levels = Read(line, workshop).ToArray();
        foreach (var level in levels)
        {
            var answers = ((string)level["answers"]!).TrimEnd('|').Split('|');
            level["answers"] = string.Join('|', answers.Order(StringComparer.Ordinal)) + "|";
        }
        return [ToAsset(line, new JsonArray(levels))];
    }

    /// <summary>A pack: one object with a member for each level.</summary>
    public static IEnumerable<Asset> MakePack(RecipeLine line, Workshop workshop)
    {
        var pack = new JsonObject();
        foreach (var level in Read(line, workshop))
            pack[level["levelNumber"]!.ToString()] = level;
        return [ToAsset(line, pack)];
    }

    /// <summary>A list with the longest answer of each level.</summary>
    public static IEnumerable<Asset> MakeWordCards(RecipeLine line, Workshop workshop)
    {
        var words = Read(line, workshop).Select(level => ((string)level["answers"]!).Split('|').MaxBy(word => word.Length));
        return [ToAsset(line, new JsonArray([.. words.Select(word => JsonValue.Create(word))]))];
    }

    static IEnumerable<JsonNode> Read(RecipeLine line, Workshop workshop)
    {
        var parts = Source().Match(line.Source).Groups;
        var file = workshop.SourceOf(line with { Source = parts["file"].Value });
        var levels = JsonArray.Create(MergedSettings.Load(file))!;
        var first = parts["first"].Success ? int.Parse(parts["first"].ValueSpan) : 0;
        var last = parts["last"].Success ? int.Parse(parts["last"].ValueSpan) : levels.Count - 1;
        return levels.Take(first..(last + 1)).Select(level => level!.DeepClone());
    }

    static Asset ToAsset(RecipeLine line, JsonNode content) =>
        new(line.Name + ".json", Encoding.UTF8.GetBytes(content.ToJsonString()));

    [GeneratedRegex(@"^(?<file>[^\[]+)(\[(?<first>\d+)-(?<last>\d+)\])?$")]
    private static partial Regex Source();
}
