namespace Kestrane.Game.Localization;

/// <summary>
/// Dialogs of the system's own kind, in the player's language. Where the tables lack one of the texts all of them stay as they
/// were written: no dialog speaks two languages.
/// </summary>
public static class NativeDialog
{
    /// <param name="title">Its first line.</param>
    /// <param name="message">What it says.</param>
    /// <param name="yes">What its main button says.</param>
    /// <param name="yesAction">What follows on the main button.</param>
    /// <param name="no">What its other button says, if it has one.</param>
    /// <param name="noAction">What follows on the other button.</param>
    /// <param name="cancelable">Whether the player can leave it without an answer.</param>
    /// <param name="overrideLocalization">Whether the texts are translated.</param>
    public static SystemDialog OpenDialog(
        string title,
        string message,
        string yes = "OK",
        Action? yesAction = null,
        string? no = null,
        Action? noAction = null,
        bool cancelable = false,
        bool overrideLocalization = true)
    {
        var isTranslated = overrideLocalization && AreKnown(title, message, yes, no ?? yes);
        var dialog = SystemDialog.Show(title, message, yes, no, cancelable, isVerbatim: !isTranslated);
        dialog.OnClosed.Add(answer =>
        {
            if (answer == DialogAnswer.Yes)
                yesAction?.Invoke();
            else if (answer == DialogAnswer.No)
                noAction?.Invoke();
        });
        return dialog;
    }

    static bool AreKnown(params string[] texts)
    {
        var areKnown = !LocalizationManager.IsActive || texts.All(text => LocalizationManager.Find(text) is not null);
        if (!areKnown)
        {
            Log.Error(
                "Localization Error: Did not find one of the following tags when trying to create a native popup:\n"
                + string.Join('\t', texts.Distinct()));
        }
        return areKnown;
    }
}
