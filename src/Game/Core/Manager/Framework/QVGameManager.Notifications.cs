/*
 * Starts the reminders and, where possible, the polling for messages. InitNotification launches a
 * single SetUpNotifications routine, which initializes the notifications manager, registers the
 * channels and then decides whether messages are fetched. Callbacks wait in
 * onNotificationInitialized until the manager reports back through OnNotificationInitialized.
 */
using System.Collections;
using Kestrane.Game.Core.Notifications;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>Sets up the reminders, late in the start.</content>
public abstract partial class QVGameManager<T>
{
    readonly Listeners onNotificationInitialized = new();
    Routine? settingUpNotifications;

    /// <summary>Whether the player may be asked now to let the game remind them.</summary>
    public bool CanAskForNotificationPermissioin() =>
        !NotificationsManager.AreNotificationsEnabled() && Prefs.UnlockedLevel is > 0 and var level
            && (level == 5 || level % 10 == 0);

    /// <summary>Calls back once, when reminders can be planned. A callback that comes later than that is not called.</summary>
    public void RegisterNotificationInitializationCB(Action callback) => onNotificationInitialized.Add(callback);

    /// <summary>
    /// The stored routine also marks that setup has begun: a further call starts nothing, even if
    /// the first run ended early for want of a manager.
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
        manager.RegisterChannel(new GameNotificationChannel(ReminderPlan.Channel, ReminderPlan.Channel, ReminderPlan.Channel));

        // Read once, without waiting: dependencies that are null or still running count as not
        // ready, and no polling starts here, though the channels stay registered.
        var (isReady, isEnabled) = (dependencies is { IsCompleted: true }, NotificationsManager.AreNotificationsEnabled());
        if (isReady && isEnabled)
        {
            // Pauses a second between fetches, so this routine lasts as long as the polling does.
            yield return ReceiveMessages();
        }
        else
        {
            Log.Warning(
                $"Not initing notifications because either Initialized is false: ({isReady}) or notifications are "
                + $"disabled/unavailable: ({isEnabled})");
        }
    }

    void OnNotificationInitialized()
    {
        onNotificationInitialized.Raise();
        // Emptied after the raise, so that a second report would not run the same callbacks again.
        onNotificationInitialized.Clear();
    }
}
