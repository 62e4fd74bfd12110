/*
 * Lists the registered channels and withdraws plans by id; before Initialize, both cancel methods
 * log an error but still pass the call to the platform.
 */
namespace Kestrane.Game.Core.Online.Notifications;

/// <content>What the game does not call.</content>
public sealed partial class NotificationsManager
{
    public IReadOnlyCollection<GameNotificationChannel> Channels => channels.Values;

    public void CancelNotification(int notificationId)
    {
        ExpectInitialized();
        Platform.CancelNotification(notificationId);
    }

    public void CancelAllNotifications()
    {
        ExpectInitialized();
        Platform.CancelAllScheduledNotifications();
    }
}
