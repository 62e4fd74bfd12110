/*
 * Adds a question and a plain message to DialogController. Both fetch the dialog of their type,
 * fill in its texts and actions, and only then show it.
 */
namespace Kestrane.Game.Dormant.Ui.Dialogs;

/// <summary>Shows messages in the classic style; the game uses <see cref="DialogController.ShowOkDialog2026"/> instead.</summary>
public static class ClassicMessages
{
    extension(DialogController dialogs)
    {
        /// <summary>Shows a question.</summary>
        public void ShowYesNoDialog(string title, string message, Action? onYes, Action? onNo, DialogShow show)
        {
            // If the controller returns null or another type of dialog, nothing is shown and
            // neither action is called.
            if (dialogs.GetDialog(DialogType.YesNo) is YesNoDialog dialog)
            {
                (dialog.Title, dialog.Message, dialog.OnYes, dialog.OnNo) = (title, message, onYes, onNo);
                dialogs.ShowDialog(dialog, show);
            }
        }

        /// <summary>Shows a message.</summary>
        public void ShowOkDialog(string title, string message, Action? onOk, DialogShow show)
        {
            if (dialogs.GetDialog(DialogType.Ok) is OkDialog dialog)
            {
                (dialog.Title, dialog.Message, dialog.OnOk) = (title, message, onOk);
                dialogs.ShowDialog(dialog, show);
            }
        }
    }
}
