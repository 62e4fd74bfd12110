/*
 * Forwards named members for single kinds to the general methods that take a PowerupType, and adds
 * buying for coins. TryPurchasePowerup takes the price from the Powerup table, spends the coins
 * and raises the balance by PURCHASE_AMOUNT inside one SaveTransaction, and only then tells the
 * listeners of OnPowerupPurchased. Balances live in the preferences, so nothing here holds state
 * of its own.
 */
using Kestrane.Game.Core.Player.Providers;
using static Kestrane.Game.Core.Player.Powerups.PowerupType;

namespace Kestrane.Game.Core.Player.Powerups;

/// <content>Each kind by its name, and the purchase for coins, which the game does not offer.</content>
public sealed partial class HintUndoBalanceManager
{
    public int MagnetBalance { get => GetBalance(Magnet); set => SetBalance(Magnet, value); }

    public int TargetBalance { get => GetBalance(Target); set => SetBalance(Target, value); }

    public int JokerBalance { get => GetBalance(Joker); set => SetBalance(Joker, value); }

    public int HeadStartBalance { get => GetBalance(HeadStart); set => SetBalance(HeadStart, value); }

    public int LuckyBreakBalance { get => GetBalance(LuckyBreak); set => SetBalance(LuckyBreak, value); }

    public int SneakPeekBalance { get => GetBalance(SneakPeek); set => SetBalance(SneakPeek, value); }

    public bool HasHints => HasPowerup(Hint);

    public bool HasUndos => HasPowerup(Undo);

    public bool HasMagnets => HasPowerup(Magnet);

    public bool HasTargets => HasPowerup(Target);

    public bool HasJokers => HasPowerup(Joker);

    public bool HasHeadStarts => HasPowerup(HeadStart);

    public bool HasLuckyBreaks => HasPowerup(LuckyBreak);

    public bool HasSneakPeeks => HasPowerup(SneakPeek);

    public bool IsHeadStartUnlimited => IsUnlimited(HeadStart);

    public bool IsLuckyBreakUnlimited => IsUnlimited(LuckyBreak);

    public bool IsSneakPeekUnlimited => IsUnlimited(SneakPeek);

    public long GetHeadStartUnlimitedSecondsRemaining() => GetUnlimitedSecondsRemaining(HeadStart);

    public long GetLuckyBreakUnlimitedSecondsRemaining() => GetUnlimitedSecondsRemaining(LuckyBreak);

    public long GetSneakPeekUnlimitedSecondsRemaining() => GetUnlimitedSecondsRemaining(SneakPeek);

    public void ActivateHeadStartUnlimited(long durationSeconds) => ActivateUnlimited(HeadStart, durationSeconds);

    public void ActivateLuckyBreakUnlimited(long durationSeconds) => ActivateUnlimited(LuckyBreak, durationSeconds);

    public void ActivateSneakPeekUnlimited(long durationSeconds) => ActivateUnlimited(SneakPeek, durationSeconds);

    public bool PurchaseHints() => TryPurchasePowerup(Hint);

    public bool PurchaseUndos() => TryPurchasePowerup(Undo);

    public bool PurchaseMagnets() => TryPurchasePowerup(Magnet);

    public bool PurchaseTargets() => TryPurchasePowerup(Target);

    public bool PurchaseJokers() => TryPurchasePowerup(Joker);

    /// <summary>
    /// The price covers a whole purchase of PURCHASE_AMOUNT, not one piece. A type without a table
    /// entry, such as NotABooster, gets the price of the first entry, Hint: 1000.
    /// </summary>
    public static int GetPurchaseCost(PowerupType type) => (Powerup.Of(type) ?? Powerup.All[0]).Cost;

    /// <summary>
    /// Without level progress the player counts as being on level 1: HeadStart with unlock level 0
    /// is open, Hint with 2 is not. A type without a table entry counts as level 0 and so is open.
    /// </summary>
    public static bool IsBoosterUnlockedByLevel(PowerupType type) =>
        (GameServices.LevelProgress?.HighestUnlockedLevel ?? 1) >= (Powerup.Of(type)?.UnlockLevel ?? 0);

    /// <summary>Buys three for coins. Pre-game boosters are not for sale.</summary>
    public bool TryPurchasePowerup(PowerupType type)
    {
        // The pattern turns away two cases at once: types without a table entry, and kinds that
        // have a FreeTime, which are the pre-game boosters.
        if (Powerup.Of(type) is not { FreeTime: null, Cost: var cost })
            return false;
        // Set inside the lambda, because the outcome is needed after the transaction has ended.
        var isPaid = false;
        // Coins and balance change in the same transaction, and the balance grows only if the
        // coins were spent. The sum is made as a long and saturates, so a balance near
        // int.MaxValue stays there instead of turning negative.
        SaveTransaction.Run(() =>
        {
            isPaid = GameServices.Coins.SpendCoins(cost);
            if (isPaid)
                SetBalance(type, int.CreateSaturating((long)GetBalance(type) + PURCHASE_AMOUNT));
        });
        if (!isPaid)
        {
            Log.Info($"[HintUndoBalanceManager] Cannot afford {type}. Cost: {cost}");
            return false;
        }
        Log.Info($"[HintUndoBalanceManager] Purchased {PURCHASE_AMOUNT} {type} for {cost} coins. "
            + $"New balance: {GetBalance(type)}");
        // Reached only after a paid purchase; the analytics bridge reports the spent coins from
        // here.
        OnPowerupPurchased.Raise(type, cost);
        return true;
    }

    public void ResetBalances()
    {
        // Goes through SetBalance, so OnBalanceChanged is raised for each kind. Running unlimited
        // time and the counts of the round stay as they are.
        foreach (var kind in Powerup.All)
            SetBalance(kind.Type, kind.Starting);
        Log.Info($"[HintUndoBalanceManager] Reset balances - {DescribeInGame()}");
        Log.Info($"[HintUndoBalanceManager] Reset pre-game boosters - {DescribePreGame()}");
    }
}
