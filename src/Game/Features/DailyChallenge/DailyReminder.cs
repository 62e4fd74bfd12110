/*
 * Turns a remotely configured JSON text into a reminder for the next day. Parse reads the text
 * into a NotificationInfo, and ScheduleNotificationForNextDay accepts its result as it is, null
 * included. One notification type is used throughout, so that the earlier reminder can be found
 * and cancelled.
 */
using System.Globalization;
using System.Text.Json;
using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>Reminds the player of tomorrow's puzzle, at the hour at which they usually come.</summary>
static class DailyReminder
{
    public const string NotificationType = "DailyChallengeNotification";
    public const string RemoteKey = "dailyChallengeStr";

    extension(QVGameManager game)
    {
        public string DailyChallengeStr => game.Configuration.Get<string>(RemoteKey);
    }

    /// <summary>Null, with a line in the log, for a text that cannot be read.</summary>
    public static NotificationInfo? Parse(string dailyChallengeStr)
    {
        try
        {
            return Json.Read<NotificationInfo>(dailyChallengeStr);
        }
        catch (JsonException e)
        {
            Log.Warning($"[DailyChallenge] There are no reminders: {e.Message}");
            return null;
        }
    }

    public static void ScheduleNotificationForNextDay(NotificationInfo? info)
    {
        // Null info, a disabled reminder and a missing or empty list all end here, so Pick has at
        // least one text.
        if (info is not { notificationEnabled: true, notifications: [_, ..] texts })
            return;

        NotificationsManager.WhenReady(notifications =>
        {
            // Worked out once notifications are ready, not at the call. An average hour of 19
            // gives Today plus 43 hours.
            var time = DailyChallengeController.Today.AddDays(1).AddHours(StartupTracking.GetAverageStartupHour());
            // Cancelling first keeps repeated calls from piling up reminders.
            notifications.CancelNotification(NotificationType);
            notifications.ScheduleNotification(
                time, GameInstance.Current.Options.Product, Rng.Shared.Pick(texts), NotificationType);
            Log.Info($"Scheduled daily challenge notification for {time.ToString(CultureInfo.InvariantCulture)}");
        });
    }

    internal sealed record NotificationInfo(bool notificationEnabled, string[]? notifications);
}
