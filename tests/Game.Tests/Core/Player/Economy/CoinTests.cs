/*
 * Checks how coins are spent, credited, shown, reported and stored, and how many a level pays.
 * Debits and credits go through CurrencyController; the counter on the screen, the listeners of
 * PlayerStat and the preferences file have to follow it.
 */
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.WordGame.LevelEnd;

namespace Kestrane.Game.Tests.Core.Player.Economy;

public class CoinTests
{
    [Fact]
    public void A_new_player_can_spend_all_coins_but_no_more()
    {
        using var stage = Stage.Start();
        List<int> reported = [];
        PlayerStat.OnSendPlayerStat.Add((_, stat) => reported.Add(stat.grantBalance));
        var counter = Scenes.Active.Root.Canvas("Screen").CoinCounter(Middle());
        // One coin too many is refused as a whole: balance and counter stay, and nothing is
        // reported.
        Assert.False(CurrencyController.DebitBalance(481));
        Assert.Equal((480, 480, 0), (CurrencyController.GetBalance(), counter.Value, reported.Count));

        Assert.True(CurrencyController.DebitBalance(480));
        var preferences = Path.Combine(stage.DataFolder, "preferences.json");
        // The file is awaited in real time, up to 20 seconds, not in the stage's simulated time.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(preferences), TimeSpan.FromSeconds(20)), "Coins are stored at once.");
        Assert.Equal(["0"], stage.Texts);
        CurrencyController.CreditBalance(12, "gift");
        // A credit counts up on the screen: after 0.2 seconds the counter is between 0 and 12, and
        // 0.4 seconds later it has arrived.
        Assert.True(stage.Seconds(0.2).Texts is not (["0"] or ["12"]));
        Assert.Equal(["12"], stage.Seconds(0.4).Texts);
        Assert.Equal([-480, 12], reported);
        stage.Restart();
        Assert.Equal(12, CurrencyController.GetBalance());
    }

    [Fact]
    public void Spent_coins_do_not_come_back_from_older_saves()
    {
        using var stage = WordStage.Start(level: 4);
        CurrencyController.DebitBalance(100);
        SaveFileManager.Set("coins", 480, "kestrane_progress");
        Assert.Equal(380, CurrencyController.GetBalance());
    }

    /// <summary>
    /// Halves go to the even number: 12.5 gives 12 and 13.5 gives 14. With a least of 2 the same
    /// draw pays 7, which a least of 8 lifts to 8. The upper bound of 15 wins even over a least of
    /// 20.
    /// </summary>
    [Theory]
    [InlineData(12.5, 8, 0, 0, 12)]
    [InlineData(13.5, 8, 0, 0, 14)]
    [InlineData(4, 8, 0.2, 0.75, 8)]
    [InlineData(4, 2, 0.2, 0.75, 7)]
    [InlineData(4, 8, 0.99, 0.75, 15)]
    [InlineData(4, 20, 0.2, 0.75, 15)]
    public void A_level_pays_around_the_mean_within_its_bounds(double mean, int least, double distance, double side, int coins) =>
        Assert.Equal(coins, LevelReward.From(mean, least, distance, side));
}
