using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>
/// Plans the game's reminders and shows those that fall due while the player looks elsewhere. Callers name a reminder by a type
/// of their choice, by which they cancel it later.
/// </summary>
public sealed partial class NotificationsManager : StrictSingleton<NotificationsManager>
{
    public const string DEFAULT_CHANNEL_NAME = "All Alerts";

    const string DEBUG_LOG_TAG = "QV Notifications : ";
    const string NotInitialized = $"{DEBUG_LOG_TAG}need to call initialize first.";
    const int NoId = -1;
    const int RetrySeconds = 5;

    readonly Dictionary<string, GameNotificationChannel> channels = [];
    readonly Dictionary<int, string> types = [];
    DesktopNotificationsPlatform platform = null!;
    bool isInitialized;
    bool warnedAboutNonInit;

    /// <summary>Raised with each notification whose time has come.</summary>
    public Listeners<IGameNotification> LocalNotificationDelivered { get; } = new();

    public IGameNotificationsPlatform Platform => platform;

    public static bool AreNotificationsEnabled() => NotificationCenter.IsAllowed;

    /// <summary>Takes the player's choice in the settings. After a refusal the next start does not ask them again.</summary>
    public static void Allow(bool isAllowed)
    {
        NotificationCenter.IsAllowed = isAllowed;
        if (isAllowed)
            WhenReady(static manager => manager.MissYouNotification());
        else
            QVGameManager.Instance.DelayNotificationPrompt = true;
    }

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
        isInitialized = platform.Enabled = true;
        Platform.NotificationReceived.Add(OnNotificationReceived, this);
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
            Platform.DefaultChannelId = DEFAULT_CHANNEL_NAME;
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
        if (!ExpectInitialized())
            return;
        foreach (var channel in added)
        {
            channels[channel.Id] = channel;
            Log.Info($"{DEBUG_LOG_TAG}registered channel : {channel.Name}");
        }
    }

    public IGameNotification CreateNotification()
    {
        ExpectInitialized();
        return Platform.CreateNotification();
    }

    /// <summary>Plans a notification for a time on the player's clock, or in UTC where its kind says so.</summary>
    public void ScheduleNotification(
        DateTime time, string title, string message, string notificationType,
        string channelID = "", bool alreadyLocalized = false)
    {
        var planned = CreateNotification();
        (planned.Title, planned.Body) = (title.Length > 0 ? title : Game.Options.Product, message);
        planned.IsTranslated = !alreadyLocalized;
        planned.Group = channelID.Length > 0 ? channelID : DEFAULT_CHANNEL_NAME;
        planned.DeliveryTime = time.Kind == DateTimeKind.Utc ? time : Time.ToUtc(time);
        Platform.ScheduleNotification(planned);
        Log.Info($"{DEBUG_LOG_TAG}Notification scheduled: {planned.Title} - {planned.Body} - {planned.DeliveryTime}");
        if (planned.Id is not { } id)
            return;
        types[id] = notificationType;
        QVPrefs.SetInt(notificationType, id, forcePlayerPrefs: true); // An id means nothing on the player's other devices.
    }

    public void ScheduleNotification(
        double seconds, string title, string message, string notificationType,
        string channelID = "", bool alreadyLocalized = false)
    {
        var time = DateTime.SpecifyKind(GameTime.UtcNow.AddSeconds(seconds), DateTimeKind.Utc);
        ScheduleNotification(time, title, message, notificationType, channelID, alreadyLocalized);
    }

    /// <summary>Cancels the notification that was last planned under a type.</summary>
    public void CancelNotification(string notificationType)
    {
        if (!isInitialized)
            Log.Info(NotInitialized);
        if (QVPrefs.GetInt(notificationType, NoId, forcePlayerPrefs: true) is not NoId and var id)
        {
            Platform.CancelNotification(id);
            return;
        }
        Log.Info(
            $"{DEBUG_LOG_TAG}Not cancelling notification; No notification id found for notification type : {notificationType}");
    }

    public void DismissNotification(int notificationId)
    {
        ExpectInitialized();
        Platform.DismissNotification(notificationId);
    }

    public void DismissAllNotifications() => Platform.DismissAllDisplayedNotifications();

    /// <summary>Plans the reminders for a player who stays away, counted from now.</summary>
    public void MissYouNotification()
    {
        if (!isInitialized)
        {
            Reschedule(MissYouNotification);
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

    // The platform takes plans from the start, but delivers only once the manager is initialised.
    protected override void OnCreated()
    {
        base.OnCreated();
        platform = Node.Add(new DesktopNotificationsPlatform { Enabled = false });
    }

    // A player is missed from the moment at which they look elsewhere, not from the start of the game.
    protected override void OnFocus(bool focused)
    {
        if (!focused && isInitialized)
            MissYouNotification();
        if (focused)
            Platform.OnForeground();
        else
            Platform.OnBackground();
    }

    protected override void OnPause(bool paused)
    {
        OnFocus(!paused);
        if (!paused)
            DismissAllNotifications();
    }

    // The platform takes plans from the start, so a caller who is early only learns it from the log.
    bool ExpectInitialized()
    {
        if (!isInitialized)
            Log.Error(NotInitialized);
        return isInitialized;
    }

    void Reschedule(Action plan)
    {
        if (!warnedAboutNonInit)
        {
            Log.Warning($"{DEBUG_LOG_TAG}Notification was attempted to be scheduled, but NotificationsManager is not init yet");
            Log.Warning(
                $"{DEBUG_LOG_TAG}We will silently re-attempt scheduling every {RetrySeconds} seconds until it works. "
                + "This warning won't be displayed again this app-open, but if you're concerned, "
                + "check for a log that says Notifications initialized in a few seconds!");
        }

        warnedAboutNonInit = true;
        this.Schedule(RetrySeconds, plan);
    }

    void OnNotificationReceived(IGameNotification notification)
    {
        Log.Info($"{DEBUG_LOG_TAG} got notification : {notification.Title}");
        LocalNotificationDelivered.Raise(notification);
        if (notification.Id is { } id)
            DismissNotification(id);
    }
}
