/*
 * Asks the player in the game's own dialog first, and requests the notification permission only
 * after a click on Yes.
 */
using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Dormant.Ui.Dialogs;

namespace Kestrane.Game.Dormant.Core.Online.Notifications;

/// <summary>Says what reminders are good for before the system asks.</summary>
[DialogSlot(DialogType.NotificationPermission)]
sealed class NotificationPermissionDialog : YesNoDialog
{
    public NotificationPermissionDialog() =>
        (Title, Message, Picture) = ("Reminders", "Would you like a reminder when a new puzzle or gift is ready?", "Icons/Bell");

    /// <summary>
    /// The base class handles the click before the permission is requested; keep that order when
    /// adding steps.
    /// </summary>
    protected override void OnYesClick()
    {
        base.OnYesClick();
        NotificationsManager.Instance.RequestNotificationPermissions();
    }
}
