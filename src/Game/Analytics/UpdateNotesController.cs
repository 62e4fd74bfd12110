using Kestrane.Game.Foundation;
using Kestrane.Services;

namespace Kestrane.Game.Analytics;

/// <summary>Tells players what is new in their version. There is no page for it yet, so the notes go to the log.</summary>
public static class UpdateNotesController
{
    static readonly PerGame<Notes> notes = new(() => new());

    /// <summary>Takes the notes from the configuration.</summary>
    public static void CheckAndShowFromRemoteConfig() => notes.Value.Pending = ConfigurationService.GetValue("updateNotes");

    /// <summary>Shows what was not shown yet, now that the start is over.</summary>
    public static void ShowPendingStartupUpdateNotes()
    {
        if (!notes.Value.Pending.IsNullWhiteSpaceOrEmptyJson())
            Log.Warning($"[UpdateNotes] There is no page yet for {notes.Value.Pending}");
        notes.Value.Pending = "";
    }

    sealed class Notes
    {
        public string Pending { get; set; } = "";
    }
}
