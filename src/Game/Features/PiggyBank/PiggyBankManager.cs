/*
 * Holds the rules of the piggy bank over the values stored in PiggyBankPrefs. TryUnlock has to
 * open the bank before Deposit takes coins; Deposit fills it up to the capacity and marks a popup,
 * which TryShowPendingPopup shows later. Grant answers a purchase and calls BreakBank, which pays
 * the coins, empties the bank and counts up InstanceId, the number the purchase limit is compared
 * with. The balance is stored before OnBalanceChanged is raised, so listeners can read the new
 * state.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using static Kestrane.Game.Features.PiggyBank.PiggyBankPrefs;

namespace Kestrane.Game.Features.PiggyBank;

/// <summary>Fills with every won level; the player breaks it for its coins by taking its offer.</summary>
public static class PiggyBankManager
{
    public const string DEFAULT_SKU = "word.piggy.bank.01.299";

    /// <summary>
    /// With the numbers given here, 15 deposits of 240 fill a bank of 3600.
    /// </summary>
    internal static readonly ConfigurationKey CapacityKey = new("piggybank_capacity", 3600);
    internal static readonly ConfigurationKey DepositKey = new("piggybank_deposit_amount", 240);
    internal static readonly ConfigurationKey UnlockLevelKey = new("piggybank_unlock_level", 5);
    internal static readonly ConfigurationKey MaxPurchasesKey = new("piggybank_max_purchases", 0);

    /// <summary>
    /// The part of the capacity that marks the first popup of a cycle: 2700 of 3600.
    /// </summary>
    const float NearlyFull = 0.75f;

    /// <summary>Raised with the balance and the capacity.</summary>
    public static readonly Signal<int, int> OnBalanceChanged = new();

    public static readonly Signal OnBankFull = new();

    /// <summary>Raised with the coins that were paid.</summary>
    public static readonly Signal<int> OnBankBroken = new();

    public static readonly Signal OnBankUnlocked = new();

    /// <summary>
    /// Available is asked first, so the experiment is not looked up while there is no manager to
    /// use.
    /// </summary>
    public static bool IsFeatureEnabled => QVGameManager.Available && ExperimentHelper.IsUpdate2026Enabled();

    /// <summary>
    /// A capacity of 0 counts as full even when the bank is empty, although Fill is 0 then.
    /// </summary>
    public static bool IsFull => Balance >= GetCapacity();

    /// <summary>
    /// InstanceId counts the broken banks, so a limit of 2 is reached once two were broken.
    /// </summary>
    public static bool HasReachedPurchaseLimit => GetMaxPurchases() >= 1 && InstanceId >= GetMaxPurchases();

    /// <summary>From 0 to 1.</summary>
    public static float Fill => GetCapacity() < 1 ? 0 : Math.Min(1, Balance / (float)GetCapacity());

    public static int GetCapacity() => Setting(CapacityKey);

    public static int GetDepositAmount() => Setting(DepositKey);

    public static int GetUnlockLevel() => Setting(UnlockLevelKey);

    /// <summary>0 or less for no limit.</summary>
    public static int GetMaxPurchases() => Setting(MaxPurchasesKey);

    /// <summary>The product that breaks it.</summary>
    public static string GetSku() => DEFAULT_SKU;

    /// <summary>
    /// Falls back to the text from Products when the store finds no such product or has no text for
    /// it.
    /// </summary>
    public static string GetPriceText() => Store.Find(GetSku())?.PriceText ?? Products.PriceText(0);

    /// <summary>0 when it is empty, else 1 to 3.</summary>
    public static int GetStage() =>
        Fill switch
        {
            <= 0 => 0,
            <= 0.33f => 1,
            <= 0.66f => 2,
            _ => 3,
        };

    /// <summary>To be called when the saves are loaded. It only logs how the bank stands.</summary>
    public static void Initialize() =>
        Log.Info($"[PiggyBank] Initialized. Balance: {Balance}/{GetCapacity()}, IsUnlocked: {IsUnlocked}, "
            + $"InstanceId: {InstanceId}, Feature enabled: {IsFeatureEnabled}");

    /// <summary>
    /// Returns true just for the call that changes the flag; a bank that is already open gives
    /// false and raises nothing. Reaching exactly the unlock level is enough.
    /// </summary>
    public static bool TryUnlock(int currentLevel)
    {
        if (IsUnlocked || currentLevel < GetUnlockLevel())
            return false;

        IsUnlocked = true;
        Log.Info($"[PiggyBank] Bank unlocked at level {currentLevel}");
        OnBankUnlocked.Raise();
        return true;
    }

    /// <summary>
    /// Adds coins up to the capacity. When DepositObstacle names a reason, nothing changes but the
    /// log, and no signal is raised.
    /// </summary>
    public static void Deposit(int amount)
    {
        if (DepositObstacle() is { } obstacle)
        {
            Log.Info($"[PiggyBank] Deposit skipped - {obstacle}");
            return;
        }

        var (before, capacity) = (Balance, GetCapacity());
        // The sum is made in long, so a large amount cannot overflow before it is clamped. From
        // 3500, a deposit of 240 into a bank of 3600 stores 3600, and the other 140 are lost.
        Balance = (int)Math.Clamp((long)before + amount, 0, capacity);
        Log.Info($"[PiggyBank] Deposited {amount}. Balance: {before} -> {Balance}/{capacity}");
        OnBalanceChanged.Raise(Balance, capacity);
        // Tested before the 75% mark, so a deposit that jumps straight to the top marks one popup,
        // for the full bank. A bank that was full already never gets here, so OnBankFull is not
        // raised again by further wins.
        if (IsFull)
        {
            Log.Info("[PiggyBank] Bank is now full - marking popup pending for next level");
            GameAnalyticsEvents.SendPiggyBankFull(Balance, capacity);
            OnBankFull.Raise();
            HasPendingPopup = true;
        }
        else if (!ThreeQuarterShownThisCycle && Fill >= NearlyFull)
        {
            Log.Info("[PiggyBank] Bank is 75% full - marking popup pending for next level");
            // The flag keeps later deposits of the cycle from marking the popup again: going from
            // 2640 to 2880 of 3600 marks it, going on to 3120 does not. BreakBank clears it.
            ThreeQuarterShownThisCycle = HasPendingPopup = true;
        }
    }

    /// <summary>Pays what is in it and begins a new one.</summary>
    /// <param name="bought">What it held when it was bought, perhaps on another device.</param>
    public static void BreakBank(int bought = 0)
    {
        // Pays the larger of the two, so a bank bought at 2400 on another device pays 2400 even if
        // this one holds 500. The player's balance is read before the credit, because the purchase
        // event reports what it was.
        var (granted, balanceBefore) = (Math.Max(Balance, bought), CurrencyController.GetBalance());
        Log.Info($"[PiggyBank] Breaking bank. Crediting {granted} coins. InstanceId: {InstanceId}");
        CurrencyController.CreditBalance(granted);
        GameAnalyticsEvents.SendPiggyBankPurchase(Prefs.UnlockedLevel, balanceBefore, granted);
        (Balance, ThreeQuarterShownThisCycle, HasPendingPopup) = (0, false, false);
        // Counted before the signals, so that listeners already see this bank in
        // HasReachedPurchaseLimit.
        InstanceId++;
        OnBankBroken.Raise(granted);
        OnBalanceChanged.Raise(0, GetCapacity());
    }

    /// <summary>Opens the bank, or its tutorial for a player who has not seen that and is not short of coins.</summary>
    public static void OpenPiggyBank(string exposureReason = "IconTap")
    {
        if (!IsFeatureEnabled)
        {
            Log.Info("[ExperimentHelper] Piggy bank not available - user not in Update2026 experiment");
            return;
        }

        // "LackOfCoin" is the reason passed when the player is short of coins, and it skips the
        // tutorial; other reasons lead to the tutorial until it has been seen.
        var isTaught = exposureReason != "LackOfCoin" && !IsTutorialShown;
        DialogController.Instance.ShowDialog(
            isTaught ? DialogType.PiggyBankTutorial2026 : DialogType.PiggyBank2026, DialogShow.REPLACE_CURRENT);
    }

    public static void TryShowPendingPopup()
    {
        if (!IsFeatureEnabled || !HasPendingPopup)
            return;

        // Cleared before the dialog opens, so one mark gives one showing. While the feature is off
        // the mark stays, since the check above returns first.
        HasPendingPopup = false;
        Log.Info("[PiggyBank] Showing pending popup");
        DialogController.Instance.ShowDialog(DialogType.PiggyBank2026, DialogShow.REPLACE_CURRENT);
    }

    /// <summary>
    /// Answers NotMine for other products and leaves the bank untouched. For its own, the item's
    /// PremiumCurrency is handed on as what the bank held when it was bought.
    /// </summary>
    internal static GrantResult Grant(IAPItem item, int index)
    {
        if (item.ProductID != GetSku())
            return GrantResult.NotMine;

        BreakBank(item.PremiumCurrency);
        return GrantResult.Granted;
    }

    /// <summary>
    /// Gives the first reason that applies, or null when coins may go in. A locked bank whose limit
    /// is reached is logged as locked.
    /// </summary>
    static string? DepositObstacle() =>
        !IsFeatureEnabled ? "feature not enabled"
        : !IsUnlocked ? "bank not unlocked"
        : HasReachedPurchaseLimit ? $"purchase limit reached ({InstanceId}/{GetMaxPurchases()})"
        : IsFull ? "bank already full"
        : null;

    /// <summary>
    /// Asks the configuration on each call and keeps nothing, so a changed setting counts from the
    /// next read.
    /// </summary>
    static int Setting(ConfigurationKey key) => QVGameManager.Instance.Configuration.Get<int>(key.Key);
}
