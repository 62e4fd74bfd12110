/*
 * Serves as a balance and as a change in one: OfPlayer takes a snapshot, and as only unary minus
 * exists, the difference of two snapshots is written later + -earlier.
 */
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.MonthOfPlay;

/// <summary>Coins and the three boosters: what a player has, or what comes or goes.</summary>
readonly record struct Purse(int Coins, int Hints = 0, int Hands = 0, int Wands = 0)
{
    public static Purse operator +(Purse a, Purse b) =>
        new(a.Coins + b.Coins, a.Hints + b.Hints, a.Hands + b.Hands, a.Wands + b.Wands);

    public static Purse operator -(Purse purse) => new(-purse.Coins, -purse.Hints, -purse.Hands, -purse.Wands);

    /// <summary>
    /// Arguments go by position, so their order must stay that of the record; the Spatula count
    /// lands in Hints.
    /// </summary>
    public static Purse OfPlayer() =>
        new(
            CurrencyController.GetBalance(),
            BoosterPrefs.GetBoosterInventory(BoosterType.Spatula),
            BoosterPrefs.GetBoosterInventory(BoosterType.Hand),
            BoosterPrefs.GetBoosterInventory(BoosterType.Wand));

    public override string ToString() => $"{Coins} coins, {Hints}/{Hands}/{Wands} boosters";
}
