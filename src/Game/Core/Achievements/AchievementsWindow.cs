/*
 * Lists the game manager's achievements, each with a picture and a progress bar, or shows a single
 * notice when there are none. The list is read once, when the window is created.
 */
using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.Core.Achievements;

/// <summary>The achievements with their progress, in place of the platform's own screen.</summary>
sealed class AchievementsWindow : QVWindow
{
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        var card = Card("Achievements", (940, 1100), (1200, 900));
        var achievements = QVGameManager.Instance.Achievements;
        if (achievements.Count == 0)
        {
            card.Picture("Icons/Trophy", Middle(up: 60), 380);
            card.Text("There are no achievements yet.", Bottom(140), 46, lines: 2);
            return;
        }
        var list = card.List(at => at.Fill(44, 130, 44, 44));
        foreach (var achievement in achievements)
        {
            // Progress above 100 is cut, so 130 gives the trophy and a full bar, while 70 gives
            // the target and moves the bar to 0.7.
            var percent = Math.Min(100, achievement.GetProgress());
            list.Row(percent == 100 ? "Icons/Trophy" : "Icons/Target", achievement.CanonicalName, right: 320)
                .ProgressBar(Right(24), 280, text: $"{percent} %", onCard: true)
                .MoveTo(percent / 100f);
        }
    }
}
