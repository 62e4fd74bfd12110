namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>The bar of the new interface, whose milestones pay coins.</summary>
sealed class CalendarProgressBar2026 : CalendarProgressBar
{
    protected override void ConfigureMilestoneObj(Milestone milestone, CalendarProgressMilestone marker) =>
        marker.ShowTag("Icons/Coin", milestone.RewardCoins);
}
