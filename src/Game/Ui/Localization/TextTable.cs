using System.Xml.Linq;

namespace Kestrane.Game.Ui.Localization;

/// <summary>A file of texts, each with its tag: <c>&lt;string name="txtRetry" text="Retry" /&gt;</c>.</summary>
public sealed class TextTable
{
    internal static readonly TextTable Empty = new(new("strings"));

    readonly Dictionary<string, string> texts = [];
    readonly Dictionary<string, string> textGaps = [];
    readonly Dictionary<string, string> phraseGaps = [];

    TextTable(XElement root)
    {
        Head = root;
        foreach (var entry in root.Elements("string"))
        {
            var tag = (string)entry.Attribute("name")!;
            if (!texts.TryAdd(tag, (string)entry.Attribute("text")!))
                continue;
            textGaps[tag] = (string?)entry.Attribute("textGaps") ?? "";
            phraseGaps[tag] = (string?)entry.Attribute("phraseGaps") ?? "";
        }
    }

    public IReadOnlyDictionary<string, string> Texts => texts;

    /// <summary>The root element, whose attributes describe the language.</summary>
    internal XElement Head { get; }

    /// <summary>The indexes of the placeholders that accept names and words, such as "0 2". These stand as they are.</summary>
    internal string TextGapsOf(string tag) => textGaps.GetValueOrDefault(tag, "");

    /// <summary>The indexes of the placeholders that accept another phrase, which is translated too.</summary>
    internal string PhraseGapsOf(string tag) => phraseGaps.GetValueOrDefault(tag, "");

    internal static TextTable Read(byte[] file) => new(XElement.Load(new MemoryStream(file)));
}
