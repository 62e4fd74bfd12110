/*
 * Leaves a host of the survival run to write its own loading, balance and prize methods, while the
 * tracking methods do nothing until overridden, so a host without analytics still works.
 */
namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>A host that reports nothing unless it says otherwise.</summary>
public abstract class SurvivalRunCallbacksBase : ISurvivalRunCallbacks
{
    /// <summary>
    /// SurvivalRunManager stays uninitialized until onComplete is called; null makes it drop the
    /// host, so that Initialize can be tried again.
    /// </summary>
    public abstract void LoadConfig(Action<SurvivalRunConfig?> onComplete);

    public abstract int GetPlayerLevel();

    public abstract int GetCoinBalance();

    /// <summary>
    /// On false, TryRevive stops before it counts a revive.
    /// </summary>
    public abstract bool SpendCoins(int amount);

    public abstract void GrantCoinReward(int coins, string source);

    public abstract void ShowRewardPopup(int coins, string title, Action? onDismissed);

    public virtual void TrackRunStarted(string eventId) { }

    public virtual void TrackLevelCompleted(int level, string eventId) { }

    public virtual void TrackLevelFailed(int level, string eventId) { }

    public virtual void TrackReviveUsed(int level, string eventId) { }

    public virtual void TrackRunWon(string eventId, int coinsEarned, int survivors) { }

    public virtual void TrackRunLost(string eventId, int levelReached) { }
}
