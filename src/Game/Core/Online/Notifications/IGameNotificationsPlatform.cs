namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>What <see cref="NotificationsManager"/> needs of the system that it runs on.</summary>
public interface IGameNotificationsPlatform
{
    /// <summary>Raised with each notification whose time has come.</summary>
    Listeners<IGameNotification> NotificationReceived { get; }

    /// <summary>The channel of new notifications.</summary>
    string DefaultChannelId { get; set; }

    IGameNotification CreateNotification();

    /// <exception cref="InvalidOperationException">It was not made by <see cref="CreateNotification"/>.</exception>
    void ScheduleNotification(IGameNotification gameNotification);

    /// <summary>Takes one out of the plan.</summary>
    void CancelNotification(int notificationId);

    /// <summary>Takes one off the screen.</summary>
    void DismissNotification(int notificationId);

    void CancelAllScheduledNotifications();

    void DismissAllDisplayedNotifications();

    /// <summary>The one that has brought the player back; null when they have tapped none.</summary>
    IGameNotification? GetLastNotification();

    void OnForeground();

    void OnBackground();
}
