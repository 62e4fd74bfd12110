using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.DailyChallenge.Host;

/// <summary>
/// Brings the next day's puzzle to a game that stays open over midnight. It waits while a puzzle or the calendar shows.
/// </summary>
sealed class DayWatch : Component
{
    protected override void OnUpdate()
    {
        var controller = DailyChallengeController.Instance;
        if (controller.TodaysDate != DailyChallengeController.Today
            && MainController.Instance is { IsDailyChallenge: false, IsCalendarOpen: false })
            controller.CheckForTodaysDailyChallenge();
    }
}
