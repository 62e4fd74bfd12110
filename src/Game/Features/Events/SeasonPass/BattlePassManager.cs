using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <summary>
/// The season pass: points raise tiers, tiers hold rewards, and a new season starts it all afresh. It keeps nothing beyond the
/// run; the player's progress is <see cref="BattlePassUserData"/>. Every query is safe before it has started.
/// </summary>
public static partial class BattlePassManager
{
    static readonly PerGame<State> state = new(() => new());

    public static readonly Signal<bool> OnInitialized = new();
    public static readonly Signal<int> OnTierReached = new();

    /// <summary>Raised with the points that were asked for, also when the daily cap let fewer through.</summary>
    public static readonly Signal<int, PointSource> OnPointsEarned = new();

    /// <summary>Raised with the tier, and whether the track was the premium one.</summary>
    public static readonly Signal<int, bool> OnRewardClaimed = new();
    public static readonly Signal OnPremiumPurchased = new();
    public static readonly Signal OnDailyLimitHit = new();
    public static readonly Signal OnSeasonCompleted = new();
    public static readonly Signal<int> OnBonusClaimed = new();

    public static bool IsInitialized => state.Value.IsInitialized;

    public static IBattlePassCallbacks? Callbacks => state.Value.Callbacks;

    public static BattlePassConfig? Config => state.Value.Config;

    public static BattlePassSeasonDefinition? SeasonDefinition => state.Value.Season;

    public static bool IsUnlocked => IsInitialized && Host.GetPlayerLevel() >= Rules.unlockLevel;

    public static bool IsSeasonActive => IsInitialized && IsInSeason(GameTime.UtcNow);

    public static bool HasPremiumPass => BattlePassUserData.HasPremiumPass;

    public static int CurrentTier => BattlePassUserData.CurrentTier;

    public static int TotalPoints => BattlePassUserData.TotalPoints;

    public static int TotalTiers => Config?.totalTiers ?? 0;

    // For what runs only once the configuration has arrived.
    static IBattlePassCallbacks Host => Callbacks!;

    static BattlePassConfig Rules => Config!;

    public static bool IsInSeason(DateTime time) => state.Value.Cycle is { } cycle && cycle.Start <= time && time < cycle.End;

    public static TimeSpan GetTimeRemaining() =>
        state.Value.Cycle is { } cycle && cycle.End > GameTime.UtcNow ? cycle.End - GameTime.UtcNow : TimeSpan.Zero;

    public static int GetCurrentTierProgress() => IsInitialized ? Rules.GetCurrentTierProgress(TotalPoints) : 0;

    public static int GetRemainingDailyPoints() =>
        IsInitialized ? BattlePassUserData.GetRemainingDailyPoints(Rules.dailyKeyLimit) : int.MaxValue;

    public static bool HasHitDailyLimit() => GetRemainingDailyPoints() == 0;

    /// <summary>False when the pass takes no points now.</summary>
    public static bool AddPoints(int points, PointSource source)
    {
        if (points <= 0 || !IsUnlocked || !IsSeasonActive)
            return false;
        var (wasCapped, tierBefore) = (HasHitDailyLimit(), CurrentTier);
        var hasRisen = BattlePassUserData.AddPoints(
            points, Rules, source is not (PointSource.TierSkipPurchase or PointSource.Debug));
        OnPointsEarned.Raise(points, source);
        if (hasRisen)
        {
            OnTierReached.Raise(CurrentTier);
            Host.ShowTierUpNotification(CurrentTier);
            if (tierBefore < TotalTiers && CurrentTier >= TotalTiers)
                OnSeasonCompleted.Raise();
            RefreshIndicator();
        }

        if (!wasCapped && HasHitDailyLimit())
            OnDailyLimitHit.Raise();
        return true;
    }

    public static void PurchasePremiumPass(Action<bool>? onComplete = null)
    {
        if (!IsInitialized || HasPremiumPass)
        {
            onComplete?.Invoke(false);
            return;
        }

        Host.PurchasePremiumPass(isBought =>
        {
            if (isBought)
                UnlockPremium();
            onComplete?.Invoke(isBought);
        });
    }

    /// <summary>Unlocks the premium track without asking the store.</summary>
    public static void GrantPremiumPass()
    {
        if (!IsInitialized || HasPremiumPass)
            return;
        UnlockPremium();
        Log.Info("[BattlePass] Premium pass granted via GrantPremiumPass()");
    }

    public static void ResetProgress()
    {
        BattlePassUserData.ResetAllData();
        if (Config is not null)
            StartSeason();
        RefreshIndicator();
    }

    static void UnlockPremium()
    {
        BattlePassUserData.UnlockPremiumPass();
        OnPremiumPurchased.Raise();
        RefreshIndicator();
    }

    static void RefreshIndicator() => Callbacks?.ShowClaimableIndicator(GetUnclaimedFreeCount() + GetUnclaimedPremiumCount());

    sealed record Cycle(DateTime Start, DateTime End, int Year);

    sealed class State
    {
        public IBattlePassCallbacks? Callbacks { get; set; }

        public BattlePassConfig? Config { get; set; }

        public BattlePassSeasonDefinition? Season { get; set; }

        /// <summary>Null when no season was running at the last look at the schedule.</summary>
        public Cycle? Cycle { get; set; }

        /// <summary>What the schedule said then; while it says the same, there is nothing to load.</summary>
        public (string? SeasonId, Cycle? Cycle) LastSeen { get; set; }

        public bool IsInitializing { get; set; }

        public bool IsInitialized { get; set; }
    }
}
