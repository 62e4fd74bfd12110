using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>The game's interface to the season pass: starts it, feeds it words, and ties it to the store and the ads.</summary>
public static partial class KestraneBattlePassBridge
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Raised after everything that a screen of the pass shows may have changed.</summary>
    public static readonly Signal OnStateChanged = new();

    /// <summary>Raised with the tier, and whether the track was the premium one.</summary>
    public static readonly Signal<int, bool> OnRewardClaimed = new();

    /// <summary>Raised when the ads are off already.</summary>
    public static readonly Signal OnPremiumPurchased = new();

    static KestraneBattlePassCallbacks Callbacks => KestraneBattlePassCallbacks.Instance;

    /// <summary>
    /// Starts the pass if need be, and turns a season that has ended. Callers are answered once each, in their order.
    /// </summary>
    public static void EnsureInitialized(Action<bool>? onComplete = null)
    {
        if (!ExperimentHelper.IsUpdate2026Enabled() && !LifeManager.HasPremiumPass())
        {
            onComplete?.Invoke(false);
            return;
        }

        if (IsInitialized)
        {
            BattlePassManager.TrySeasonRefresh();
            onComplete?.Invoke(true);
            return;
        }

        if (onComplete is not null)
            state.Value.PendingInitializationCallbacks.Add(onComplete);
        if (state.Value.IsStarting)
        {
            PassBundle.EnsureSharedAssetBundleRequested(); // The last download may have failed.
            return;
        }

        state.Value.IsStarting = true;
        SaveFileManager.OnDataLoaded(Start);
    }

    public static void AddWordsCompleted(int wordCount)
    {
        if (wordCount > 0)
            EnsureInitialized(_ => BattlePassManager.AddPoints(wordCount, PointSource.LevelWin));
    }

    public static bool ClaimReward(int tierNumber, bool isPremium) =>
        isPremium ? BattlePassManager.ClaimPremiumReward(tierNumber) : BattlePassManager.ClaimFreeReward(tierNumber);

    public static void PurchasePremiumPass(Action<bool>? onComplete = null) =>
        EnsureInitialized(_ =>
        {
            if (BattlePassManager.IsSeasonActive)
                BattlePassManager.PurchasePremiumPass(onComplete);
            else
                onComplete?.Invoke(false);
        });

    /// <summary>
    /// The store has sold the pass, perhaps in an earlier run. False while there is no running season to give it to; the store
    /// then keeps the receipt open and asks again.
    /// </summary>
    public static bool NotifyPremiumPassPurchaseCompleted()
    {
        EnsureInitialized();
        if (!BattlePassManager.IsSeasonActive || !BattlePassManager.IsRecordCurrent)
            return false;
        if (!Callbacks.CompletePendingPremiumPurchase(true))
            BattlePassManager.GrantPremiumPass();
        return true;
    }

    /// <summary>The player cancelled the purchase, or the store did not answer.</summary>
    public static void NotifyPremiumPassPurchaseFailed() => Callbacks.CompletePendingPremiumPurchase(false);

    /// <summary>Ads are off for as long as the player has this season's premium pass.</summary>
    public static void RefreshAdEntitlement()
    {
        if (IsInitialized && BattlePassManager.HasPremiumPass)
            GameAdManager.Instance.SuspendAds();
        else if (IsInitialized)
            QVGameManager.Instance.ResumeAds();
    }

    /// <summary>Listens to the manager; once for each running game.</summary>
    internal static void Install()
    {
        BattlePassManager.OnInitialized.Add(FinishStart);
        BattlePassManager.OnSeasonStarted.Add(TakeUpSeason);
        BattlePassManager.OnPointsEarned.Add((_, _) => OnStateChanged.Raise());
        BattlePassManager.OnTierReached.Add(_ => OnStateChanged.Raise());
        BattlePassManager.OnBonusClaimed.Add(_ => OnStateChanged.Raise());
        BattlePassManager.OnRewardClaimed.Add((tier, isPremium) =>
        {
            OnRewardClaimed.Raise(tier, isPremium);
            OnStateChanged.Raise();
        });
        BattlePassManager.OnPremiumPurchased.Add(() =>
        {
            RefreshAdEntitlement();
            OnPremiumPurchased.Raise();
            OnStateChanged.Raise();
        });
    }

    static void Start()
    {
        SaveFileManager.RemoveOnDataLoaded(Start);
        BattlePassManager.Initialize(Callbacks);
    }

    static void FinishStart(bool success)
    {
        var waiting = state.Value.PendingInitializationCallbacks;
        (state.Value.IsStarting, state.Value.PendingInitializationCallbacks) = (false, []);
        if (success)
            TakeUpSeason();
        waiting.ForEach(answer => Log.Guard("[KestraneBattlePass]", () => answer(success)));
    }

    static void TakeUpSeason()
    {
        if (!IsInitialized)
            return;
        if (BattlePassManager.IsRecordCurrent)
        {
            LegacyPassProgress.MigrateLegacyProgressIfNeeded(BattlePassManager.Config!);

            // The record may come from a device that knows nothing of it, but the receipt shows that this season was paid for.
            if (Store.LastTaken(ProductId) is { } bought && BattlePassManager.IsInSeason(bought))
                BattlePassManager.GrantPremiumPass();
        }

        RefreshAdEntitlement();
        OnStateChanged.Raise();
    }

    sealed class State
    {
        public List<Action<bool>> PendingInitializationCallbacks { get; set; } = [];

        public bool IsStarting { get; set; }
    }
}
