using System.Globalization;
using System.Text.RegularExpressions;

namespace Kestrane.Game.Localization;

/// <summary>A language that the game speaks. All about it stands in its file, "strings-DE" for German.</summary>
public sealed partial class LocalizedLanguage
{
    static readonly string[] files = ["strings", "PIS", "Tut", "Data", "Quests", "Notes", "SpecialEvents"];

    readonly TextTable?[] tables;
    readonly NumberFormatInfo numbers = new();

    /// <param name="code">Two capital letters.</param>
    /// <param name="open">Opens a file by its name; none when there is no such file.</param>
    internal LocalizedLanguage(string code, Func<string, TextTable?> open)
    {
        Code = code;
        tables = [.. files.Select(file => open($"{file}-{code}"))];
        var head = tables[0]?.Head;
        Name = (string?)head?.Attribute("language") ?? code;
        DisplayName = (string?)head?.Attribute("name") ?? Name;
        var example = (string?)head?.Attribute("number") ?? "1,234,567";
        numbers.NumberGroupSeparator = Separator().Match(example).Value;
        numbers.NumberGroupSizes = [.. Separator().Split(example)[1..].Reverse().Select(group => group.Length)];
    }

    public string Code { get; }

    /// <summary>Its English name, which is also what the system calls it.</summary>
    public string Name { get; }

    /// <summary>What those call it who speak it.</summary>
    public string DisplayName { get; }

    /// <summary>All tags with their texts.</summary>
    internal IEnumerable<KeyValuePair<string, string>> Texts => tables.OfType<TextTable>().SelectMany(table => table.Texts);

    /// <summary>The text of a tag, or none. The given tables are asked in turn, the general one last.</summary>
    public string? Find(string tag, params ReadOnlySpan<XMLDatabase> databases)
    {
        foreach (var database in databases)
        {
            if (tables[(int)database]?.Texts.GetValueOrDefault(tag) is { } text)
                return text;
        }
        return tables[(int)XMLDatabase.General]?.Texts.GetValueOrDefault(tag);
    }

    /// <summary>Writes the large numbers of a text, "1,200", as the language has them.</summary>
    internal string WriteNumbers(string text) =>
        LargeNumber().Replace(text, match => decimal.Parse(match.ValueSpan, NumberStyles.AllowThousands).ToString("N0", numbers));

    [GeneratedRegex(@"\d{1,3}(,\d{3})+")]
    private static partial Regex LargeNumber();

    [GeneratedRegex(@"\D")]
    private static partial Regex Separator();
}
