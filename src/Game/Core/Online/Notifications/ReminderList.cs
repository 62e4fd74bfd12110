/*
 * Gives testers a debug category to switch, trigger and inspect reminders. Its static options work
 * through NotificationCenter and the manager's singleton, while the window fills its rows once in
 * OnCreated, so later plans appear only in a newly opened list.
 */
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>Shows testers what is planned, the next one first.</summary>
sealed class ReminderList : QVWindow
{
    const string Category = "Reminders";

    [DebugOption(Category)]
    static bool NotificationsAllowed
    {
        get => NotificationCenter.IsAllowed;
        // Sets the permission alone; unlike NotificationsManager.Allow it plans no reminders and
        // leaves DelayNotificationPrompt as it is.
        set => NotificationCenter.IsAllowed = value;
    }

    [DebugOption(Category, "Last tapped")]
    static string LastTapped =>
        NotificationsManager.Available ? NotificationsManager.Instance.Platform.GetLastNotification()?.Body ?? "" : "";

    [DebugOption(Category)]
    static void ShowPlannedReminders() => new ReminderList().Open();

    /// <summary>
    /// Before Initialize this only starts the manager's five-second retries.
    /// </summary>
    [DebugOption(Category)]
    static void PlanRemindersAgain() => NotificationsManager.Instance.MissYouNotification();

    /// <summary>
    /// The empty title becomes the product's name, and the omitted channel becomes
    /// DEFAULT_CHANNEL_NAME.
    /// </summary>
    [DebugOption(Category, "Remind in 5 seconds")]
    static void RemindSoon() => NotificationsManager.Instance.ScheduleNotification(5, "", ReminderPlan.Messages()[0], "Trial");

    protected override void OnCreated()
    {
        var list = Card("Reminders", (1000, 1600), (1500, 980)).List(at => at.Fill(44, 130, 44, 44), spacing: 14);
        foreach (var planned in NotificationCenter.Planned)
        {
            var when = $"{planned.Due:MM-dd HH:mm} UTC  ·  {planned.Channel}";
            var row = list.Row("Icons/Bell", when, $"#{planned.Id}  {NotificationsManager.Instance.TypeOf(planned)}");
            foreach (var label in Find.Below<Label>(row))
                (label.IsVerbatim, label.FontSize) = (true, 36);
        }
    }
}
