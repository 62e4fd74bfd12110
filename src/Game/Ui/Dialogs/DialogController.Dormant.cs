namespace Kestrane.Game.Ui.Dialogs;

/// <content>The game does not call these: its dialogs close themselves.</content>
public sealed partial class DialogController
{
    /// <summary>Whether any dialog is open, even a hidden one.</summary>
    public bool IsDialogShowing() => Current is not null;

    /// <summary>Whether the uppermost dialog is of this type.</summary>
    public bool IsDialogShowing(DialogType type) => Current?.DialogType == type;

    public void CloseCurrentDialog() => Current?.Close();

    /// <summary>Closes the uppermost dialog if it is of this type.</summary>
    public void CloseDialog(DialogType type)
    {
        if (IsDialogShowing(type))
            CloseCurrentDialog();
    }
}
