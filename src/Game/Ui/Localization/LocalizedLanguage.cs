using System.Globalization;
using System.Text.RegularExpressions;

namespace Kestrane.Game.Ui.Localization;

/// <summary>A supported language, defined entirely by its file: "strings-DE" for German.</summary>
/// <param name="languageCode">Two capital letters.</param>
/// <param name="open">Opens a file by its name; null when there is no such file.</param>
public sealed partial class LocalizedLanguage(string languageCode, Func<string, TextTable?> open)
{
    readonly TextTable?[] tables = new TextTable?[LocalizationManager.XMLFileKey.Count];
    NumberFormatInfo? numbers;

    public string LanguageCode => languageCode;

    /// <summary>Its English name, which is also what the system calls it.</summary>
    public string LanguageName => Head("language") ?? LanguageCode;

    /// <summary>Its name in the language itself.</summary>
    public string DisplayName => Head("name") ?? LanguageName;

    /// <summary>Its flag's picture.</summary>
    public string LanguageFlag => $"Flags/{LanguageCode}";

    /// <summary>The font for its letters where the game's own fonts lack them, such as "NotoSansJP".</summary>
    public Face? FontAsset => Head("font") is { } font ? new(font) : null;

    /// <summary>Whether players can choose it; an unfinished language can be hidden.</summary>
    public bool IsLanguageEnabled => Head("isLanguageEnabled") != "false";

    /// <summary>Whether bold is suppressed, for scripts that are hard to read in bold.</summary>
    public bool DisableBoldText => Head("disableBoldText") == "true";

    /// <summary>The bundle to download before it can be used; empty if there is none.</summary>
    public string AssetBundleName => Head("bundle") ?? "";

    internal IEnumerable<TextTable> Tables => LocalizationManager.XMLFileKey.Keys.Select(GetTextFile).Append(SMTextFile);

    /// <summary>The second file of the general table, with the texts of the shared framework.</summary>
    TextTable SMTextFile => field ??= open($"SM-{LanguageCode}") ?? TextTable.Empty;

    /// <summary>
    /// The texts of one table; an empty one where the language has none. It is read when it is first asked for.
    /// </summary>
    public TextTable GetTextFile(XMLDatabase database) =>
        tables[(int)database] ??= open($"{LocalizationManager.XMLFileKey[database]}-{LanguageCode}") ?? TextTable.Empty;

    /// <summary>The text of a tag in a table, or null.</summary>
    public string? Find(string tag, XMLDatabase database) =>
        GetTextFile(database).Texts.GetValueOrDefault(tag)
        ?? (database == XMLDatabase.General ? SMTextFile.Texts.GetValueOrDefault(tag) : null);

    /// <summary>Formats numbers such as "1,200" with the language's group separator.</summary>
    internal string WriteNumbers(string text)
    {
        numbers ??= ReadNumbers(Head("number") ?? "1,234,567");
        return LargeNumber()
            .Replace(text, match => decimal.Parse(match.ValueSpan, NumberStyles.AllowThousands).ToString("N0", numbers));
    }

    static NumberFormatInfo ReadNumbers(string example) =>
        new()
        {
            NumberGroupSeparator = Separator().Match(example).Value,
            NumberGroupSizes = [.. Separator().Split(example)[1..].Reverse().Select(group => group.Length)],
        };

    string? Head(string name) => (string?)GetTextFile(XMLDatabase.General).Head.Attribute(name);

    [GeneratedRegex(@"\d{1,3}(,\d{3})+")]
    private static partial Regex LargeNumber();

    [GeneratedRegex(@"\D")]
    private static partial Regex Separator();
}
