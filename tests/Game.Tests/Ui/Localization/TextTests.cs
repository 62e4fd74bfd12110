/*
 * Checks the content's texts against each other and against the game's code. One test compares the
 * gaps of each language that players can choose with those of the English texts; the other gathers
 * the strings of the game's assembly, the tips, the credits and the bundles' data, and looks for
 * English texts that none of them uses and for tags that have no text. Both read the language
 * files through Read, which maps a tag to its text. The stage is started before a test and
 * disposed after it, as xUnit creates the class anew each time.
 */
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Kestrane.Game.App;
using Kestrane.Game.Testing.Screens;

namespace Kestrane.Game.Tests.Ui.Localization;

/// <summary>The texts themselves, as they stand in the content.</summary>
public sealed partial class TextTests : IDisposable
{
    readonly Stage stage = Stage.Start();

    static Dictionary<string, string> English =>
        Resources.Bundle.Paths(AssetKind.Text).Where(path => path.StartsWith("Languages/") && path.Contains("-EN"))
            .SelectMany(Read).ToDictionary();

    [Fact]
    public void Every_language_says_everything_and_leaves_the_same_gaps()
    {
        // Code fills the gaps of the English texts from left to right.
        Assert.All(English.Values, text =>
            Assert.Equal(Gap().Matches(text).Select((_, place) => $"{{{place}}}"), Gap().Matches(text).Select(gap => gap.Value)));

        // One that players cannot choose yet may lack texts.
        foreach (var file in Resources.Bundle.Paths(AssetKind.Text).Where(path => path.StartsWith("Languages/")
            && LocalizationManager.Languages.Any(language => path.Contains($"-{language.LanguageCode}"))))
        {
            var english = Read(Regex.Replace(file, "-[A-Z]+", "-EN"));
            var texts = Read(file);
            var different = english.Keys.Union(texts.Keys).Where(tag => GapsOf(english, tag) != GapsOf(texts, tag));
            Assert.Empty(different.Select(tag => $"{file}: {tag}"));

            // No line may begin with a sign that French sets apart by a space.
            Assert.DoesNotContain(texts.Values, text => Regex.IsMatch(text, "« | [!?:;»]"));
        }

        // A translation may reorder or repeat gaps, since the sorted, distinct digits are
        // compared: "{1} of {0}" gives "01". A missing or empty text gives null, which differs
        // from the "" of a text without gaps, so a tag that stands on one side alone is reported
        // too.
        static string? GapsOf(Dictionary<string, string> texts, string tag) =>
            texts.GetValueOrDefault(tag) is { Length: > 0 } text
                ? string.Concat(Gap().Matches(text).Select(gap => gap.Value[1]).Distinct().Order())
                : null;
    }

    [Fact]
    public void Code_uses_every_text_and_no_tag_without_one()
    {
        var tips = Resources.Text("Texts/Tips")!.Split('\n').Select(tip => tip.Replace("\\n", "\n"));
        var credits = Resources.Text("Pages/Credits")!.Split('<', '>');
        var written = LiteralsOf(typeof(GameStart)).Concat(tips).Concat(credits).Concat(TextsOfContent()).ToHashSet();
        var texts = English;

        var unused = texts.Where(text => !IsWritten(text.Key) && !IsWritten(text.Value)).Select(text => text.Key).ToList();

        // Those of what sleeps stay when it is deleted.
        Assert.True(unused.Count == 0 || !GameScreen.All.Any(screen => screen.IsAsleep), string.Join('\n', unused));
        Assert.DoesNotContain(written, literal => Tag().IsMatch(literal) && !texts.ContainsKey(literal));

        // A text is written in pieces: around its gaps, and where code chooses one of its words.
        bool IsWritten(string text) =>
            written.Contains(text) || Gap().Split(text).All(part => written.Contains(part) || IsMadeOfLiterals(part));

        // Tries each beginning that is a piece and then does the same with the rest, so "coins"
        // passes when "coin" and "s" are literals. Blank text needs no literal and ends the
        // recursion.
        bool IsMadeOfLiterals(string text) =>
            text.Trim() == ""
            || Enumerable.Range(1, text.Length).Any(length => IsPiece(text[..length]) && IsMadeOfLiterals(text[length..]));

        // Short literals could otherwise spell out almost any text, so one of up to two characters
        // counts when it is "s", has no letter or is itself a tag.
        bool IsPiece(string piece) =>
            written.Contains(piece)
            && (piece.Length > 2 || piece == "s" || !piece.Any(char.IsLetter) || texts.ContainsKey(piece));
    }

    public void Dispose() => stage.Dispose();

    static Dictionary<string, string> Read(string file) =>
        XElement.Parse(Resources.Text(file)!).Elements("string")
            .ToDictionary(text => (string)text.Attribute("name")!, text => (string)text.Attribute("text")!);

    // The names of rooms, tasks, chests and products stand in the data of their bundles.
    static IEnumerable<string> TextsOfContent() =>
        Directory.EnumerateFiles(GameInstance.Current.Options.ContentFolder, "*.bundle", SearchOption.AllDirectories)
            .SelectMany(path =>
        {
            // ToList reads the strings before the bundle is disposed; a lazy query would run after
            // that.
            using var bundle = Bundle.Open(path);
            return bundle.Paths(AssetKind.Text)
                .Where(file => file.EndsWith(".json") && !file.Contains("level", StringComparison.OrdinalIgnoreCase))
                .Except(["Glossary.json", "ExtraWords.json"])
                .SelectMany(file => bundle.Text(file)!.Split('"'))
                .SelectMany(text => text.Split("\\n"))
                .ToList();
        });

    static IEnumerable<string> LiteralsOf(Type type)
    {
        using var assembly = new PEReader(File.OpenRead(type.Assembly.Location));
        var code = assembly.GetMetadataReader();
        // Offset 0 of the user string heap holds the empty entry, so the literals begin at 1.
        for (var literal = MetadataTokens.UserStringHandle(1); !literal.IsNil; literal = code.GetNextHandle(literal))
            yield return code.GetUserString(literal);
    }

    /// <summary>
    /// The format part is a non-capturing group, since Split would return captured text among the
    /// pieces.
    /// </summary>
    [GeneratedRegex(@"\{\d(?::\w+)?\}")]
    private static partial Regex Gap();

    [GeneratedRegex("^txt[A-Z]")]
    private static partial Regex Tag();
}
