using Kestrane.Services.Messaging;

namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>
/// Notifications on a desktop. One that falls due while the player looks elsewhere shows as a banner in the window and goes to
/// the system's notifier; a player who is playing needs no reminder to.
/// </summary>
sealed class DesktopNotificationsPlatform : Component, IGameNotificationsPlatform
{
    const double SecondsToRead = 4;

    (int Id, ReminderBanner? Banner) displayed;
    IGameNotification? tapped;
    bool isWatched = true;

    public Listeners<IGameNotification> NotificationReceived { get; } = new();

    public string DefaultChannelId { get; set; } = "";

    public IGameNotification CreateNotification() => new DesktopGameNotification { Group = DefaultChannelId };

    public void ScheduleNotification(IGameNotification gameNotification)
    {
        if (gameNotification is not DesktopGameNotification own)
            throw new InvalidOperationException("Notification provided to ScheduleNotification isn't a DesktopGameNotification.");
        own.Id = NotificationCenter.Send(own.ToPlanned());
        own.Scheduled = true;
        SetAlarm();
    }

    // Whoever plans one anew may do so in the frame in which the old one is due.
    public void CancelNotification(int notificationId)
    {
        if (Enabled)
            OnUpdate();
        NotificationCenter.Cancel(notificationId);
    }

    public void DismissNotification(int notificationId)
    {
        if (displayed.Id == notificationId)
            DismissAllDisplayedNotifications();
    }

    public void CancelAllScheduledNotifications() => NotificationCenter.CancelAll();

    public void DismissAllDisplayedNotifications() => displayed.Banner.OrNull()?.Leave();

    public IGameNotification? GetLastNotification() => tapped;

    public void OnForeground()
    {
        isWatched = true;
        displayed.Banner.OrNull()?.Leave(SecondsToRead);
    }

    public void OnBackground()
    {
        isWatched = false;
        SetAlarm();
    }

    // What fell due while the game was closed is dropped: the player is here now.
    protected override void OnEnabled() => NotificationCenter.TakeDue(GameTime.UtcNow);

    // A computer that has slept may have missed many.
    protected override void OnUpdate()
    {
        var now = GameTime.UtcNow;
        if (now >= NotificationCenter.NextDue && NotificationCenter.TakeDue(now)[^1] is var due && NotificationCenter.IsAllowed)
            Deliver(DesktopGameNotification.Of(due));
        if (!isWatched)
            SetAlarm();
    }

    // A minimised window runs no frames. Its alarm does not follow the date, so each frame sets it anew.
    void SetAlarm() => Game.Host.WakeAfter(NotificationCenter.NextDue - GameTime.UtcNow);

    void Deliver(DesktopGameNotification notification)
    {
        NotificationReceived.Raise(notification);
        if (isWatched)
            return;
        DismissAllDisplayedNotifications();
        displayed = (notification.Id!.Value, ReminderBanner.Show(notification, onTap: () => tapped = notification));
        Game.Host.Notify(notification.Title, notification.Body);
    }
}
