namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>What the survival run needs from the game that hosts it.</summary>
public interface ISurvivalRunCallbacks
{
    /// <summary>Calls back at once or later; with null when there is no configuration.</summary>
    void LoadConfig(Action<SurvivalRunConfig?> onComplete);

    int GetPlayerLevel();

    int GetCoinBalance();

    bool SpendCoins(int amount);

    void GrantCoinReward(int coins, string source);

    /// <summary>Only shows the coins; they were paid when the run was won.</summary>
    void ShowRewardPopup(int coins, string title, Action? onDismissed);

    void TrackRunStarted(string eventId);

    void TrackLevelCompleted(int level, string eventId);

    void TrackLevelFailed(int level, string eventId);

    void TrackReviveUsed(int level, string eventId);

    void TrackRunWon(string eventId, int coinsEarned, int survivors);

    void TrackRunLost(string eventId, int levelReached);
}
