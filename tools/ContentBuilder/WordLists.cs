using System.Text.Encodings.Web;
using System.Text.Json;
using Kestrane.Words;

namespace Kestrane.ContentBuilder;

/// <summary>Makes what the game knows about words; without the packages it knows those of its levels only.</summary>
static class WordLists
{
    static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web)
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>
    /// Every word that letters may spell, in capital letters; at least those that belong to levels in a folder.
    /// </summary>
    public static IEnumerable<Asset> MakeAccepted(RecipeLine line, Workshop workshop) =>
        ToAssets(line, workshop, () =>
        {
            var words = workshop.Lexicon?.Accepted
                ?? Words(line, workshop, "answers").Concat(Words(line, workshop, "validWords"));
            return new { Words = words.Select(word => word.ToUpperInvariant()).Distinct().Order(StringComparer.Ordinal) };
        });

    /// <summary>What the answers of all levels in a folder mean.</summary>
    public static IEnumerable<Asset> MakeGlossary(RecipeLine line, Workshop workshop)
    {
        if (!workshop.Packages.AreComplete)
            return [];
        var answers = Words(line, workshop, "answers").Distinct().Order(StringComparer.Ordinal);
        return ToAssets(line, workshop, () => answers.ToDictionary(word => word, Explain));

        Definition[] Explain(string word) =>
            [workshop.Lexicon!.Glossary.Find(word) ?? throw line.Error($"Nothing explains '{word}'.")];
    }

    static IEnumerable<string> Words(RecipeLine line, Workshop workshop, string kind) =>
        Directory.EnumerateFiles(workshop.SourceOf(line))
            .SelectMany(file => MergedSettings.Load(file).EnumerateArray())
            .SelectMany(level => level.GetProperty(kind).GetString()!.Split('|', StringSplitOptions.RemoveEmptyEntries));

    // Reading the lexicon takes seconds, so it is done only when the levels, the words or the rules for them have changed.
    static Asset[] ToAssets(RecipeLine line, Workshop workshop, Func<object> make)
    {
        var files = new[] { workshop.SourceOf(line), workshop.WordSources.OwnFolder }.SelectMany(Directory.GetFiles).Order();
        var key = $"{line.Section} {workshop.Packages.Edition} {typeof(Lexicon).Module.ModuleVersionId} "
            + string.Concat(files.Select(File.ReadAllText));
        return [new(line.Name + ".json", workshop.Remember(key, () => JsonSerializer.SerializeToUtf8Bytes(make(), json)))];
    }
}
