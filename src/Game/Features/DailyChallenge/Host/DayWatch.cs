using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.DailyChallenge.Host;

/// <summary>
/// Brings the next day's puzzle to a game that stays open over midnight. It waits while a puzzle or the calendar shows, and
/// while the player is away: the reminder that this plans would replace the one that is to bring them back.
/// </summary>
sealed class DayWatch : Component
{
    protected override void OnUpdate()
    {
        var controller = DailyChallengeController.Instance;
        if (Game.IsWatched
            && controller.TodaysDate != DailyChallengeController.Today
            && MainController.Instance is { Played.IsProgress: true, IsCalendarOpen: false })
            controller.CheckForTodaysDailyChallenge();
    }
}
