using Kestrane.Game.Economy;
using Kestrane.Game.Foundation;
using Kestrane.Game.WordGame.ExtraWords;
using Kestrane.Game.WordGame.LevelEnd;
using Kestrane.Game.WordGame.Tutorial;

namespace Kestrane.Game.Dialogs;

/// <summary>
/// Opens the dialogs of a screen and minds what becomes of those that are open already: of several only the uppermost counts,
/// and when it closes the one below it is back.
/// </summary>
public sealed class DialogController : StrictSingleton<DialogController>
{
    readonly List<Dialog> dialogs = [];

    public DialogController() => AutoFlagDDOL = false;

    /// <summary>Raised when the last one closes.</summary>
    public Listeners OnDialogsClosed { get; } = new();

    /// <summary>The uppermost dialog, or none.</summary>
    public Dialog? Current => dialogs.LastOrDefault();

    public bool IsDialogShowing(DialogType? type = null) => Current is { } dialog && (type is null || dialog.Type == type);

    public void ShowDialog(DialogType type, DialogShow show = DialogShow.DontShowIfOthersShowing)
    {
        var dialog = Create(type);
        dialog.Type = type;
        ShowDialog(dialog, show);
    }

    public void ShowDialog(Dialog dialog, DialogShow show)
    {
        if (show == DialogShow.DontShowIfOthersShowing && Current is not null)
            return;
        if (show == DialogShow.ReplaceCurrent)
            Current?.CloseWindow();
        else if (show == DialogShow.Stack)
            Current?.Hide();
        dialogs.Add(dialog);
        dialog.OnClosing.Add(() => Forget(dialog), this);
        dialog.Open();
    }

    /// <summary>Asks the player something.</summary>
    public void ShowYesNoDialog(string title, string message, Action? onYes, Action? onNo, DialogShow show) =>
        ShowDialog(new MessageDialog(title, message, ("Yes", onYes), ("No", onNo)), show);

    /// <summary>Tells the player something; with an answer for "No" it is a question as well.</summary>
    public void ShowOkDialog(string title, string message, Action? onOk, Action? onNo, DialogShow show) =>
        ShowDialog(new MessageDialog(title, message, ("OK", onOk), onNo is null ? null : ("No", onNo)), show);

    public void CloseCurrentDialog() => Current?.CloseWindow();

    /// <summary>Closes the uppermost dialog if it is of this type.</summary>
    public void CloseDialog(DialogType type)
    {
        if (IsDialogShowing(type))
            CloseCurrentDialog();
    }

    static Dialog Create(DialogType type) =>
        type switch
        {
            DialogType.Win => new WinDialog(),
            DialogType.HowtoPlay => new HowToPlayDialog(),
            DialogType.Shop => new ShopDialog(),
            DialogType.ClaimMessage => new ClaimMessageDialog(),
            DialogType.ExtraWord => new ExtraWordDialog(),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };

    void Forget(Dialog dialog)
    {
        var wasCurrent = dialog == Current;
        dialogs.Remove(dialog);
        if (Current is null)
            OnDialogsClosed.Raise();
        else if (wasCurrent)
            Current.Show();
    }
}
