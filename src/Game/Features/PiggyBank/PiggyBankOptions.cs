using static Kestrane.Game.Features.PiggyBank.PiggyBankPrefs;

namespace Kestrane.Game.Features.PiggyBank;

/// <summary>The bank in the console. None of these raises an event or schedules a popup.</summary>
static class PiggyBankOptions
{
    const string Category = "Piggy Bank";

    [DebugOption(Category, "Is Unlocked")]
    static bool Unlocked { get => IsUnlocked; set => IsUnlocked = value; }

    [DebugOption(Category, "Balance")]
    static string Content => $"{Balance}/{PiggyBankManager.GetCapacity()}";

    [DebugOption(Category, "Show Popup")]
    static void Open() => PiggyBankManager.Open("Debug");

    [DebugOption(Category, "Fill 50%")]
    static void FillHalf() => Put(PiggyBankManager.GetCapacity() / 2);

    [DebugOption(Category, "Fill 100%")]
    static void FillUp() => Put(PiggyBankManager.GetCapacity());

    [DebugOption(Category, "Deposit 240")]
    static void ForceDeposit() => Put(Balance + 240);

    [DebugOption(Category, "Reset Bank")]
    static void ResetBank() =>
        (Balance, InstanceId, IsUnlocked, IsTutorialShown, ThreeQuarterShownThisCycle) = (0, 0, false, false, false);

    static void Put(int balance) => Balance = Math.Max(0, Math.Min(balance, PiggyBankManager.GetCapacity()));
}
