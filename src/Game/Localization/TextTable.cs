using System.Xml.Linq;

namespace Kestrane.Game.Localization;

/// <summary>A file of texts, each with its tag: <c>&lt;string name="txtRetry" text="Retry" /&gt;</c>.</summary>
public sealed class TextTable
{
    internal static readonly TextTable Empty = new(new("strings"));

    readonly Dictionary<string, string> texts = [];

    TextTable(XElement root)
    {
        Head = root;
        foreach (var entry in root.Elements("string"))
            texts.TryAdd((string)entry.Attribute("name")!, (string)entry.Attribute("text")!);
    }

    public IReadOnlyDictionary<string, string> Texts => texts;

    /// <summary>What the file says about its language.</summary>
    internal XElement Head { get; }

    internal static TextTable Read(byte[] file) => new(XElement.Load(new MemoryStream(file)));
}
