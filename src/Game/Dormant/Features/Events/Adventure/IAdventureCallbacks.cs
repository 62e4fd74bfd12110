namespace Kestrane.Game.Dormant.Features.Events.Adventure;

/// <summary>
/// What a game shows and pays for the daily adventure. It implements what it needs; only the reward game must be there.
/// </summary>
public interface IAdventureCallbacks
{
    void ShowRewardMiniGame(Action<MiniGameRewardTier> onRewardSelected);

    void OnChallengeStarted(AdventureChallengeType type) { }

    void OnLevelCompleted(AdventureChallengeType type, int levelInStage, int totalInStage) { }

    void OnStageCompleted(int stage, int reward, bool isLastStage) { }

    void OnChallengeCompleted(AdventureChallengeType type, int totalReward) { }

    void OnChallengeFailed(AdventureChallengeType type, bool isEliminated, int cooldownSeconds) { }

    void ShowProgressUI(AdventureChallengeType type, int currentProgress, int totalRequired, int stage) { }

    void ShowChallengeButton(AdventureChallengeType type, AdventureChallengeState state) { }

    void HideChallengeButton() { }

    void ShowCooldownUI(int remainingSeconds) { }

    void OnCooldownEnded() { }
}
