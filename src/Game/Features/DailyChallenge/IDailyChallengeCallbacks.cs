namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>What the game does with the daily puzzle that <see cref="DailyChallengeController"/> has chosen.</summary>
public interface IDailyChallengeCallbacks
{
    /// <param name="isFirstTimePlayingCurrentChallenge">Whether the player has not begun it.</param>
    /// <param name="currentDailyChallengeProgress">How far they were, as the game told it.</param>
    void ShowDailyChallenge(bool isFirstTimePlayingCurrentChallenge, string currentDailyChallengeProgress);

    void DailyChallengeProgressUpdated(string currentDailyChallengeProgress);

    void OnPlayClicked();

    void OnCheckClicked();

    void OnCloseClicked();
}
