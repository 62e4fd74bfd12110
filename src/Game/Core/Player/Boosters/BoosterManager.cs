using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Player.Boosters;

/// <summary>
/// The rules of the boosters: from which level on there is each, what it costs, and how a use is paid. The old interface has
/// only the first one, from the beginning and for coins alone.
/// </summary>
public static partial class BoosterManager
{
    public const string RC_SPATULA_COST = "booster_spatula_cost";
    public const string RC_HAND_COST = "booster_hand_cost";
    public const string RC_WAND_COST = "booster_wand_cost";
    public const string RC_SPATULA_UNLOCK_LEVEL = "booster_spatula_unlock_level";
    public const string RC_HAND_UNLOCK_LEVEL = "booster_hand_unlock_level";
    public const string RC_WAND_UNLOCK_LEVEL = "booster_wand_unlock_level";
    public const string RC_HAND_FREE_PICKS = "booster_hand_free_picks";
    public const string RC_WAND_LETTERS_COUNT = "booster_wand_letters_count";

    public const int DEFAULT_SPATULA_COST = 240;
    public const int DEFAULT_HAND_COST = 480;
    public const int DEFAULT_WAND_COST = 720;
    public const int DEFAULT_SPATULA_UNLOCK_LEVEL = 3;
    public const int DEFAULT_HAND_UNLOCK_LEVEL = 21;
    public const int DEFAULT_WAND_UNLOCK_LEVEL = 35;
    public const int DEFAULT_HAND_FREE_PICKS = 3;
    public const int DEFAULT_WAND_LETTERS_COUNT = 5;

    /// <summary>What a new player has of each.</summary>
    public const int DEFAULT_STARTING_BOOSTER_COUNT = 3;

    const int NeverUnlocked = 999;

    /// <summary>Raised when a use was paid for.</summary>
    public static readonly Signal<BoosterType> OnBoosterUsed = new();

    /// <summary>Raised when the player has too few coins.</summary>
    public static readonly Signal<BoosterType> OnBoosterFailed = new();

    /// <summary>Raised with a booster and its new stock.</summary>
    public static readonly Signal<BoosterType, int> OnBoosterInventoryChanged = new();

    /// <summary>In coins.</summary>
    public static int GetBoosterCost(BoosterType type) =>
        !ExperimentHelper.IsUpdate2026Enabled() ? type == BoosterType.Spatula ? Const.HINT_COST : 0
        : Of(type, RC_SPATULA_COST, RC_HAND_COST, RC_WAND_COST) is { } key ? GetRemoteConfigInt(key)
        : 0;

    /// <summary>The level that it comes with, counted from 0.</summary>
    public static int GetUnlockLevel(BoosterType type) =>
        Of(type, RC_SPATULA_UNLOCK_LEVEL, RC_HAND_UNLOCK_LEVEL, RC_WAND_UNLOCK_LEVEL) is { } key
            ? GetRemoteConfigInt(key)
            : NeverUnlocked;

    /// <summary>How many letters a wand shows.</summary>
    public static int GetWandLettersCount() => GetRemoteConfigInt(RC_WAND_LETTERS_COUNT);

    public static bool IsBoosterUnlocked(BoosterType type) =>
        ExperimentHelper.IsUpdate2026Enabled() ? Prefs.UnlockedLevel >= GetUnlockLevel(type) : type == BoosterType.Spatula;

    /// <summary>Whether the player was given or bought some.</summary>
    public static bool HasPurchasedBooster(BoosterType type) =>
        BoosterPrefs.GetBoosterInventory(type) > DEFAULT_STARTING_BOOSTER_COUNT;

    /// <summary>Whether the player sees it: also before its level, when they have more than everybody.</summary>
    public static bool ShouldShowBooster(BoosterType type) =>
        IsBoosterUnlocked(type) || (ExperimentHelper.IsUpdate2026Enabled() && HasPurchasedBooster(type));

    public static bool HasFreeHandPicks() => GetFreeHandPicksRemaining() > 0;

