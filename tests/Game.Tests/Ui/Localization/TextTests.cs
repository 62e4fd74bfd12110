using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Kestrane.Game.App;
using Kestrane.Game.Core.Ads.House;
using Kestrane.Game.Core.Purchases;

namespace Kestrane.Game.Tests.Ui.Localization;

/// <summary>The texts themselves, as they stand in the content.</summary>
public sealed partial class TextTests : IDisposable
{
    readonly Stage stage = Stage.Start();

    [Fact]
    public void Every_language_says_everything_and_leaves_the_same_gaps()
    {
        // Code fills the gaps of the English texts from left to right.
        Assert.All(Read("Languages/strings-EN").Values, text =>
            Assert.Equal(Gap().Matches(text).Select((_, place) => $"{{{place}}}"), Gap().Matches(text).Select(gap => gap.Value)));

        foreach (var file in Resources.Bundle.Paths(AssetKind.Text).Where(path => path.StartsWith("Languages/")))
        {
            var english = Read(Regex.Replace(file, "-[A-Z]+", "-EN"));
            var texts = Read(file);
            var different = english.Keys.Union(texts.Keys).Where(tag => GapsOf(english, tag) != GapsOf(texts, tag));
            Assert.Empty(different.Select(tag => $"{file}: {tag}"));
        }

        static string? GapsOf(Dictionary<string, string> texts, string tag) =>
            texts.GetValueOrDefault(tag) is { Length: > 0 } text
                ? string.Concat(Gap().Matches(text).Select(gap => gap.Value).Distinct().Order())
                : null;
    }

    [Fact]
    public void Code_uses_every_text_and_no_tag_without_one()
    {
        var tips = Resources.Text("Texts/Tips")!.Split('\n').Select(tip => tip.Replace("\\n", "\n"));
        var products = Store.Catalogue.Select(item => item.ProductID).Concat(GameLinking.Games.Select(game => game.Slogan));
        var reminders = Resources.Text("RemoteConfiguration")!.Split('"');
        var written = LiteralsOf(typeof(GameStart)).Concat(tips).Concat(products).Concat(reminders).ToHashSet();
        var texts = Read("Languages/strings-EN");

        var unused = texts.Where(text => !IsWritten(text.Key) && !IsWritten(text.Value)).Select(text => text.Key).ToList();
        Assert.True(unused.Count == 0, string.Join('\n', unused));
        Assert.DoesNotContain(written, literal => Tag().IsMatch(literal) && !texts.ContainsKey(literal));

        // A text with gaps is written in pieces.
        bool IsWritten(string text) => Gap().Split(text).All(piece => piece == "" || written.Contains(piece));
    }

    public void Dispose() => stage.Dispose();

    static Dictionary<string, string> Read(string file) =>
        XElement.Parse(Resources.Text(file)!).Elements("string")
            .ToDictionary(text => (string)text.Attribute("name")!, text => (string)text.Attribute("text")!);

    static IEnumerable<string> LiteralsOf(Type type)
    {
        using var assembly = new PEReader(File.OpenRead(type.Assembly.Location));
        var code = assembly.GetMetadataReader();
        for (var literal = MetadataTokens.UserStringHandle(1); !literal.IsNil; literal = code.GetNextHandle(literal))
            yield return code.GetUserString(literal);
    }

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Gap();

    [GeneratedRegex("^txt[A-Z]")]
    private static partial Regex Tag();
}
