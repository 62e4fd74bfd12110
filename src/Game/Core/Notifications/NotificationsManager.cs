using Kestrane.Game.Core.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Core.Notifications;

/// <summary>
/// Plans the game's reminders and shows those that fall due while the player looks elsewhere. Callers name a reminder by a type
/// of their choice, by which they cancel it later.
/// </summary>
public sealed class NotificationsManager : StrictSingleton<NotificationsManager>
{
    public const string DEFAULT_CHANNEL_NAME = "All Alerts";

    const string DEBUG_LOG_TAG = "QV Notifications : ";
    const int NoId = -1;

    readonly Dictionary<string, GameNotificationChannel> channels = [];
    readonly Dictionary<int, string> types = [];
    ReminderBanner? banner;
    bool isInitialized;
    bool warnedAboutNonInit;
    bool isWatched = true;

    /// <summary>Tells each notification whose time has come.</summary>
    public Listeners<PlannedNotification> LocalNotificationDelivered { get; } = new();

    public IReadOnlyCollection<GameNotificationChannel> Channels => channels.Values;

    public static bool AreNotificationsEnabled() => NotificationCenter.IsAllowed;

    /// <summary>Runs an action as soon as reminders can be planned; at once when they can already.</summary>
    public static void WhenReady(Action<NotificationsManager> plan)
    {
        if (Available && Instance.isInitialized)
            plan(Instance);
        else
            QVGameManager.Instance.RegisterNotificationInitializationCB(() => plan(Instance));
    }

    public void Initialize(Action? onInitialized, bool autoScheduleNotifications)
    {
        if (isInitialized)
        {
            Log.Info($"{DEBUG_LOG_TAG}NotificationsManager already initialized.");
            return;
        }
        isInitialized = true;
        NotificationCenter.TakeDue(GameTime.UtcNow); // Their time came while the game was closed.
        if (autoScheduleNotifications)
            RequestAndScheduleNotificationPermissions();
        Log.Info($"{DEBUG_LOG_TAG}initialized");
        onInitialized?.Invoke();
    }

    /// <summary>
    /// Asks the player, as the system would. Where they allow notifications already, neither handler is called.
    /// </summary>
    public void RequestNotificationPermissions(Action? grantedHandler = null, Action? refusedHandler = null)
    {
        Log.Info(
            $"[Notifications] RequestNotificationPermissions isInitialized={isInitialized} "
            + $"alreadyEnabled={AreNotificationsEnabled()}");
        if (AreNotificationsEnabled())
            return;
        Log.Info("[Notifications] Requesting notification permission...");
        NativeDialog.OpenDialog(
            "Reminders", "Kestrane would like to send you notifications.", "Allow", "Don't allow", Grant, refusedHandler);

        void Grant()
        {
            NotificationCenter.IsAllowed = true;
            grantedHandler?.Invoke();
            RegisterChannel(
                new GameNotificationChannel(DEFAULT_CHANNEL_NAME, DEFAULT_CHANNEL_NAME, "Default Channel for all alerts"));
            MissYouNotification();
        }
    }

    /// <summary>Plans the reminders, or first asks for the permission unless the game leaves that to a later moment.</summary>
    public void RequestAndScheduleNotificationPermissions()
    {
        if (AreNotificationsEnabled())
            MissYouNotification();
        else if (QVGameManager.Available && !QVGameManager.Instance.DelayNotificationPrompt)
            RequestNotificationPermissions(refusedHandler: () => QVGameManager.Instance.DelayNotificationPrompt = true);
    }

    public void RegisterChannel(params IEnumerable<GameNotificationChannel> added)
    {
        foreach (var channel in added)
        {
            channels[channel.Id] = channel;
            Log.Info($"{DEBUG_LOG_TAG}registered channel : {channel.Name}");
        }
    }