    public static int GetFreeHandPicksRemaining() => BoosterPrefs.GetFreeHandPicksRemaining();

    /// <summary>Whether a hand can be paid for. That happens later, when the player has picked a cell.</summary>
    public static bool CanUseHand() =>
        HasFreeHandPicks()
        || BoosterPrefs.GetBoosterInventory(BoosterType.Hand) > 0
        || CurrencyController.GetBalance() >= GetBoosterCost(BoosterType.Hand);

    public static bool TryUseSpatula(int level) => TryUseBooster(BoosterType.Spatula, level);

    public static bool TryUseWand(int level) => TryUseBooster(BoosterType.Wand, level);

    /// <summary>Pays for a hand, with a free pick if there is one.</summary>
    public static bool TryUseHand(int level)
    {
        if (!HasFreeHandPicks())
            return TryUseBooster(BoosterType.Hand, level);
        BoosterPrefs.UseFreeHandPick();
        NoteUse(BoosterType.Hand, 0, level, fromInventory: false);
        return true;
    }

    /// <summary>Pays for one use, from the stock or else with coins. False when the player has too few.</summary>
    public static bool TryUseBooster(BoosterType type, int level)
    {
        Log.Info($"[BoosterManager] TryUseBooster called: type={type}, level={level}");
        Log.Info($"[BoosterManager] Inventory for {type}: {BoosterPrefs.GetBoosterInventory(type)}");
        if (BoosterPrefs.UseBoosterFromInventory(type))
        {
            Log.Info($"[BoosterManager] Used from inventory, remaining: {BoosterPrefs.GetBoosterInventory(type)}");
            NoteUse(type, 0, level, fromInventory: true);
            NotifyInventoryChanged(type);
            return true;
        }
        var (cost, balance) = (GetBoosterCost(type), CurrencyController.GetBalance());
        Log.Info($"[BoosterManager] Cost: {cost}, Balance: {balance}");
        if (!CurrencyController.DebitBalance(cost, skipAnalytics: true))
        {
            Log.Info($"[BoosterManager] Not enough coins for {type}. Need {cost}, have {balance}");
            TrackBoosterPinch(type, balance, level);
            OnBoosterFailed.Raise(type);
            return false;
        }
        Log.Info($"[BoosterManager] Deducting {cost} coins");
        NoteUse(type, cost, level, fromInventory: false);
        Log.Info($"[BoosterManager] SUCCESS! {type} booster used");
        return true;
    }

    public static bool CanWatchAdForFreeSpatula() =>
        BoosterPrefs.GetRewardedAdCountToday() < GetRemoteConfigInt("admanager_reward_daily_limit");

    /// <summary>To be called when the player has watched an ad for a hint.</summary>
    public static void OnRewardedAdWatchedForSpatula()
    {
        BoosterPrefs.IncrementRewardedAdCount();
        TrackBoosterUsage(BoosterType.Spatula, 0, Prefs.UnlockedLevel, fromInventory: false);
        OnBoosterUsed.Raise(BoosterType.Spatula);
    }

    /// <summary>To be called after boosters were granted.</summary>
    public static void NotifyInventoryChanged(BoosterType type) =>
        OnBoosterInventoryChanged.Raise(type, BoosterPrefs.GetBoosterInventory(type));

    static int GetRemoteConfigInt(string key) => QVGameManager.Instance.Configuration.Get<int>(key);

    // Null for what is no booster.
    static string? Of(BoosterType type, string spatula, string hand, string wand) =>
        type switch
        {
            BoosterType.Spatula => spatula,
            BoosterType.Hand => hand,
            BoosterType.Wand => wand,
            _ => null,
        };

    static void NoteUse(BoosterType type, int cost, int level, bool fromInventory)
    {
        BoosterPrefs.IncrementLevelBoosterUsage(type);
        TrackBoosterUsage(type, cost, level, fromInventory);
        OnBoosterUsed.Raise(type);
    }
}
