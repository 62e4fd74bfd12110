/*
 * Holds the texts of one update note as read from JSON, where a missing field stays null.
 */
using System.Text.Json.Serialization;

namespace Kestrane.Game.Core.Online.Pages.UpdateNotes;

/// <summary>What the remote config says about one version.</summary>
public sealed record UpdateNoteContent(
    [property: JsonPropertyName("summary")] string? Summary = null,
    [property: JsonPropertyName("new")] string? New = null,
    [property: JsonPropertyName("bugs")] string? Bugs = null)
{
    /// <summary>
    /// One usable text among the three is enough for the note to be kept.
    /// </summary>
    public bool HasNoDisplayText() => new[] { Summary, New, Bugs }.All(text => text.IsNullWhiteSpaceOrEmptyJson());
}
