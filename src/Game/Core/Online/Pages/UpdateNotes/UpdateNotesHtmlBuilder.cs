using System.Net;

namespace Kestrane.Game.Core.Online.Pages.UpdateNotes;

/// <summary>
/// Makes the page of update notes from its three templates. The notes' texts go in last, so nothing in them counts as a
/// placeholder.
/// </summary>
public static class UpdateNotesHtmlBuilder
{
    public const string OkayMessage = "standardmodules-update-notes-okay";

    const string MouseDragScrollScale = "0.55";

    /// <exception cref="FileNotFoundException">A template is missing.</exception>
    public static string Build(IEnumerable<UpdateNoteContent?> contents) => Template("Page")
        .Replace("{{OKAY_MESSAGE}}", OkayMessage)
        .Replace("{{DRAG_SCROLL_SCALE}}", MouseDragScrollScale)
        .Replace("{{NOTES_HTML}}", string.Concat(contents.OfType<UpdateNoteContent>().Select(Note)));

    static string Note(UpdateNoteContent content)
    {
        var news = Section("What's new:", content.New, isSpaced: false);
        var details = news + Section("Bug fixes:", content.Bugs, isSpaced: news.Length > 0);
        var summary = Encoded(Translated(content.Summary));
        return Template("Note").Replace("{{DETAILS_HTML}}", details).Replace("{{SUMMARY}}", summary);
    }

    static string Section(string heading, string? body, bool isSpaced) =>
        body.IsNullWhiteSpaceOrEmptyJson() ? "" : Template("Section")
        .Replace("{{SPACING_CLASS}}", isSpaced ? " note-heading-spaced" : "")
        .Replace("{{HEADING}}", Encoded(Translated(heading)))
        .Replace("{{BODY}}", Encoded(Translated(body)));

    // A line that came later than this build's texts stays as it was written.
    static string Translated(string? text) =>
        string.Join('\n', (text ?? "").Split('\n').Select(line => LocalizationManager.Find(line) ?? line));

    static string Encoded(string? text) => WebUtility.HtmlEncode(text ?? "").Replace("{", "&#123;");

    static string Template(string kind)
    {
        var path = $"UpdateNotes/Templates/UpdateNotes{kind}Template";
        return Resources.Text(path) ?? throw new FileNotFoundException($"Missing update notes template resource: {path}");
    }
}
