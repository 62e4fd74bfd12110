namespace Kestrane.Game.Core.Notifications;

/// <summary>Says what reminders are good for before the system asks.</summary>
[DialogSlot(DialogType.NotificationPermission)]
sealed class NotificationPermissionDialog : YesNoDialog
{
    public NotificationPermissionDialog() =>
        (Title, Message, Picture) = ("Reminders", "Shall we tell you when a new puzzle or a gift is there?", "Icons/Bell");

    protected override void OnYesClick()
    {
        base.OnYesClick();
        NotificationsManager.Instance.RequestNotificationPermissions();
    }
}
