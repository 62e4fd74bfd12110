/*
 * Checks the stocks of power-ups: spending, free windows, buying with coins and the upper limit.
 * HintUndoBalanceManager keeps balances and windows and counts what was spent until
 * OnRoundComplete hands the counts out. Coins come from the same CurrencyController that the word
 * game uses.
 */
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Powerups;
using static Kestrane.Game.Core.Player.Powerups.PowerupType;

namespace Kestrane.Game.Tests.Core.Player.Powerups;

public sealed class PowerupTests
{
    static HintUndoBalanceManager Powerups => HintUndoBalanceManager.Instance;

    [Fact]
    public void Spending_is_counted_for_the_round_unless_it_is_free()
    {
        using var game = SaveStage.Start();
        Assert.Equal([3, 3, 1, 1, 1, 1, 2, 3], Powerup.All.Select(kind => Powerups.GetBalance(kind.Type)));
        Powerups.ActivateUnlimited(HeadStart, 60);
        Assert.True(Powerups.SpendPowerup(HeadStart) && Powerups.SpendPowerup(LuckyBreak, 2));
        Assert.False(Powerups.SpendPowerup(LuckyBreak));
        // HeadStart was free, so its stock stays and it is not counted; the single 1 is the
        // LuckyBreak spending. The second call returns zeros, since the first one cleared the
        // counts.
        Assert.Equal((1, "0_0_0_1_0", "0_0_0_0_0"),
            (Powerups.GetBalance(HeadStart), Powerups.OnRoundComplete(), Powerups.OnRoundComplete()));
    }

    /// <summary>
    /// Windows do not add up: 300 and then 600 seconds leave 600, not 900.
    /// </summary>
    [Theory]
    [InlineData(300, 600, 600)]
    [InlineData(3600, 300, 3600)]
    public void Of_two_unlimited_windows_the_longer_holds(int first, int second, int left)
    {
        using var game = SaveStage.Start();
        Powerups.ActivateUnlimited(LuckyBreak, first);
        Powerups.ActivateUnlimited(LuckyBreak, second);
        Assert.Equal(left, Powerups.GetUnlimitedSecondsRemaining(LuckyBreak));
    }

    /// <summary>
    /// One coin short changes neither coins nor stock; exactly 2000 buy three jokers on top of the
    /// first.
    /// </summary>
    [Theory]
    [InlineData(1999, 1999, 1)]
    [InlineData(2000, 0, 4)]
    public void Three_jokers_cost_the_word_games_coins(int coins, int coinsLeft, int jokers)
    {
        using var game = SaveStage.Start();
        CurrencyController.SetBalance(coins);
        Powerups.TryPurchasePowerup(Joker);
        Assert.Equal((coinsLeft, jokers), (CurrencyController.GetBalance(), Powerups.GetBalance(Joker)));
    }

    [Fact]
    public void Stocks_stop_at_their_largest_value()
    {
        using var stage = WordStage.Start(level: 7);
        for (var gift = 0; gift < 2; gift++)
        {
            // The second round adds to a stock that is already full. A plain sum would overflow to
            // a negative number.
            Powerups.AddHints(int.MaxValue);
            BoosterPrefs.AddBoosterInventory(default, int.MaxValue);
        }
        Assert.Equal((int.MaxValue, int.MaxValue), (Powerups.HintBalance, BoosterPrefs.GetBoosterInventory(default)));
    }
}
