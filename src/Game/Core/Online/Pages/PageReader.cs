using System.Text;
using System.Text.RegularExpressions;
using AngleSharp.Dom;
using AngleSharp.Html.Parser;

namespace Kestrane.Game.Core.Online.Pages;

/// <summary>
/// Reads what the game can show of an HTML text: headings, paragraphs, lists, bold text, links, rules and buttons that send a
/// message. Of anything else it keeps the text; nothing is run or fetched.
/// </summary>
public sealed partial class PageReader
{
    const int MostCharacters = 100_000;
    const int MostBlocks = 200;
    const int MostDepth = 64;
    const string LinkColor = "#6A45C9";

    static readonly HashSet<string> unseen =
        ["head", "script", "style", "template", "iframe", "object", "svg", "noscript", "select"];

    static readonly HashSet<string> paragraphs =
        ["p", "div", "section", "article", "header", "footer", "blockquote", "pre", "ul", "ol", "tr", "dt", "dd"];

    readonly List<PageBlock> blocks = [];
    readonly StringBuilder text = new();
    readonly string language;
    PageBlock current = new(BlockKind.Paragraph);
    bool hasWords;

    PageReader(string language) => this.language = language;

    /// <param name="html">The page.</param>
    /// <param name="language">Of sections with a "lang", those in this language are shown; the English ones if there are
    /// none.</param>
    public static IReadOnlyList<PageBlock> Read(string html, string language = "en")
    {
        using var document = new HtmlParser().ParseDocument(html.Length > MostCharacters ? html[..MostCharacters] : html);
        var isSpoken = document.All.Any(each => string.Equals(LanguageOf(each), language, StringComparison.OrdinalIgnoreCase));
        var reader = new PageReader(isSpoken ? language : "en");
        reader.Visit(document.DocumentElement, depth: 0, before: "", after: "");
        reader.EndBlock();
        return reader.blocks;
    }

    static string? LanguageOf(IElement element) => element.LocalName == "section" ? element.GetAttribute("lang") : null;

    static BlockKind? KindOf(IElement element) => element.LocalName switch
    {
        "h1" => BlockKind.Title,
        "h2" or "h3" or "h4" or "h5" or "h6" => BlockKind.Heading,
        "li" => BlockKind.ListItem,
        var name => paragraphs.Contains(name) ? BlockKind.Paragraph : null,
    };

    // Each run of text carries the tags of all inline elements around it, so a block may end anywhere.
    void Visit(INode node, int depth, string before, string after)
    {
        if (node is IText words)
            AppendText(words, before, after);
        if (node is not IElement element || depth > MostDepth || IsHidden(element) || AddWhole(element))
            return;
        if (element.LocalName is "b" or "strong")
            (before, after) = ($"{before}<b>", $"</b>{after}");
        if (element.LocalName == "a" && element.GetAttribute("href") is { } address)
            (before, after) =
                ($"{before}<link=\"{Uri.EscapeDataString(address)}\"><color={LinkColor}><b>", $"</b></color></link>{after}");
        var kind = KindOf(element);
        if (kind is not null)
            EndBlock(next: new(kind.Value, IsSpaced: element.ClassList.Contains("note-heading-spaced")));
        foreach (var child in element.ChildNodes)
            Visit(child, depth + 1, before, after);
        if (kind is not null)
            EndBlock();
    }

    bool IsHidden(IElement element) =>
        unseen.Contains(element.LocalName) || element.HasAttribute("hidden")
        || LanguageOf(element)?.Equals(language, StringComparison.OrdinalIgnoreCase) == false;

    bool AddWhole(IElement element)
    {
        if (element.LocalName == "br")
        {
            text.Append('\n');
            return true;
        }
        PageBlock? whole = element.LocalName switch
        {
            "hr" => new(BlockKind.Rule),
            "button" => new(BlockKind.Button, Escaped(element.TextContent.Trim()), element.GetAttribute("data-message") ?? ""),
            _ => null,
        };
        if (whole is null)
            return false;
        EndBlock();
        Add(whole);
        return true;
    }

    // The class "lines" keeps line breaks; in a list item it makes an item of each line.
    void AppendText(IText words, string before, string after)
    {
        var keepsLines = words.ParentElement?.ClassList.Contains("lines") == true;
        if (!keepsLines || current.Kind != BlockKind.ListItem)
        {
            Append(words.Data, before, after, keepsLines);
            return;
        }

        foreach (var line in words.Data.Split('\n'))
        {
            Append(line, before, after, keepsLines);
            EndBlock(next: current);
        }
    }

    void Append(string words, string before, string after, bool keepsLines)
    {
        words = (keepsLines ? Blanks() : WhiteSpace()).Replace(words, " ");
        if (!hasWords)
            words = words.TrimStart();
        hasWords |= words.Length > 0;
        if (words.Length > 0)
            text.Append(before).Append(Escaped(words)).Append(after);
    }

    void EndBlock(PageBlock? next = null)
    {
        if (hasWords)
            Add(current with { Text = text.ToString().Trim() });
        text.Clear();
        (current, hasWords) = (next ?? new(BlockKind.Paragraph), false);
    }

    void Add(PageBlock block)
    {
        if (blocks.Count < MostBlocks)
            blocks.Add(block);
    }

    // Labels have no escape, but an empty pair of tags behind a "<" keeps it from beginning one.
    static string Escaped(string words) => words.Replace("<", "<<b></b>");

    [GeneratedRegex(@"[ \t\r\n\f]+")]
    private static partial Regex WhiteSpace();

    [GeneratedRegex(@"[ \t\r\f]+")]
    private static partial Regex Blanks();
}
