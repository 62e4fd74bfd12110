using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>
/// The reminders for a player who stays away: one a day for nine days, then up to three at set times of day (UTC).
/// </summary>
static class ReminderPlan
{
    public const string Channel = "Reminder Notification";

    const string DayType = "MISSYOU_NOTIFICATION_ID";
    const int Days = 9;

    /// <summary>
    /// The tips of the loading screen. As tags of the string tables they keep their order; otherwise they are shuffled.
    /// </summary>
    public static List<string> Messages()
    {
        var tips = LoadingTips.All.ToList();
        if (!LocalizationManager.IsActive)
            Rng.Effects.Shuffle(tips);
        return tips;
    }

    /// <summary>Each reminder takes the next message; the plan ends when they run out.</summary>
    public static void Schedule(NotificationsManager manager, IEnumerable<string> messages)
    {
        manager.CancelNotification(DayType);
        foreach (var ((type, wait), message) in Reminders(GameTime.UtcNow.TimeOfDay).Zip(messages))
        {
            manager.CancelNotification(type);
            manager.ScheduleNotification(wait.TotalSeconds, "", message, type, Channel);
        }
    }

    static IEnumerable<(string Type, TimeSpan Wait)> Reminders(TimeSpan now)
    {
        for (var day = 1; day <= Days; day++)
            yield return ($"{DayType}_{day}", TimeSpan.FromDays(day == 1 ? 1.1 : day));

        var game = QVGameManager.Instance;
        (bool IsOn, string Type, TimeSpan Today, TimeSpan Tomorrow)[] times =
        [
            (game.ShowNightNotifs, "NIGHT_NOTIFICATION_ID", new(17, 30, 0), new(16, 0, 0)),
            (game.ShowEveningNotifs, "EVENING_NOTIFICATION_ID", new(20, 30, 0), new(20, 30, 0)),
            (game.ShowLunchNotifs, "LUNCH_NOTIFICATION_ID", new(12, 30, 0), new(12, 30, 0)),
        ];
        foreach (var (_, type, today, tomorrow) in times.Where(time => time.IsOn))
        {
            yield return (type, now <= today ? today - now : TimeSpan.FromDays(1) - now + tomorrow);
            if (now > today)
                yield break;
        }
    }
}
