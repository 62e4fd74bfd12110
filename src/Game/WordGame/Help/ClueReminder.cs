using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Help;

/// <summary>Sends a notification with one answer to a player who left after many wrong guesses.</summary>
sealed class ClueReminder : Component
{
    const string Type = "Hints";

    protected override void OnPause(bool paused)
    {
        if (paused)
            CheckForHintNotification();
        else if (NotificationsManager.Available)
            NotificationsManager.Instance.CancelNotification(Type);
    }

    static void CheckForHintNotification()
    {
        var game = QVGameManager.Instance;
        if (Find.First<WordRegion>() is not { } board
            || board.GuessDataTrackingHandler.GetTotalGuesses() < game.NumberOfTriesForSendingClueNotifications)
            return;
        if (board.Lines.FirstOrDefault(line => !line.IsShown) is not { } hidden)
            return;
        if (!NotificationsManager.Available)
        {
            Log.Warning(
                "[QVGameManager] Skipping hint notification scheduling because notificationsManager is not initialized yet.");
            return;
        }

        var clue = $"Try the word \"{hidden.Answer.ToUpperInvariant()}\"";
        NotificationsManager.Instance.CancelNotification(Type);
        NotificationsManager.Instance.ScheduleNotification(
            game.ClueNotificationScheduleTimeInSeconds, "Here is a clue!", clue, Type, Type);
    }
}
