/*
 * Checks at which levels the game may ask for permission to send reminders, and what each answer
 * changes.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Tests.Dormant.WordGame;

public class MenuTests
{
    [Theory]
    [InlineData("Allow", true)]
    [InlineData("Don't allow", false)]
    public void Players_decide_whether_they_are_reminded(string answer, bool isAllowed)
    {
        // The start checks the permission too; it must be over before the permission is withdrawn.
        using var stage = WordStage.Start(level: 10).Seconds(3);
        NotificationCenter.IsAllowed = false;
        // The level 10 is tried last on purpose: each try writes UnlockedLevel, and the checks
        // below need a level at which asking is allowed. Order then sorts the answers.
        Assert.Equal([5, 10, 20], new[] { 0, 1, 4, 5, 6, 9, 15, 20, 10 }.Where(IsAskedAt).Order());
        DialogController.Instance.ShowDialog(DialogType.NotificationPermission);
        stage.Seconds(0.5).Tap("Yes").UntilSeen(answer).Seconds(0.5).ReadsWell().Tap(answer).Seconds(0.5);
        // Once reminders are allowed there is nothing left to ask; after a refusal the question
        // stays possible at level 10.
        Assert.Equal(!isAllowed, QVGameManager.Instance.CanAskForNotificationPermissioin());

        static bool IsAskedAt(int level)
        {
            Prefs.UnlockedLevel = level;
            return QVGameManager.Instance.CanAskForNotificationPermissioin();
        }
    }
}
