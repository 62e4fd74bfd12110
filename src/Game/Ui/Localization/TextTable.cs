using System.Xml.Linq;

namespace Kestrane.Game.Ui.Localization;

/// <summary>A file of texts, each with its tag: <c>&lt;string name="txtRetry" text="Retry" /&gt;</c>.</summary>
public sealed class TextTable
{
    internal static readonly TextTable Empty = new(new("strings"));

    readonly Dictionary<string, string> texts = [];
    readonly Dictionary<string, string> textGaps = [];

    TextTable(XElement root)
    {
        Head = root;
        foreach (var entry in root.Elements("string"))
        {
            var tag = (string)entry.Attribute("name")!;
            if (texts.TryAdd(tag, (string)entry.Attribute("text")!) && (string?)entry.Attribute("textGaps") is { } gaps)
                textGaps[tag] = gaps;
        }
    }

    public IReadOnlyDictionary<string, string> Texts => texts;

    /// <summary>The root element, whose attributes describe the language.</summary>
    internal XElement Head { get; }

    /// <summary>The indexes of the placeholders that accept text, such as "0 2".</summary>
    internal string TextGapsOf(string tag) => textGaps.GetValueOrDefault(tag, "");

    internal static TextTable Read(byte[] file) => new(XElement.Load(new MemoryStream(file)));
}
