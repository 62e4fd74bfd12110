using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <summary>All that the season pass needs of a game. Every completion must be called once; it may be called at once.</summary>
public interface IBattlePassCallbacks
{
    /// <summary>Calls back with null when there is no usable configuration.</summary>
    void LoadConfig(Action<BattlePassConfig?> onComplete);

    void LoadSeasonDefinition(string? seasonId, Action<BattlePassSeasonDefinition?> onComplete);

    void LoadSprite(string spriteName, Action<Picture?> onComplete);

    void LoadBanner(string? seasonId, Action<Picture?> onComplete);

    int GetPlayerLevel();

    bool IsFeatureEnabled();

    /// <summary>Without one no season is active, and points are refused.</summary>
    BattlePassScheduleEntry? GetCurrentSeasonSchedule();

    /// <summary>Pays at once; the claim is recorded already.</summary>
    void GrantRewards(IReadOnlyList<BattlePassRewardItem> rewards, string source);

    void ShowRewardPopup(IReadOnlyList<BattlePassRewardItem> rewards, string title, Action? onDismissed);

    /// <summary>Reports whether the store has sold it; the manager then unlocks it.</summary>
    void PurchasePremiumPass(Action<bool> onComplete);

    /// <summary>Reports whether the gems were taken; the manager then raises the tier.</summary>
    void PurchaseTierSkip(int gemCost, Action<bool> onComplete);

    bool HasEnoughGems(int amount);

    int GetGemBalance();

    void ShowNotEnoughGemsPopup();

    int CalculateLevelCompleteKeys(LevelDifficulty difficulty);

    int CalculateLevelCompletePoints(int levelNumber, bool isFirstClear, int starsEarned);

    int CalculateDailyTaskKeys(string taskId);

    void ShowBattlePassScreen();

    void ShowPurchasePopup();

    void CloseBattlePassUI();

    void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    /// <summary>Told the number of unclaimed rewards whenever it may have changed.</summary>
    void ShowClaimableIndicator(int count);

    void ShowNotification(string message);

    void ShowTierUpNotification(int newTier);

    string GetLocalizedString(string key, string? defaultValue = null);

    string FormatLocalizedString(string key, params object?[] args);
}
