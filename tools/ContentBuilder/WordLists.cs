using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Kestrane.Words;

namespace Kestrane.ContentBuilder;

/// <summary>Makes what the game knows about words; without the packages it knows those of its levels only.</summary>
static class WordLists
{
    static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web)
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Every word that letters may spell, in capital letters.</summary>
    public static IEnumerable<Asset> MakeAccepted(RecipeLine line, Workshop workshop) =>
        workshop.Lexicon is not { } lexicon ? []
        : [ToAsset(line, new { Words = lexicon.Accepted.Select(word => word.ToUpperInvariant()).Order(StringComparer.Ordinal) })];

    /// <summary>What the answers of all levels in a folder mean.</summary>
    public static IEnumerable<Asset> MakeGlossary(RecipeLine line, Workshop workshop)
    {
        if (workshop.Lexicon is not { } lexicon)
            return [];
        var answers = Directory.EnumerateFiles(workshop.SourceOf(line))
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!.AsArray())
            .SelectMany(level => ((string)level!["answers"]!).TrimEnd('|').Split('|'));
        return [ToAsset(line, answers.Distinct().Order(StringComparer.Ordinal).ToDictionary(word => word, Explain))];

        Definition[] Explain(string word) => [lexicon.Glossary.Find(word) ?? throw line.Error($"Nothing explains '{word}'.")];
    }

    static Asset ToAsset(RecipeLine line, object content) =>
        new(line.Name + ".json", JsonSerializer.SerializeToUtf8Bytes(content, json));
}
