namespace Kestrane.Game.Ui.Windows;

/// <summary>
/// System-style dialogs in the player's language; texts are given in English or as tags. If one text has no translation none
/// is translated, so that a dialog never mixes languages.
/// </summary>
public static partial class NativeDialog
{
    /// <summary>Shows a message.</summary>
    public static SystemDialog OpenDialog(
        string title, string message, string ok = "OK", Action? okAction = null, bool overrideLocalization = true) =>
        Open(new(title, message, ok) { Yes = okAction }, overrideLocalization);

    /// <summary>Shows a question.</summary>
    /// <param name="title">The title.</param>
    /// <param name="message">The message.</param>
    /// <param name="yes">The main button's text.</param>
    /// <param name="no">The other button's text.</param>
    /// <param name="yesAction">Called for the main button.</param>
    /// <param name="noAction">Called for the other button.</param>
    /// <param name="cancelable">Whether the player can leave it without an answer.</param>
    /// <param name="overrideLocalization">Whether the texts are translated.</param>
    public static SystemDialog OpenDialog(
        string title,
        string message,
        string yes,
        string no,
        Action? yesAction = null,
        Action? noAction = null,
        bool cancelable = false,
        bool overrideLocalization = true) =>
        Open(
            new(title, message, yes, no) { Yes = yesAction, No = noAction, IsCancelable = cancelable },
            overrideLocalization);

    static SystemDialog Open(Question asked, bool isTranslated = true)
    {
        isTranslated = isTranslated && LocalizationManager.IsActive && AreKnown(asked.Texts);
        var (title, message) = (asked.Title, asked.Message);
        if (isTranslated && asked.Values is var (titleFmt, messageFmt))
            (title, message) = (Fill(title, titleFmt), Fill(message, messageFmt));
        var dialog = SystemCard.Show(
            title, message, asked.Accept, asked.Decline, asked.Between, asked.IsCancelable, isVerbatim: !isTranslated);
        dialog.OnClosed.Add(answer => (answer switch
        {
            DialogAnswer.Yes => asked.Yes,
            DialogAnswer.Neutral => asked.Neutral,
            DialogAnswer.No => asked.No,
            _ => null,
        })?.Invoke());
        return dialog;
    }

    static string Fill(string tag, string value) => Phrases.Fill(LocalizationManager.Find(tag)!, [value]);

    static bool AreKnown(string[] texts)
    {
        var areKnown = texts.All(text => LocalizationManager.Find(text) is not null);
        if (!areKnown)
        {
            Log.Error(
                "Localization Error: Did not find one of the following tags when trying to create a native popup:\n"
                + string.Join('\t', texts));
        }
        return areKnown;
    }

    sealed record Question(string Title, string Message, string Accept, string? Decline = null, string? Between = null)
    {
        public Action? Yes { get; init; }

        public Action? Neutral { get; init; }

        public Action? No { get; init; }

        public bool IsCancelable { get; init; }

        /// <summary>The placeholder values of the title and the message.</summary>
        public (string Title, string Message)? Values { get; init; }

        public string[] Texts => [.. new[] { Title, Message, Accept, Between, Decline }.OfType<string>()];
    }
}
