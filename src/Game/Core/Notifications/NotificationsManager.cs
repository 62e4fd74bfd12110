namespace Kestrane.Game.Core.Notifications;

/// <summary>Knows whether the game may remind the player of itself.</summary>
public static class NotificationsManager
{
    const string Key = "notifications_allowed";

    public static bool AreNotificationsEnabled() => QVPrefs.GetBool(Key);

    /// <summary>Asks the player, as the system would, unless they have allowed it before.</summary>
    public static void RequestNotificationPermissions(Action? grantedHandler = null, Action? refusedHandler = null)
    {
        if (AreNotificationsEnabled())
            return;
        NativeDialog.OpenDialog(
            "Reminders",
            "Kestrane would like to send you notifications.",
            "Allow",
            "Don't allow",
            () =>
            {
                QVPrefs.SetBool(Key, true);
                grantedHandler?.Invoke();
            },
            refusedHandler);
    }
}
