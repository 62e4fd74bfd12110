using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Kestrane.ContentBuilder;

/// <summary>
/// Gathers the rows of every "strings.xml" into tables for each language of a list, and adds its flag. A file whose root says
/// <c>table="Tut"</c> goes into that table, any other into the general one.
/// </summary>
public static partial class Languages
{
    const string Fragment = "strings.xml";
    const string GeneralTable = "strings";
    const string Default = "EN";

    /// <summary>The tables by their file names, such as "strings-DE".</summary>
    public static Dictionary<string, XElement> Merge(string list, IEnumerable<string> fragments)
    {
        var languages = Load(list).Elements().ToList();
        var tables = languages.ToDictionary(
            head => $"{GeneralTable}-{head.Name}", head => new XElement("strings", head.Attributes()));
        var places = new Places();
        foreach (var file in fragments)
        {
            var rows = Load(file);
            if (rows.DescendantNodes().OfType<XText>().FirstOrDefault() is { } stray)
            {
                var line = ((IXmlLineInfo)stray).LineNumber + stray.Value.TakeWhile(char.IsWhiteSpace).Count(sign => sign == '\n');
                throw new RecipeException($"{file}({line})", "There is text outside of a row.");
            }
            foreach (var row in rows.Elements())
            {
                var place = $"{file}({((IXmlLineInfo)row).LineNumber})";
                places.Claim((string?)row.Attribute("name") ?? throw new RecipeException(place, "A text needs a name."), place);
                foreach (var language in languages)
                {
                    var name = $"{(string?)rows.Attribute("table") ?? GeneralTable}-{language.Name}";
                    tables.TryAdd(name, new("strings"));
                    tables[name].Add(Entry(row, language, place));
                }
            }
        }
        return tables;
    }

    internal static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        var list = workshop.SourceOf(line);
        var flags = Load(list).Elements().Select(language => language.Name.LocalName).SelectMany(code => Pictures.Make(
            line with { Name = $"Flags/{code}", Source = $"circle-flags/lang-{code.ToLowerInvariant()}", Size = 128 }, workshop));
        return flags.Concat(Merge(list, workshop.FindAll(Fragment))
            .Select(table => new Asset($"{line.Name}/{table.Key}.xml", Encoding.UTF8.GetBytes(table.Value.ToString()))));
    }

    // Null for a text that a language which is not enabled yet still lacks.
    static XElement? Entry(XElement row, XElement language, string place)
    {
        var tag = row.Attribute("name")!;
        if ((row.Attribute(language.Name) ?? (language.Name == Default ? tag : null)) is { } text)
            return new("string", tag, new XAttribute("text", FrenchSpace().Replace(text.Value, "\u00A0")), row.Attribute("textGaps"),
                row.Attribute("phraseGaps"));
        return (string?)language.Attribute("isLanguageEnabled") == "false"
            ? null
            : throw new RecipeException(place, $"'{tag.Value}' has no text for {language.Name}.");
    }

    static XElement Load(string file)
    {
        try
        {
            return XElement.Load(file, LoadOptions.SetLineInfo);
        }
        catch (XmlException e)
        {
            throw new RecipeException($"{file}({e.LineNumber})", e.Message);
        }
    }

    // French puts a space between a word and these signs. No line may end there.
    [GeneratedRegex("(?<=«) | (?=[!?:;»])")]
    private static partial Regex FrenchSpace();
}
