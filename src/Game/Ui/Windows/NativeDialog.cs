namespace Kestrane.Game.Ui.Windows;

/// <summary>
/// Dialogs of the system's own kind, in the player's language: texts are given in English or as tags. Where the tables lack one
/// of them all stay as they were written: no dialog speaks two languages.
/// </summary>
public static class NativeDialog
{
    /// <summary>Says something.</summary>
    public static SystemDialog OpenDialog(
        string title, string message, string ok = "OK", Action? okAction = null, bool overrideLocalization = true) =>
        Open(new(title, message, ok) { Yes = okAction }, overrideLocalization);

    /// <summary>Asks something.</summary>
    /// <param name="title">Its first line.</param>
    /// <param name="message">What it says.</param>
    /// <param name="yes">What its main button says.</param>
    /// <param name="no">What its other button says.</param>
    /// <param name="yesAction">What follows on the main button.</param>
    /// <param name="noAction">What follows on the other button.</param>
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

    /// <summary>Asks something that can also be left open.</summary>
    public static SystemDialog OpenDialog(
        string title,
        string message,
        string accept,
        string neutral,
        string decline,
        Action? acceptAction = null,
        Action? neutralAction = null,
        Action? declineAction = null) =>
        Open(new(title, message, accept, decline, neutral) { Yes = acceptAction, Neutral = neutralAction, No = declineAction });

    /// <summary>As above, with a value for the gap {0} of the title and one for that of the message.</summary>
    public static SystemDialog OpenDialogFormatted(
        string title, string titleFmt, string message, string messageFmt, string ok, Action? okAction = null) =>
        Open(new(title, message, ok) { Yes = okAction, Values = (titleFmt, messageFmt) });

    /// <summary>As above, with a value for the gap {0} of the title and one for that of the message.</summary>
    public static SystemDialog OpenDialogFormatted(
        string title,
        string titleFmt,
        string message,
        string messageFmt,
        string yes,
        string no,
        Action? yesAction = null,
        Action? noAction = null,
        bool cancelable = false) =>
        Open(new(title, message, yes, no)
        {
            Yes = yesAction,
            No = noAction,
            IsCancelable = cancelable,
            Values = (titleFmt, messageFmt),
        });

    /// <summary>As above, with a value for the gap {0} of the title and one for that of the message.</summary>
    public static SystemDialog OpenDialogFormatted(
        string title,
        string titleFmt,
        string message,
        string messageFmt,
        string accept,
        string neutral,
        string decline,
        Action? acceptAction = null,
        Action? neutralAction = null,
        Action? declineAction = null) =>
        Open(new(title, message, accept, decline, neutral)
        {
            Yes = acceptAction,
            Neutral = neutralAction,
            No = declineAction,
            Values = (titleFmt, messageFmt),
        });

    /// <summary>Lets the player choose a day.</summary>
    /// <param name="year">The year that it begins with.</param>
    /// <param name="month">The month that it begins with, from 1 on.</param>
    /// <param name="day">The day that it begins with.</param>
    /// <param name="onChange">Hears of every change.</param>
    /// <param name="onClose">Hears what was chosen in the end.</param>
    public static void OpenDatePicker(
        int year, int month, int day, Action<DateTime>? onChange, Action<DateTime>? onClose = null) =>
        new DatePicker(new(year, month, day)) { OnChange = onChange, OnClose = onClose }.Open();

    /// <summary>Lets the player choose a time of day, beginning with the present one.</summary>
    public static void OpenTimePicker(Action<DateTime>? onChange, Action<DateTime>? onClose = null) =>
        new TimePicker(Time.LocalNow) { OnChange = onChange, OnClose = onClose }.Open();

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

        /// <summary>What the gaps of the title and the message are filled with.</summary>
        public (string Title, string Message)? Values { get; init; }

        public string[] Texts => [.. new[] { Title, Message, Accept, Between, Decline }.OfType<string>()];
    }
}
