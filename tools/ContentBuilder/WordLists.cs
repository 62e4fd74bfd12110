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

    /// <summary>Every word that letters may spell, in capital letters; at least those that belong to levels in a folder.</summary>
    public static IEnumerable<Asset> MakeAccepted(RecipeLine line, Workshop workshop)
    {
        var words = workshop.Lexicon?.Accepted ?? Words(line, workshop, "answers").Concat(Words(line, workshop, "validWords"));
        return [ToAsset(line, new { Words = words.Select(word => word.ToUpperInvariant()).Distinct().Order(StringComparer.Ordinal) })];
    }

    /// <summary>What the answers of all levels in a folder mean.</summary>
    public static IEnumerable<Asset> MakeGlossary(RecipeLine line, Workshop workshop)
    {
        if (workshop.Lexicon is not { } lexicon)
            return [];
        var answers = Words(line, workshop, "answers").Distinct().Order(StringComparer.Ordinal);
        return [ToAsset(line, answers.ToDictionary(word => word, Explain))];

        Definition[] Explain(string word) => [lexicon.Glossary.Find(word) ?? throw line.Error($"Nothing explains '{word}'.")];
    }

    static IEnumerable<string> Words(RecipeLine line, Workshop workshop, string kind) =>
        Directory.EnumerateFiles(workshop.SourceOf(line))
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!.AsArray())
            .SelectMany(level => ((string)level![kind]!).Split('|', StringSplitOptions.RemoveEmptyEntries));

    static Asset ToAsset(RecipeLine line, object content) =>
        new(line.Name + ".json", JsonSerializer.SerializeToUtf8Bytes(content, json));
}
