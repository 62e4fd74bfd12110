/*
 * Offers console commands that change balances and unlimited time through the same manager methods
 * as the game, so clamping and events apply here as well.
 */
namespace Kestrane.Game.Core.Player.Powerups;

/// <summary>What the console can do to the story's powerups.</summary>
static class PowerupOptions
{
    const string Category = "Story Boosters";

    /// <summary>
    /// Bare numbers in the order of Powerup.All; a new player has "3 3 1 1 1 1 2 3".
    /// </summary>
    [DebugOption(Category)]
    static string Balances => string.Join(' ', Powerup.All.Select(kind => Manager.GetBalance(kind.Type)));

    static HintUndoBalanceManager Manager => HintUndoBalanceManager.Instance;

    /// <summary>
    /// The result is dropped; when coins are short, only the log tells.
    /// </summary>
    [DebugOption(Category)]
    static void BuyHints() => Manager.TryPurchasePowerup(PowerupType.Hint);

    [DebugOption(Category, "Reset Balances")]
    static void DebugResetBalances() => Manager.ResetBalances();

    [DebugOption(Category, "Set Zero Balances")]
    static void DebugSetZeroBalances()
    {
        ForEach(type => Manager.SetBalance(type, 0));
        Log.Info("[HintUndoBalanceManager] Set all balances to 0");
    }

    [DebugOption(Category, "Add 10 Each")]
    static void DebugAdd10Each() => ForEach(type => Manager.AddPowerup(type, 10));

    [DebugOption(Category, "Unlimited for 15 Minutes")]
    static void DebugActivatePreGameUnlimited()
    {
        // Passes 15 * 60 = 900 seconds to every kind; those without a FreeTime ignore it, so only
        // the pre-game boosters change.
        ForEach(type => Manager.ActivateUnlimited(type, 15 * TimeSpan.SecondsPerMinute));
        Log.Info("[HintUndoBalanceManager] Activated all pre-game boosters unlimited for 15 minutes");
    }

    /// <summary>
    /// Walks the table rather than the enum, which leaves out NotABooster.
    /// </summary>
    static void ForEach(Action<PowerupType> change)
    {
        foreach (var kind in Powerup.All)
            change(kind.Type);
    }
}
