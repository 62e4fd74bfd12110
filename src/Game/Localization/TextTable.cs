using System.Xml.Linq;

namespace Kestrane.Game.Localization;

/// <summary>A file of texts, each with its tag: <c>&lt;string name="txtRetry" text="Retry" /&gt;</c>.</summary>
sealed class TextTable
{
    readonly Dictionary<string, string> texts = [];

    TextTable(XElement root)
    {
        Head = root;
        foreach (var entry in root.Elements("string"))
            texts.TryAdd((string)entry.Attribute("name")!, (string)entry.Attribute("text")!);
    }

    /// <summary>What the file says about its language.</summary>
    public XElement Head { get; }

    public IReadOnlyDictionary<string, string> Texts => texts;

    public static TextTable Read(byte[] file) => new(XElement.Load(new MemoryStream(file)));
}
