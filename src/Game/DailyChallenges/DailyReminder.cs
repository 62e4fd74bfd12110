namespace Kestrane.Game.DailyChallenges;

/// <summary>Draws the eye to a button while the day's puzzle was not begun.</summary>
sealed class DailyReminder : Component
{
    public required Badge Badge { get; init; }

    protected override void OnEnabled()
    {
        DailyChallengeController.Instance.CheckForTodaysDailyChallenge();
        Badge.Count = DailyChallenge.Instance.IsFirstTimePlayingCurrentChallenge ? 1 : 0;
    }
}
