using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Tests.WordGame;

public class ExtraWordTests
{
    [Fact]
    public void An_extra_word_counts_once_in_its_level()
    {
        using var stage = Start();
        stage.Trace("TEAR").Seconds(1);
        Assert.Contains("1/5", stage.Texts);
        stage.Trace("TEAR").Seconds(0.5);
        Assert.True(stage.Sees("Already found"));
        stage.Restart().UntilSeen("1/5").Frames().Trace("TEAR").Trace("RATE").Seconds(1);
        Assert.Contains("2/5", stage.Texts);
        stage.Tap("2/5").Seconds(0.5).ReadsWell();
        Assert.True(stage.Sees("TEAR") && stage.Sees("RATE"));
    }

    [Theory]
    [InlineData(5, 5, 5, 492, "0/5")]
    [InlineData(7, 7, 5, 492, "2/5")]
    [InlineData(5, 11, 5, 492, "0/10")]
    [InlineData(11, 40, 10, 505, "1/10")]
    [InlineData(17, 17, 5, 492, "Full!")]
    public void A_claim_pays_one_jar_and_keeps_what_is_left_over(int words, int all, int target, int coins, string left)
    {
        using var stage = Start();
        (Prefs.ExtraProgress, Prefs.TotalExtraAdded, Prefs.ExtraTarget) = (words, all, target);
        stage.Tap("WordJar").Seconds(0.5).Tap("Claim").Press(Key.Escape).Seconds(0.5);
        Assert.Equal(coins, CurrencyController.GetBalance());
        Assert.Contains(left, stage.Texts);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Coins_of_a_message_are_offered_until_the_player_takes_them()
    {
        using var stage = Start();
        PopupQueue.AllowOnly(PopupTurn.Gift);
        QVGameManager.Instance.PushNotifGrant = 50;
        stage.UntilSeen("A Gift for You").Seconds(0.5).ReadsWell().Press(Key.Escape).Seconds(0.5);
        stage.UntilSeen("A Gift for You").Seconds(0.5).Tap("Claim").Seconds(12);
        Assert.Equal(530, CurrencyController.GetBalance());
        Assert.False(stage.Sees("A Gift for You"));
    }

    static Stage Start() => WordStage.Start(2, "master", "tea|meat|", "tear|rate|");
}
