/*
 * Prepares notifications in one routine: it initializes the notifications manager, registers the
 * channels, waits for permission and then polls for push messages. InitNotification starts it, and
 * settingUpNotifications keeps it from starting twice. Scheduling does not depend on the later
 * steps: the manager reports through OnNotificationInitialized, which runs the registered
 * callbacks, while the routine may still be waiting for the player to enable notifications.
 */
using System.Collections;
using Kestrane.Game.Core.Online.Notifications;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>Sets up notifications, late in startup.</content>
public abstract partial class QVGameManager<T>
{
    Routine? settingUpNotifications;

    /// <summary>Raised once, when notifications can be scheduled.</summary>
    public Listeners OnNotificationInitializedCB { get; } = new();

    /// <summary>Keeps startup from asking for the notification permission. Set permanently once the player has refused.</summary>
    public bool DelayNotificationPrompt
    {
        get => QVPrefs.GetBool("DelayNotificationPrompt", forcePlayerPrefs: true);
        set => QVPrefs.SetBool("DelayNotificationPrompt", value, forcePlayerPrefs: true);
    }

    /// <summary>Calls back once notifications can be scheduled. A callback registered after that is never called.</summary>
    public void RegisterNotificationInitializationCB(Action callback) => OnNotificationInitializedCB.Add(callback);

    /// <summary>
    /// The field is never cleared, so further calls do nothing, even after the routine has ended
    /// early because the manager was unavailable.
    /// </summary>
    protected virtual void InitNotification() => settingUpNotifications ??= RunCoroutine(SetUpNotifications());

    protected virtual void RegisterAndroidNotificationChannel() =>
        NotificationsManager.Instance.RegisterChannel(new GameNotificationChannel("Hints", "Hints", "Clue for puzzles!"));

    IEnumerator SetUpNotifications()
    {
        yield return Wait.Seconds(0.5);
        if (!NotificationsManager.Available)
        {
            Log.Warning("NotificationsManager is null");
            yield break;
        }
        var manager = NotificationsManager.Instance;
        manager.Initialize(OnNotificationInitialized, autoScheduleNotifications: true);
        RegisterAndroidNotificationChannel();
        RegisterMissYouNotification();

        // These two values only decide whether to log and wait. With dependencies complete but
        // notifications disabled they are (true, false), and the wait below reads both afresh
        // until they hold together. Dependencies that are still null count as not ready.
        var (isReady, isEnabled) = (dependencies is { IsCompleted: true }, NotificationsManager.AreNotificationsEnabled());
        if (!isReady || !isEnabled)
        {
            Log.Warning(
                $"Not initing notifications because either Initialized is false: ({isReady}) or notifications are "
                + $"disabled/unavailable: ({isEnabled})");
            yield return Wait.Until(
                () => dependencies is { IsCompleted: true } && NotificationsManager.AreNotificationsEnabled());
        }

        Log.Info("Notifications adding callback for getting the fcm token");
        Log.Info("Not on iOS 12!");
        // Stays here while messages can be fetched, so a step placed after this line would not run
        // until fetching fails.
        yield return ReceiveMessages();
    }

    static void RegisterMissYouNotification()
    {
        // One text serves as all three channel arguments, and comes from ReminderPlan so that both
        // use the same channel.
        const string channel = ReminderPlan.Channel;
        if (NotificationsManager.Available)
            NotificationsManager.Instance.RegisterChannel(new GameNotificationChannel(channel, channel, channel));
        else
            Log.Warning("Not register miss you notification because notificationsManager is null");
    }

    void OnNotificationInitialized()
    {
        // Raise comes before Clear, or the callbacks would be dropped without being called;
        // clearing then keeps a second report from running them again.
        OnNotificationInitializedCB.Raise();
        OnNotificationInitializedCB.Clear();
    }
}
