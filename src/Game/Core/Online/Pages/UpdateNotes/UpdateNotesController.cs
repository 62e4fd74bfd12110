/*
 * Picks the update notes that fit the running version out of remote JSON and shows them in one
 * window. CheckAndShow fills the pending list, OfferPendingNotes holds it back until startup has
 * ended, and ShowPendingStartupUpdateNotes drops acknowledged notes and queues ShowNotes. Closing
 * the window stores the shown keys in the preferences and empties the list. Pending notes and
 * window are kept per game, and a list that did not get its turn can be offered again.
 */
using System.Text.Json;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.RemoteConfig;

namespace Kestrane.Game.Core.Online.Pages.UpdateNotes;

/// <summary>Tells players once what is new in the latest versions, when the start is over.</summary>
public static class UpdateNotesController
{
    const string RemoteConfigKey = "updateNotes";
    const string AcknowledgedVersionsPrefKey = "UpdateNotesAcknowledgedVersions";
    const string TutorialCompletePrefKey = "tutorial_complete";
    const int MaxRelevantNotes = 3;
    /// <summary>
    /// Must not be below MaxRelevantNotes: with room for fewer keys, a note just closed would be
    /// forgotten and shown again.
    /// </summary>
    const int MaxAcknowledgedVersions = 3;

    static readonly PerGame<List<UpdateNote>> pending = new(() => []);
    static readonly PerGame<PageWindow?> window = new(() => null);

    static bool IsShowing => window.Value is { IsShowing: true };

    // To a new player everything is new.
    static bool ShouldAcknowledgeWithoutShowing => SaveFileManager.IsLoaded && QVPrefs.GetInt(TutorialCompletePrefKey) != 1;

    public static void CheckAndShowFromRemoteConfig() =>
        CheckAndShow(ConfigurationService.GetValue(RemoteConfigKey), QVGameManager.AppVersion);

    public static void CheckAndShow(string? updateNotesJson, string currentVersion)
    {
        // No new list is taken while the window is open, since closing it empties the pending
        // list.
        if (IsShowing)
            return;
        pending.Value = GetEligibleNotes(updateNotesJson, currentVersion);
        OfferPendingNotes();
    }

    /// <summary>Once the start is over. Notes whose turn did not come before their scene ended are still pending.</summary>
    public static void OfferPendingNotes()
    {
        if (QVGameManager.Available && QVGameManager.Instance.LoadingStage == LoadingStage.EndOfStartup)
            ShowPendingStartupUpdateNotes();
    }

    // What was acknowledged is looked up only here, when the saves that tell it have loaded.
    public static void ShowPendingStartupUpdateNotes()
    {
        if (IsShowing || pending.Value.Count == 0)
            return;
        var acknowledged = LoadAcknowledgedVersions();
        // Compares the keys as text, so "2.5" and "2.5.0" are acknowledged separately although
        // both parse to the same version.
        pending.Value.RemoveAll(note => acknowledged.Contains(note.VersionKey));
        // A player still in the tutorial has the notes stored as acknowledged at once, so they do
        // not turn up after it.
        if (ShouldAcknowledgeWithoutShowing)
            SaveAcknowledgedVersions(pending.Value);
        else if (pending.Value.Count > 0)
            PopupQueue.Add(PopupTurn.UpdateNotes, ShowNotes);
    }

    [DebugOption("Pages")]
    static void ShowUpdateNotes()
    {
        // Goes past the acknowledged keys, the startup stage and the queue, so notes already read
        // can be seen again.
        pending.Value = GetEligibleNotes(ConfigurationService.GetValue(RemoteConfigKey), QVGameManager.AppVersion);
        ShowNotes();
    }

    /// <summary>The newest few that are not newer than the game, the oldest first.</summary>
    static List<UpdateNote> GetEligibleNotes(string? json, string currentVersion)
    {
        if (json.IsNullWhiteSpaceOrEmptyJson())
            return [];
        if (UpdateNoteVersion.Parse(currentVersion) is not { } current)
        {
            Log.Warning($"[UpdateNotes] Could not parse current app version '{currentVersion}'.");
            return [];
        }
        // With game 2.5 and notes 2.2 to 2.6, 2.6 is dropped, 2.5, 2.4 and 2.3 are taken, and the
        // last sort puts 2.3 first.
        return [.. Read<Dictionary<string, UpdateNoteContent?>>(json, "updateNotes JSON")
            .Select(entry => TryCreateUpdateNote(entry.Key, entry.Value))
            .OfType<UpdateNote>()
            .Where(note => note.Version.CompareTo(current) <= 0)
            .OrderByDescending(note => note.Version)
            .Take(MaxRelevantNotes)
            .OrderBy(note => note.Version)];
    }

    static UpdateNote? TryCreateUpdateNote(string versionKey, UpdateNoteContent? content)
    {
        if (versionKey.IsNullWhiteSpaceOrEmptyJson() || content is null || content.HasNoDisplayText())
            return null;
        if (UpdateNoteVersion.Parse(versionKey) is { } version)
            return new(versionKey.Trim(), version, content);
        Log.Warning($"[UpdateNotes] Ignoring update note with invalid version key '{versionKey}'.");
        return null;
    }

    static void ShowNotes()
    {
        if (IsShowing || pending.Value is not [_, ..] notes)
            return;
        try
        {
            window.Value = UpdateNotesWebView.LoadHTML(() => UpdateNotesHtmlBuilder.Build(notes.Select(note => note.Content)));
        }
        catch (FileNotFoundException e)
        {
            Log.Warning($"[UpdateNotes] Could not open update notes webview: {e.Message}");
        }
        // Nothing opens while the game is paused or when a template is missing; the notes then
        // stay pending and unacknowledged.
        if (window.Value is not { IsShowing: true } shown)
            return;
        // Hangs on the closing and not on the button's message, which only closes the window and
        // so leads here too.
        shown.OnClosing.Add(() => SaveAcknowledgedVersions(notes));
        shown.View.OnMessage.Add(message =>
        {
            if (message == UpdateNotesHtmlBuilder.OkayMessage)
                shown.CloseWindow();
        });
    }

    static List<string> LoadAcknowledgedVersions() =>
        Read<List<string>>(QVPrefs.GetString(AcknowledgedVersionsPrefKey, "[]"), "acknowledged versions");

    static void SaveAcknowledgedVersions(List<UpdateNote> notes)
    {
        // Stored "2.5", "2.4" and "2.3" joined with "2.6" leave "2.6", "2.5" and "2.4". Keys that
        // hold no version are dropped before the sort.
        var newest = LoadAcknowledgedVersions()
            .Union(notes.Select(note => note.VersionKey))
            .Where(key => UpdateNoteVersion.Parse(key) is not null)
            .OrderByDescending(UpdateNoteVersion.Parse)
            .Take(MaxAcknowledgedVersions);
        QVPrefs.SetString(AcknowledgedVersionsPrefKey, Json.Write(newest));
        pending.Value = [];
    }

    static T Read<T>(string? json, string what)
        where T : new()
    {
        try
        {
            // The JSON text null becomes an empty value, as unreadable JSON does below, so callers
            // need no null check.
            return Json.Read<T>(json) ?? new();
        }
        catch (JsonException e)
        {
            Log.Warning($"[UpdateNotes] Could not parse {what}: {e.Message}");
            return new();
        }
    }

    sealed record UpdateNote(string VersionKey, UpdateNoteVersion Version, UpdateNoteContent Content);
}
