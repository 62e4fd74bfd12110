namespace Kestrane.Game.Ui.Windows;

/// <content>The game does not call these.</content>
public static partial class NativeDialog
{
    /// <summary>Shows a question with a third, neutral button.</summary>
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

    /// <summary>Shows a message, with a value for the placeholder {0} of the title and of the message.</summary>
    public static SystemDialog OpenDialogFormatted(
        string title, string titleFmt, string message, string messageFmt, string ok, Action? okAction = null) =>
        Open(new(title, message, ok) { Yes = okAction, Values = (titleFmt, messageFmt) });

    /// <summary>Shows a question, with a value for the placeholder {0} of the title and of the message.</summary>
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

    /// <summary>The same with a third, neutral button.</summary>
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
}
