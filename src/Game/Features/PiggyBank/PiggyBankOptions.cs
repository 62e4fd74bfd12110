/*
 * Puts the bank's state and shortcuts into the debug console. The entries write the stored values
 * directly instead of calling Deposit or BreakBank, so a locked bank or a reached limit does not
 * stop them. Opening the dialog does go through the manager, which still checks that the feature
 * is on.
 */
using static Kestrane.Game.Features.PiggyBank.PiggyBankPrefs;

namespace Kestrane.Game.Features.PiggyBank;

/// <summary>The bank in the console. None of these raises an event or schedules a popup.</summary>
static class PiggyBankOptions
{
    const string Category = "Piggy Bank";

    [DebugOption(Category, "Is Unlocked")]
    static bool PiggyBankUnlocked { get => IsUnlocked; set => SetUnlockedDebug(value); }

    [DebugOption(Category, "Balance")]
    static string Content => $"{Balance}/{PiggyBankManager.GetCapacity()}";

    /// <summary>
    /// With this reason the tutorial comes first for a player who has not seen it.
    /// </summary>
    [DebugOption(Category, "Show Popup")]
    static void ShowPiggyBankPopup() => PiggyBankManager.OpenPiggyBank("Debug");

    [DebugOption(Category, "Fill 50%")]
    static void FillPiggyBank50() => FillToPercent(0.5f);

    [DebugOption(Category, "Fill 100%")]
    static void FillPiggyBankFull() => FillToPercent(1);

    [DebugOption(Category, "Deposit 240")]
    static void AddPiggyBank240() => ForceDeposit(240);

    [DebugOption(Category, "Reset Bank")]
    static void ResetPiggyBank() => ResetBank();

    /// <summary>
    /// InstanceId goes back to 0 too, so the purchase limit starts anew.
    /// </summary>
    static void ResetBank()
    {
        (Balance, InstanceId, IsUnlocked, IsTutorialShown, ThreeQuarterShownThisCycle) = (0, 0, false, false, false);
        Log.Info("[PiggyBank] Bank reset");
    }

    static void SetUnlockedDebug(bool unlocked)
    {
        IsUnlocked = unlocked;
        Log.Info($"[PiggyBank] Unlocked set to {unlocked}");
    }

    /// <summary>
    /// Takes a part from 0 to 1. The cast cuts off the fraction, so half of 3601 is 1800.
    /// </summary>
    static void FillToPercent(float part)
    {
        Put((int)(PiggyBankManager.GetCapacity() * part));
        Log.Info($"[PiggyBank] FillToPercent({part:P0}): Balance set to {Content}");
    }

    static void ForceDeposit(int amount)
    {
        Put(Balance + amount);
        Log.Info($"[PiggyBank] ForceDeposit({amount}): Balance now {Content}");
    }

    /// <summary>
    /// Keeps the balance between 0 and the capacity, as Deposit does: 3500 and 240 more are stored
    /// as 3600.
    /// </summary>
    static void Put(int balance) => Balance = Math.Max(0, Math.Min(balance, PiggyBankManager.GetCapacity()));
}
