using Kestrane.Engine.Testing;
using Kestrane.Game.Economy;
using Kestrane.Game.Tests.Localization;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Tests.WordGame;

public class LevelEndTests
{
    [Theory]
    [InlineData("twice")]
    [InlineData("back key")]
    [InlineData("restart")]
    public void Whoever_wins_gets_their_coins_once_and_the_next_level(string leaving)
    {
        using var stage = WordStage.Start(level: 4);
        stage.Solve();
        Assert.False(stage.Seconds(0.9).Sees("Next"));
        stage.Seconds(0.5);
        Assert.Equal(480, CurrencyController.GetBalance());

        if (leaving == "twice")
            stage.Tap("Next").Tap("Next");
        else if (leaving == "back key")
            stage.Press(Key.Escape).Press(Key.Escape);
        else
            stage.Restart();
        stage.UntilSeen("Level 6").Seconds(1);
        Assert.InRange(CurrencyController.GetBalance(), 480 + 8, 480 + 15);
        Assert.Contains($"{CurrencyController.GetBalance()}", stage.Texts);
        Assert.False(stage.Sees("Next"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_level_that_is_left_is_there_again_and_its_end_tells_all_words()
    {
        using var stage = WordStage.Start(level: 9);
        var extra = GameLevel.Split(WordRegion.Instance.GameLevel.validWords)[0].ToUpperInvariant();
        var answer = WordRegion.Instance.Lines[1].Answer;
        stage.Trace(extra).Trace(answer).Tap("Back").Tap("Play").Seconds(1.5);
        Assert.Contains(answer, string.Concat(stage.Texts));
        stage.Restart().UntilSeen("Level 10").Frames();
        Assert.Equal(answer, Assert.Single(WordRegion.Instance.Lines, line => line.IsShown).Answer);

        stage.Solve().UntilSeen("Next").Seconds(1);
        Assert.Contains(stage.Texts, text => text == $"Found Extra Words:\n{extra}");
        stage.ReadsWell();
    }

    [Fact]
    public void A_newcomer_is_shown_how_to_play_and_then_left_alone()
    {
        using var stage = WordStage.Start();
        stage.UntilSeen("How to play", frames: 40).Seconds(3).ReadsWell().Tap("Got it!").Seconds(0.5);
        Assert.Equal((true, true, "GYM"), (stage.Sees("Hand"), stage.Sees("Guide"), WordStage.Wheel));
        stage.Trace("GYM").Seconds(1);
        Assert.Equal((false, false), (stage.Sees("Hand"), stage.Sees("Guide")));
    }

    [Fact]
    public void A_book_tells_what_the_found_words_mean()
    {
        using var stage = WordStage.Start(level: 9);
        Assert.False(stage.Sees("Book"));
        var (first, second) = (WordRegion.Instance.Lines[0].Answer, WordRegion.Instance.Lines[1].Answer);
        stage.Trace(first).Trace(second).Seconds(1.5).Tap("Book").Seconds(0.5).ReadsWell();
        Assert.Equal((true, false), (stage.Sees(second), MainController.Instance.IsPlaying));
        stage.Tap("Previous").Seconds(0.5);
        Assert.Equal((true, false), (stage.Sees(first), stage.Sees(second)));
        Assert.Empty(stage.Errors);
    }
}
