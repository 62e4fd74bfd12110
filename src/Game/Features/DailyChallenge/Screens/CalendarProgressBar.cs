/*
 * Shows how many days of a month are won, measured against its last milestone. The parts are
 * created once; Configure may then be called for one month after another, and replaces the markers
 * each time.
 */
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>
/// The won days of a month, with a trophy at each milestone. Below it stand its coins, or its days where it pays none.
/// </summary>
sealed class CalendarProgressBar(EventTheme theme) : Component
{
    const float BarWidth = 900;

    ProgressBar bar = null!;
    Node markers = null!;
    Label progressText = null!;

    public void Configure(DateTime month)
    {
        var milestones = DailyChallengeMilestoneRewards2026.Of(month.Month, month.Year);
        // The last milestone sets the full length of the bar, so the list must not be empty and
        // has to end with the largest number of days.
        var (won, target) = (CalendarIOManager.GetCompletedDays(month.Month, month.Year), milestones[^1].NumDays);
        progressText.Text = $"{won}/{target}";
        bar.MoveTo(won / (float)target);
        markers.DestroyChildren();
        foreach (var milestone in milestones)
        {
            // Measured from the middle of the bar. With a target of 20, the milestone at 10 days
            // stands at 0 and the one at 20 at 450, the right end.
            var x = (milestone.NumDays / (float)target - 0.5f) * BarWidth;
            BuildMarker(markers.Part(milestone.Name, Middle(x), (150, 150)), milestone, won);
        }
    }

    protected override void OnCreated()
    {
        bar = Node.EventBar(theme, Middle(-34, -8), BarWidth, 64);
        markers = bar.Node.Part("Milestones", Fill());
        progressText = bar.Node.Outlined("", Left(30), 46, theme.Ink, 170);
    }

    void BuildMarker(Node marker, Milestone milestone, int won)
    {
        // Used twice for the sake of layering: the rays are added before the trophy, the tick
        // after it.
        var isReached = won >= milestone.NumDays;
        if (isReached)
            marker.Sunburst(Middle(up: 16), 240, 0xFFFFE9A0);
        marker.Picture(milestone.Trophy, Middle(up: 18), 140);
        var tag = marker.Plate(theme.Pill, Bottom(-34), (140, 54)).Node;
        var paysCoins = ExperimentHelper.IsUpdate2026Enabled();
        tag.Picture(paysCoins ? "Icons/Coin" : "DailyChallenge/Medal", Left(-2), 56);
        tag.Text(
            $"{(paysCoins ? milestone.RewardCoins : milestone.NumDays)}", at => at.Fill(left: 50, right: 8), 38, Palette.White);
        if (isReached)
            marker.Tick(TopRight(-6, 50), 50);
    }
}
