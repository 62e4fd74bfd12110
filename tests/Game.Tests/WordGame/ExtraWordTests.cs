/*
 * Checks words that are valid but not among a level's answers: how they fill the jar and what a
 * full jar pays. It also covers the coin gift that a message brings. The tests play through the
 * stage and read the result from the texts on screen, from Prefs or from the balance, which starts
 * at 480. Start opens a level with the answers TEA and MEAT and the extra words TEAR and RATE.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.WordGame;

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
        // TEAR is remembered across the restart, so of the two words RATE alone counts and makes
        // 2/5.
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
        // Leaving with the back key does not use up the gift, so it is offered again; the claim
        // then turns 480 into 530.
        stage.UntilSeen("A Gift for You").Seconds(0.5).ReadsWell().Press(Key.Escape).Seconds(0.5);
        stage.UntilSeen("A Gift for You").Seconds(0.5).Tap("Claim").Seconds(12);
        Assert.Equal(530, CurrencyController.GetBalance());
        Assert.False(stage.Sees("A Gift for You"));
    }

    [Theory]
    [InlineData(5, false, false)]
    [InlineData(6, false, true)]
    [InlineData(6, true, false)]
    public void Such_a_gift_waits_for_newcomers_and_for_the_end_of_a_rush(int level, bool isRush, bool comesAtOnce)
    {
        using var stage = WordStage.Start(level, popups: [PopupTurn.Gift]);
        var mode = BusyMode.Begin();
        (mode.HoldsPopups, QVGameManager.Instance.PushNotifGrant) = (isRush, 50);
        MainController.Instance.LoadNextLevel();
        Assert.Equal(comesAtOnce, stage.Seconds(8).Sees("A Gift for You"));
        // Whether the level or the rush held the gift back, it must be there five seconds after
        // this.
        mode.HoldsPopups = false;
        stage.Seconds(5).UntilSeen("A Gift for You", frames: 1);
    }

    [Fact]
    public void A_daily_puzzle_that_comes_round_again_counts_its_extra_words_anew()
    {
        using var stage = WordStage.Start(level: 12);
        for (var year = 0; year < 2; year++)
        {
            DailyChallengeController.Instance.OnPlayClicked();
            var extra = GameLevel.Split(MainController.Instance.GameLevel.validWords)[0].ToUpperInvariant();
            // The word is traced twice in each year and counts once, so two years give 2.
            stage.Seconds(0.5).Trace(extra).Seconds(1).Trace(extra).Seconds(1).Tap("Back").Seconds(1);
            stage.Clock.Advance(TimeSpan.FromDays(365));
            stage.Frames(2);
        }
        Assert.Equal(2, Prefs.ExtraProgress);
    }

    static Stage Start() => WordStage.Start(2, "master", "tea|meat|", "tear|rate|");
}
