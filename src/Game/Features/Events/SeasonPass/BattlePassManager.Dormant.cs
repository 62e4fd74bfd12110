/*
 * Offers further ways into the season pass: its state and progress, the bonus bank, points for
 * levels and daily tasks, and tier skips. These build on the manager's other parts, so points pass
 * through AddPoints with its checks, and the bank through PayBonusBank. Where a completion is
 * taken, it is also run when nothing could be done.
 */
namespace Kestrane.Game.Features.Events.SeasonPass;

/// <content>What the game does not call.</content>
public static partial class BattlePassManager
{
    /// <summary>
    /// The order matters: before the start IsUnlocked is false, so the answer is Locked whatever
    /// the season. Expired also covers a time when no cycle is known.
    /// </summary>
    public static BattlePassState CurrentState =>
        !IsUnlocked ? BattlePassState.Locked
        : !IsSeasonActive ? BattlePassState.Expired
        : CurrentTier < TotalTiers ? BattlePassState.Active
        : BattlePassState.Completed;

    /// <summary>
    /// 3 of 12 tiers give 25. The float factor comes first, so the division is not cut to a whole
    /// number.
    /// </summary>
    public static float ProgressPercentage => IsInitialized && TotalTiers > 0 ? 100f * CurrentTier / TotalTiers : 0;

    /// <summary>Pays out the bank to an owner of the premium pass, and returns the coins.</summary>
    public static int ClaimBonusCoins(Action? onComplete = null, bool showPopup = true)
    {
        var coins = IsInitialized ? PayBonusBank() : 0;
        if (coins > 0 && showPopup)
            Host.ShowRewardPopup([CoinReward(coins)], "Bonus Coins!", onComplete);
        else
            onComplete?.Invoke();
        return coins;
    }

    public static TimeSpan GetTimeUntilDailyReset() => BattlePassUserData.GetTimeUntilDailyReset();

    public static void LoadSprite(string spriteName, Action<Picture?> onComplete)
    {
        if (IsInitialized)
            Host.LoadSprite(spriteName, onComplete);
        else
            onComplete(null);
    }

    /// <summary>For games that pay by the level rather than by the word. Answers the points.</summary>
    public static int OnLevelCompletedWithKeys(int levelNumber, bool isFirstClear, int starsEarned) =>
        Callbacks?.CalculateLevelCompletePoints(levelNumber, isFirstClear, starsEarned) is { } points
            && AddPoints(points, PointSource.LevelWin)
            ? points
            : 0;

    /// <inheritdoc cref="OnLevelCompletedWithKeys"/>
    public static void OnLevelCompleted(int levelNumber, bool isFirstClear, int starsEarned) =>
        OnLevelCompletedWithKeys(levelNumber, isFirstClear, starsEarned);

    /// <summary>
    /// Without callbacks this comes to 0 points, which AddPoints turns away.
    /// </summary>
    public static void OnDailyTaskCompleted(string taskId) =>
        AddPoints(Callbacks?.CalculateDailyTaskKeys(taskId) ?? 0, PointSource.DailyTask);

    public static void PurchaseTierSkip(Action<bool>? onComplete = null)
    {
        var canSkip = IsInitialized && CurrentTier < TotalTiers;
        if (canSkip && Host.HasEnoughGems(Rules.tierSkipGemCost))
        {
            // The host reports back through Finish, so the return below keeps the completion from
            // also being run with false.
            Host.PurchaseTierSkip(Rules.tierSkipGemCost, Finish);
            return;
        }

        // Only a lack of gems gets the popup; at the last tier, or before the start, the skip just
        // fails.
        if (canSkip)
            Host.ShowNotEnoughGemsPopup();
        Finish(false);

        // The completion is told whether the skip was paid for. The signal and the indicator
        // depend also on the tier having moved.
        void Finish(bool isPaid)
        {
            if (isPaid && BattlePassUserData.SkipToNextTier(Rules))
            {
                OnTierReached.Raise(CurrentTier);
                RefreshIndicator();
            }

            onComplete?.Invoke(isPaid);
        }
    }

    public static void RefreshUserData()
    {
        // The indicator counts from the record, so the reload has to come first.
        BattlePassUserData.ReloadFromSave();
        RefreshIndicator();
    }
}
