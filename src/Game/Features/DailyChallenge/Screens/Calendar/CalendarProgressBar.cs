/*
 * Shows the won days of the displayed month against its last milestone, with a marker for each
 * milestone along the bar. Configure does the work, called through CalendarScreen.OnDateChanged
 * after each refresh, and makes the markers anew every time. When a puzzle of that month was just
 * won, the bar starts one day short and catches up as the medal lands. A subclass can change what
 * stands below the trophies.
 */
using Kestrane.Game.Core.Start.Configuration;
using SkiaSharp;

namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>The won days of a month, with a trophy at each milestone. It follows the calendar from month to month.</summary>
class CalendarProgressBar : Component
{
    const float Height = 200;
    const float CountRoom = 170;
    const float EndRoom = 90;

    static readonly Plate ground = Plate.Flat(SKColors.Black.Fade(0.3f)) with
    {
        Corner = 48,
        Rim = Palette.White.Fade(0.22f),
        RimWidth = 3,
    };

    ProgressBar bar = null!;
    Node markers = null!;
    Node medal = null!;
    Label progressText = null!;

    /// <summary>The bar of the player's interface.</summary>
    public static CalendarProgressBar Build(Node parent, Place place, float width) =>
        parent.Plate(ground, place, (width, Height)).Node
            .Add(ExperimentHelper.IsUpdate2026Enabled() ? new CalendarProgressBar2026() : new CalendarProgressBar());

    public void Configure(DateTime month)
    {
        var milestones = DailyChallengeMilestoneRewards2026.Of(month.Month, month.Year);
        // The last milestone is taken as the full bar, so the list must not be empty and has to
        // rise in days.
        var (completedDays, highestDay) = (CalendarIOManager.GetCompletedDays(month.Month, month.Year), milestones[^1].NumDays);
        UpdateProgressBar(completedDays, highestDay);
        PopulateMilestones(milestones, completedDays);

        // The newest medal counts when it is seen to land.
        Node.StopTweens();
        // The win is still set at this point: CalendarScreen clears it only after raising
        // OnDateChanged. The tweens were stopped before this return, or a delayed update of the
        // former month could overwrite the new count.
        if (DailyChallenge.Instance.JustWon is not { } day || (day.Year, day.Month) != (month.Year, month.Month))
            return;
        // With 5 days won of 20, the bar goes to 4/20 first and to 5/20 after the delay. The
        // markers already count the new day.
        UpdateProgressBar(completedDays - 1, highestDay);
        Node.After(CellView.SecondsToLand, () =>
        {
            UpdateProgressBar(completedDays, highestDay);
            medal.PunchScale(0.3f, 0.4, elasticity: 0.5f);
        });
    }

    protected override void OnCreated()
    {
        medal = Node.Picture("DailyChallenge/Medal", TopLeft(36, 16), 110).Node;
        progressText = Node.Outlined("", BottomLeft(12, 14), 48, Palette.DeepNight, 158);
        // At a width of 1000 this leaves 730 for the bar, after 170 for the count, 90 at the end
        // and a gap of 10.
        bar = Node.ProgressBar(Left(CountRoom + 10, up: 8), Node.Width - CountRoom - EndRoom - 10, height: 56);
        bar.Track.Painting = Plate.Flat(SKColors.Black.Fade(0.45f));
        markers = bar.Node.Part("Milestones", Fill());
        CalendarScreen.OnDateChanged.Add(Configure, this);
    }

    /// <summary>What stands below a milestone's trophy.</summary>
    protected virtual void ConfigureMilestoneObj(Milestone milestone, CalendarProgressMilestone marker) =>
        marker.ShowTag("DailyChallenge/Medal", milestone.NumDays);

    void UpdateProgressBar(int completedDays, int highestDay)
    {
        progressText.Text = $"{completedDays}/{highestDay}";
        bar.MoveTo(completedDays / (float)highestDay);
    }

    void PopulateMilestones(Milestone[] milestones, int completedDays)
    {
        markers.DestroyChildren();
        foreach (var milestone in milestones)
        {
            // Measured from the bar's middle: of 20 days, milestone 10 stands at 0 and milestone
            // 20 half a bar to the right, where the fill reaches the same share.
            var x = (milestone.NumDays / (float)milestones[^1].NumDays - 0.5f) * markers.Width;
            var marker = markers.Part(milestone.Name, Middle(x), (150, 150));
            ConfigureMilestoneObj(milestone, marker.Add(new CalendarProgressMilestone(milestone, completedDays)));
        }
    }
}
