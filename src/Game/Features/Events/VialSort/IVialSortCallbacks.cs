using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.VialSort;

/// <summary>What a game supplies to vial sort.</summary>
public interface IVialSortCallbacks
{
    /// <summary>Calls back once, at once or later; with null when there is no configuration.</summary>
    void LoadConfig(Action<VialSortConfig?> onComplete);

    int GetPlayerLevel();

    /// <summary>For the host's own use; the event never calls it.</summary>
    void GrantRewards(IReadOnlyList<RewardItem> rewards, string source);

    /// <summary>
    /// Grants a stage's rewards and shows them. It is called again for the same stage when the game ended before the dismissal,
    /// and must then pay nothing.
    /// </summary>
    void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action onDismissed);

    void TrackEventStarted(string eventId, int totalStages);

    void TrackGuessMade(int stageNumber, int guessNumber);

    void TrackLevelCompleted(int levelNumber, int guesses, IReadOnlyList<RewardItem> rewards);

    void TrackEventCompleted(int totalStages, int totalGuesses, long eventStartedTicks, IReadOnlyList<RewardItem> rewards);

    void TrackEventEnded(string eventId, bool success, int totalStages, int totalGuesses, long eventStartedTicks);
}
