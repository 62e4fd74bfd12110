using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Kestrane.ContentBuilder;

/// <summary>Gathers the rows of every "strings.xml" into one table for each language of a list, and adds its flag.</summary>
public static class Languages
{
    const string Fragment = "strings.xml";
    const string Default = "EN";

    /// <summary>The table of each language, by its two letters.</summary>
    public static Dictionary<string, XElement> Merge(string list, IEnumerable<string> fragments)
    {
        var tables = Load(list).ToDictionary(head => head.Name.LocalName, head => new XElement("strings", head.Attributes()));
        var places = new Places();
        foreach (var file in fragments)
        {
            foreach (var row in Load(file))
            {
                var place = $"{file}({((IXmlLineInfo)row).LineNumber})";
                var tag = (string?)row.Attribute("name") ?? throw new RecipeException(place, "A text needs a name.");
                places.Claim(tag, place);
                foreach (var (code, table) in tables)
                {
                    if (((string?)row.Attribute(code) ?? (code == Default ? tag : null)) is { } text)
                        table.Add(new XElement("string", row.Attribute("name"), new XAttribute("text", text), row.Attribute("textGaps")));
                    else if ((string?)table.Attribute("isLanguageEnabled") != "false")
                        throw new RecipeException(place, $"'{tag}' has no text for {code}.");
                }
            }
        }
        return tables;
    }

    internal static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop) =>
        Merge(workshop.SourceOf(line), workshop.FindAll(Fragment)).SelectMany(language => Pictures
            .Make(line with { Name = $"Flags/{language.Key}", Source = $"circle-flags/lang-{language.Key.ToLowerInvariant()}", Size = 128 }, workshop)
            .Append(new($"{line.Name}/strings-{language.Key}.xml", Encoding.UTF8.GetBytes(language.Value.ToString()))));

    static IEnumerable<XElement> Load(string file)
    {
        try
        {
            return XElement.Load(file, LoadOptions.SetLineInfo).Elements();
        }
        catch (XmlException e)
        {
            throw new RecipeException($"{file}({e.LineNumber})", e.Message);
        }
    }
}