    /// <summary>Plans a notification for a time on the player's clock, or in UTC where its kind says so.</summary>
    public void ScheduleNotification(
        DateTime time, string title, string message, string notificationType, string channelID = "",
            bool alreadyLocalized = false)
    {
        var due = time.Kind == DateTimeKind.Utc ? time : time - (Time.LocalNow - Time.UtcNow);
        if (!alreadyLocalized && LocalizationManager.IsActive)
            (title, message) = (LocalizationManager.Find(title) ?? title, LocalizationManager.Find(message) ?? message);
        title = title.Length > 0 ? title : Game.Options.Product;
        var id = NotificationCenter.Send(channelID.Length > 0 ? channelID : DEFAULT_CHANNEL_NAME, title, message, due);
        Log.Info($"{DEBUG_LOG_TAG}Notification scheduled: {title} - {message} - {due}");
        SetAlarm();
        types[id] = notificationType;
        QVPrefs.SetInt(notificationType, id, forcePlayerPrefs: true); // An id means nothing on the player's other devices.
    }

    public void ScheduleNotification(
        double seconds, string title, string message, string notificationType, string channelID = "",
            bool alreadyLocalized = false) =>
        ScheduleNotification(
            DateTime.SpecifyKind(GameTime.UtcNow.AddSeconds(seconds), DateTimeKind.Utc), title, message, notificationType,
                channelID,
            alreadyLocalized);

    /// <summary>Cancels the notification that was last planned under a type.</summary>
    public void CancelNotification(string notificationType)
    {
        if (QVPrefs.GetInt(notificationType, NoId, forcePlayerPrefs: true) is not NoId and var id)
        {
            CancelNotification(id);
            return;
        }
        Log.Info(
            $"{DEBUG_LOG_TAG}Not cancelling notification; No notification id found for notification type : {notificationType}");
    }

    public void CancelNotification(int notificationId) => NotificationCenter.Cancel(notificationId);

    public void CancelAllNotifications() => NotificationCenter.CancelAll();

    public void DismissAllNotifications() => banner.OrNone()?.Leave();

    /// <summary>Plans the reminders for a player who stays away, counted from now.</summary>
    public void MissYouNotification()
    {
        if (!isInitialized)
        {
            if (!warnedAboutNonInit)
                Log.Warning(
                    $"{DEBUG_LOG_TAG}Notification was attempted to be scheduled, but NotificationsManager is not init yet");
            warnedAboutNonInit = true;
            this.Schedule(5, MissYouNotification);
        }
        else if (!AreNotificationsEnabled())
        {
            Log.Info("Not starting MissYouNotification because notifications aren't enabled");
        }
        else
        {
            Log.Guard("error setting up notifications:", () => ReminderPlan.Schedule(this, ReminderPlan.Messages()));
        }
    }

    /// <summary>The type under which a notification was planned in this run; empty for one of an earlier run.</summary>
    internal string TypeOf(PlannedNotification notification) => types.GetValueOrDefault(notification.Id, "");

    protected override void OnFocus(bool focused)
    {
        isWatched = focused;
        if (focused)
            banner.OrNone()?.Leave(afterSeconds: 4);
    }

    protected override void OnPause(bool paused)
    {
        isWatched = !paused;
        if (paused)
            SetAlarm();
        else
            DismissAllNotifications();
    }

    protected override void OnUpdate()
    {
        if (!isInitialized || GameTime.UtcNow < NotificationCenter.NextDue)
            return;
        foreach (var due in NotificationCenter.TakeDue(GameTime.UtcNow).Where(_ => AreNotificationsEnabled()))
            Deliver(due);
        SetAlarm();
    }

    // A window that is put away runs no frames.
    void SetAlarm() => Game.Host.WakeAfter(NotificationCenter.NextDue - GameTime.UtcNow);

    // A player who is playing needs no reminder to.
    void Deliver(PlannedNotification notification)
    {
        Log.Info($"{DEBUG_LOG_TAG} got notification : {notification.Title}");
        LocalNotificationDelivered.Raise(notification);
        if (isWatched)
            return;
        DismissAllNotifications();
        banner = ReminderBanner.Show(notification);
        Game.Host.Notify(notification.Title, notification.Body);
    }
}
