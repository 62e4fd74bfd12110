/*
 * Shows the achievements as a scrolling list under a trophy and a count of those completed.
 * Progress is read from each achievement when the window is created, not from the values cached
 * for the service, so the list is right even before anything has been reported.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Dormant.Core.Online.Achievements;

/// <summary>The achievements with their progress, in place of the platform's own screen.</summary>
sealed class AchievementsWindow : QVWindow
{
    static readonly FramedPanel open = EventTheme.Dusk.LightPanel with { Corner = 36, RimWidth = 5 };
    static readonly FramedPanel earned = new(0xFFFFF6D0, Skin.Gold.Top) { Corner = 36, RimWidth = 5 };

    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        var (head, body) = PairCard("Achievements", (640, 440), (880, 860), CardLook.Violet);
        head.Emblem("Icons/Trophy", Top(10), 320).Node.PopIn(0.1);
        var achievements = QVGameManager.Instance.Achievements;
        // Returns before the title is set, so an empty list shows no 0/0.
        if (achievements.Count == 0)
        {
            body.Text("There are no achievements yet.", Middle(), 52, Palette.White, lines: 2);
            return;
        }
        var done = achievements.Count(achievement => achievement.GetProgress() >= 100);
        head.Title($"{done}/{achievements.Count}", Bottom(), 80, Palette.Night);
        var list = body.List(Fill(), spacing: 24);
        // Progress can exceed 100, for instance 250 when 25 is reached of 10, so it is capped
        // before it reaches the text and the bar.
        foreach (var achievement in achievements)
            AddRow(list, achievement.CanonicalName, Math.Min(100, achievement.GetProgress()));
    }

    static void AddRow(ScrollView list, string name, int percent)
    {
        // Equality is enough only because the caller has capped the percentage.
        var isEarned = percent == 100;
        var row = list.Row(isEarned ? "Icons/Trophy" : "Icons/Target", name, right: 320);
        // Repaints the row's own image, which must exist, to set earned rows apart from open ones.
        row.Get<Image>()!.Painting = isEarned ? earned : open;
        row.ProgressBar(Right(24), 280, text: $"{percent} %", onCard: true).MoveTo(percent / 100f);
    }
}
