using Kestrane.Services;

namespace Kestrane.Game.Core.Pages;

/// <summary>Tells players what is new in their version. There is no page for it yet, so the notes go to the log.</summary>
public static class UpdateNotesController
{
    static readonly PerGame<string> pending = new(() => "");

    /// <summary>Takes the notes from the configuration.</summary>
    public static void CheckAndShowFromRemoteConfig() => pending.Value = ConfigurationService.GetValue("updateNotes");

    /// <summary>Shows what was not shown yet, now that the start is over.</summary>
    public static void ShowPendingStartupUpdateNotes()
    {
        if (!pending.Value.IsNullWhiteSpaceOrEmptyJson())
            Log.Warning($"[UpdateNotes] There is no page yet for {pending.Value}");
        pending.Value = "";
    }
}
