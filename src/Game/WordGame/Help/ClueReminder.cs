using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Help;

/// <summary>Sends a notification with one answer to a player who left after many wrong guesses.</summary>
sealed class ClueReminder : Component
{
    const string Type = "Hints";

    // An old clue may still be planned: a game that was closed while it was put away did not come back to cancel it.
    protected override void OnPause(bool paused)
    {
        if (NotificationsManager.Available)
            NotificationsManager.Instance.CancelNotification(Type);
        if (paused)
            CheckForHintNotification();
    }

    static void CheckForHintNotification()
    {
        var game = QVGameManager.Instance;
        if (!WordRegion.Available
            || WordRegion.Instance.GuessDataTrackingHandler.GetTotalGuesses() < game.NumberOfTriesForSendingClueNotifications)
            return;
        if (WordRegion.Instance.Lines.FirstOrDefault(line => !line.IsShown) is not { } hidden)
            return;
        if (!NotificationsManager.Available)
        {
            Log.Warning(
                "[QVGameManager] Skipping hint notification scheduling because notificationsManager is not initialized yet.");
            return;
        }

        var clue = $"Try the word \"{hidden.Answer.ToUpperInvariant()}\"";
        NotificationsManager.Instance.ScheduleNotification(
            game.ClueNotificationScheduleTimeInSeconds, "Here is a clue!", clue, Type, Type);
    }
}
