/*
 * Splits what the season pass asks of a game into members that must be written and members with a
 * harmless answer. BattlePassManager calls them through its stored callbacks, and those with a
 * completion hand their result to it. With the default schedule no cycle is ever active, so the
 * manager refuses points until a game overrides it.
 */
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <summary>Leaves to a game what only it can know, and has defaults for the rest: no schedule, no gems, no notices.</summary>
public abstract class BattlePassCallbacksBase : IBattlePassCallbacks
{
    public abstract void LoadConfig(Action<BattlePassConfig?> onComplete);

    public abstract void LoadSeasonDefinition(string? seasonId, Action<BattlePassSeasonDefinition?> onComplete);

    public abstract void LoadSprite(string spriteName, Action<Picture?> onComplete);

    public abstract void LoadBanner(string? seasonId, Action<Picture?> onComplete);

    public abstract int GetPlayerLevel();

    public abstract void GrantRewards(IReadOnlyList<BattlePassRewardItem> rewards, string source);

    public abstract void ShowRewardPopup(IReadOnlyList<BattlePassRewardItem> rewards, string title, Action? onDismissed);

    public abstract void PurchasePremiumPass(Action<bool> onComplete);

    public abstract void ShowNotEnoughGemsPopup();

    public abstract void ShowBattlePassScreen();

    public abstract void ShowPurchasePopup();

    public abstract void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    public virtual bool IsFeatureEnabled() => true;

    public virtual BattlePassScheduleEntry? GetCurrentSeasonSchedule() => null;

    /// <summary>
    /// Still answers, so that a caller waiting for the completion is told of the refusal.
    /// </summary>
    public virtual void PurchaseTierSkip(int gemCost, Action<bool> onComplete) => onComplete(false);

    /// <summary>
    /// With this default a tier skip ends in the popup about missing gems and never reaches the
    /// purchase.
    /// </summary>
    public virtual bool HasEnoughGems(int amount) => false;

    public virtual int GetGemBalance() => 0;

    public virtual void CloseBattlePassUI() { }

    public virtual void ShowClaimableIndicator(int count) { }

    public virtual void ShowNotification(string message) { }

    public virtual void ShowTierUpNotification(int newTier) { }

    public virtual int CalculateLevelCompleteKeys(LevelDifficulty difficulty) =>
        difficulty switch { LevelDifficulty.Hard => 3, LevelDifficulty.SuperHard => 5, _ => 1 };

    /// <summary>
    /// Ignores its arguments and pays what a normal level pays, 1 by default; overriding the keys
    /// for that difficulty changes this too.
    /// </summary>
    public virtual int CalculateLevelCompletePoints(int levelNumber, bool isFirstClear, int starsEarned) =>
        CalculateLevelCompleteKeys(LevelDifficulty.Normal);

    public virtual int CalculateDailyTaskKeys(string taskId) => 1;

    public virtual string GetLocalizedString(string key, string? defaultValue = null) => defaultValue ?? key;

    /// <summary>A text whose gaps do not fit the arguments is returned unfilled.</summary>
    public virtual string FormatLocalizedString(string key, params object?[] args)
    {
        // The key is its own default, so a missing text shows as the key. A format such as "{0} of
        // {1}" with one argument throws, and is then returned with its gaps.
        var format = GetLocalizedString(key, key);
        try
        {
            return string.Format(format, args);
        }
        catch (FormatException)
        {
            return format;
        }
    }
}
