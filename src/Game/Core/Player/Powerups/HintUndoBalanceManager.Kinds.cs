/*
 * Gives each powerup kind properties and methods under its own name, all of which pass their kind
 * to the general methods of the manager. Rules such as clamping, unlimited time and prices
 * therefore hold here without being repeated. Only HeadStart, LuckyBreak and SneakPeek have
 * members for unlimited time, since only their entries in Powerup.All carry a FreeTime.
 */
using static Kestrane.Game.Core.Player.Powerups.PowerupType;

namespace Kestrane.Game.Core.Player.Powerups;

/// <content>Each kind by its name.</content>
public sealed partial class HintUndoBalanceManager
{
    /// <summary>
    /// Setting stores at least 0, so -2 becomes 0, and raises OnBalanceChanged.
    /// </summary>
    public int HintBalance { get => GetBalance(Hint); set => SetBalance(Hint, value); }

    public int UndoBalance { get => GetBalance(Undo); set => SetBalance(Undo, value); }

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

    /// <summary>
    /// Also true at a balance of 0 while unlimited time runs, which the in-game kinds cannot have.
    /// </summary>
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

    /// <summary>
    /// False when the coins are short. Pre-game boosters have no such method, because
    /// TryPurchasePowerup refuses them.
    /// </summary>
    public bool PurchaseHints() => TryPurchasePowerup(Hint);

    public bool PurchaseUndos() => TryPurchasePowerup(Undo);

    public bool PurchaseMagnets() => TryPurchasePowerup(Magnet);

    public bool PurchaseTargets() => TryPurchasePowerup(Target);

    public bool PurchaseJokers() => TryPurchasePowerup(Joker);
}
