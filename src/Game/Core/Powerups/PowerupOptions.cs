/*
 * Offers debug options that read and change powerup balances through HintUndoBalanceManager. The
 * options for all kinds go through ForEach, which walks Powerup.All, so a kind added there is
 * covered without a change here.
 */
namespace Kestrane.Game.Core.Powerups;

/// <summary>What the console can do to the story's powerups.</summary>
static class PowerupOptions
{
    const string Category = "Story Boosters";

    [DebugOption(Category)]
    static string Balances => string.Join(' ', Powerup.All.Select(kind => Manager.GetBalance(kind.Type)));

    /// <summary>
    /// Looked up at each use, so no option holds on to an old instance.
    /// </summary>
    static HintUndoBalanceManager Manager => HintUndoBalanceManager.Instance;

    [DebugOption(Category)]
    static void BuyHints() => Manager.Purchase(PowerupType.Hint);

    [DebugOption(Category)]
    static void ResetBalances() => Manager.ResetBalances();

    [DebugOption(Category)]
    static void SetZeroBalances() => ForEach(type => Manager.SetBalance(type, 0));

    [DebugOption(Category, "Add 10 Each")]
    static void Add10Each() => ForEach(type => Manager.AddPowerup(type, 10));

    /// <summary>
    /// 900 seconds are the 15 minutes of the option's name.
    /// </summary>
    [DebugOption(Category, "Unlimited for 15 Minutes")]
    static void ActivatePreGameUnlimited() => ForEach(type => Manager.ActivateUnlimited(type, 900));

    static void ForEach(Action<PowerupType> change)
    {
        foreach (var kind in Powerup.All)
            change(kind.Type);
    }
}
