namespace Kestrane.Game.Ui.Dialogs;

/// <summary>
/// Opens a screen's dialogs and keeps them on a stack: only the top one is active, and closing it restores the one below.
/// </summary>
public sealed partial class DialogController : StrictSingleton<DialogController>
{
    readonly List<Dialog> dialogs = [];

    public DialogController() => AutoFlagDDOL = false;

    /// <summary>The factory for each dialog type.</summary>
    public Func<Dialog>?[] BaseDialogs { get; } = DialogTemplates.Gather(rebranded: false);

    /// <summary>The factories that replace them in the new look.</summary>
    public Func<Dialog>?[] RebrandedDialogs { get; } = DialogTemplates.Gather(rebranded: true);

    /// <summary>Whether the player has the new look.</summary>
    public Func<bool> IsRebranded { get; init; } = () => true;

    /// <summary>Raised with every dialog that is shown or restored.</summary>
    public Listeners<Dialog> OnDialogsOpened { get; } = new();

    /// <summary>Raised when the last one closes.</summary>
    public Listeners OnDialogsClosed { get; } = new();

    /// <summary>The top dialog, or null.</summary>
    public Dialog? Current => dialogs.LastOrDefault();

    public void ShowDialog(DialogType type, DialogShow show = DialogShow.DONT_SHOW_IF_OTHERS_SHOWING)
    {
        if (GetDialog(type) is { } dialog)
            ShowDialog(dialog, show);
    }

    public void ShowDialog(Dialog dialog, DialogShow show)
    {
        if (show == DialogShow.DONT_SHOW_IF_OTHERS_SHOWING && Current is not null)
            return;
        if (show == DialogShow.REPLACE_CURRENT)
            Current?.Close();
        else if (show == DialogShow.STACK && Current is { } below && WindowAbove(below) is null)
            below.Hide(); // One that is covered stays, or it would come back on top of what covers it.
        if (show != DialogShow.SHOW_PREVIOUS)
        {
            dialogs.Add(dialog);
            dialog.OnDialogClosed.Add(OnOneDialogClosed, this);
        }
        dialog.Show();
        OnDialogsOpened.Raise(dialog);
    }

    /// <summary>Whether there is a dialog of this type at all.</summary>
    public bool HasDialog(DialogType type) => (RebrandedDialogs[(int)type] ?? BaseDialogs[(int)type]) is not null;

    /// <summary>Creates a dialog without showing it, so that the caller can set it up first.</summary>
    /// <returns>Null where no class serves the type.</returns>
    public Dialog? GetDialog(DialogType type)
    {
        if ((uint)type >= BaseDialogs.Length)
        {
            Log.Error($"[DialogController] Missing base dialog slot for {type}");
            return null;
        }
        if (((IsRebranded() ? RebrandedDialogs[(int)type] : null) ?? BaseDialogs[(int)type]) is not { } template)
        {
            Log.Error($"[DialogController] Dialog {type} has no template assigned.");
            return null;
        }
        var dialog = template();
        dialog.DialogType = type;
        return dialog;
    }

    /// <summary>Shows a message in the 2026 style; with a "No" action it becomes a question.</summary>
    public void ShowOkDialog2026(
        string title, string message, Action? onOk, Action? onNo, DialogShow show, bool isOkCostly = false)
    {
        if (GetDialog(DialogType.Ok2026) is OkDialog2026 dialog)
        {
            (dialog.OnOk, dialog.OnNo, dialog.IsOkCostly) = (onOk, onNo, isOkCostly);
            dialog.SetNoButtonVisible(onNo is not null);
            ShowMessage(dialog, title, message, show);
        }
    }

    static QVWindow? WindowAbove(QVWindow window) =>
        QVModal.OpenModals.SkipWhile(other => other != window).Skip(1).OfType<QVWindow>()
            .FirstOrDefault(other => other.IsShowing);

    void ShowMessage(Dialog dialog, string title, string message, DialogShow show)
    {
        (dialog.Title, dialog.Message) = (title, message);
        ShowDialog(dialog, show);
    }

    // Closing a dialog below the top one does not affect the top one.
    void OnOneDialogClosed(Dialog dialog)
    {
        var wasCurrent = dialog == Current;
        dialogs.Remove(dialog);
        if (Current is null)
            OnDialogsClosed.Raise();
        else if (wasCurrent)
            RestoreAfter(dialog, Current);
    }

    // A window that has opened above the closing dialog, such as the thanks for a purchase, must not be covered.
    void RestoreAfter(QVWindow closing, Dialog previous)
    {
        if (WindowAbove(closing) is { } next && !previous.IsShowing)
            next.OnClosing.Add(() => RestoreAfter(next, previous), this);
        else if (previous == Current)
            ShowDialog(previous, DialogShow.SHOW_PREVIOUS);
    }
}
