/*
 * Checks that what opens by itself is held back while the player is busy and comes shortly after.
 * The first test starts one kind of business, registers a callback with Attention.WhenFree and
 * ends the business again. The second keeps a finger on the board while real windows fall due.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Tests.Core.Hooks;

/// <summary>What comes by itself waits while the player is busy, and comes right after that.</summary>
public class AttentionTests
{
    [Theory]
    [InlineData("finger")]
    [InlineData("window")]
    [InlineData("ad")]
    [InlineData("store")]
    [InlineData("curtain")]
    [InlineData("celebration")]
    [InlineData("episode")]
    public void Nothing_interrupts_what_the_player_is_busy_with(string business)
    {
        using var stage = WordStage.StartWithAds(level: 12);
        // The names are matched to a way of starting. The last arm is the episode here, while in
        // the switch below it covers the window and the store, which Escape closes.
        Action begin = business switch
        {
            "finger" => () => stage.Press(stage.PointOf("Pause")),
            "window" => () => stage.Tap("Pause"),
            "ad" => () => GameAdManager.Instance.ShowLoadedRewarded(0),
            "store" => () => Store.Buy("word.coins.999"),
            "curtain" => MainController.Instance.LoadNextLevel,
            "celebration" => () => stage.Solve(),
            _ => () => stage.Press(Key.Escape).EnterStory().Until(() => StoryManager.Instance.IsEpisodePlaying),
        };
        Action end = business switch
        {
            "finger" => () => stage.Release(default),
            "ad" => () => stage.Seconds(5).Tap("Close ad"),
            "curtain" => () => stage.UntilScene(SceneNames.Game),
            "celebration" => () => stage.UntilSeen("Next").Seconds(1).Tap("Next").UntilSeen("Level 14"),
            "episode" => () => stage.SkipEpisodes(),
            _ => () => stage.Press(Key.Escape),
        };
        var isInterrupted = false;

        begin();
        // Two frames let the business begin before the callback is registered; otherwise the
        // player could still count as free.
        stage.Frames(2);
        Attention.WhenFree(QVGameManager.Instance, () => isInterrupted = true);
        stage.Seconds(0.3);
        Assert.False(isInterrupted);

        end();
        // Half a second is the longest the callback may take once the player is free.
        stage.Seconds(0.5);
        Assert.True(isInterrupted);
    }

    [Theory]
    [InlineData("How to Play")]
    [InlineData("Outdated Assets")]
    [InlineData("Rate Kestrane", "\"Store\": { \"Delay\": 4 }")]
    [InlineData("Allow both", "\"Consent\": { \"Delay\": 15 }")]
    public void No_window_that_opens_by_itself_takes_the_word_from_under_the_finger(string window, string services = "")
    {
        using var stage = WordStage.Start(0, "team", "tea|eat|team|", services: services, popups: [PopupTurn.Gift]);
        ConsentService.Forget();
        // The other cases press Escape first, as on level 0 How to Play may open by itself too.
        if (window != "How to Play")
            stage.Seconds(2).Press(Key.Escape).Seconds(0.5);
        if (window == "Outdated Assets")
            PopupQueue.Add(PopupTurn.Gift, static () => Popups.OutdatedContent());
        if (window == "Rate Kestrane")
        {
            QVGameManager.Instance.RateChecker.SetFakeReviewPopupShownAndroid();
            QVGameManager.Instance.ShowRatePopup();
        }

        var points = stage.Expect("UMP stage timed out").PointsOf("TEA");
        // The finger rests on the third letter for 15 seconds, longer than the rating delay of 4.
        // With the 2.5 seconds waited above, the consent delay of 15 runs out as well, so each
        // window falls due under the finger.
        stage.Press(points[0]).Move(points[1]).Move(points[2]).Seconds(15);
        Assert.False(stage.Sees(window));

        // Two frames after the release the word must be on the board and the window still away; it
        // then has 90 frames to appear.
        stage.Release(points[2]).Frames(2);
        Assert.True(WordRegion.Instance.Lines.Single(line => line.Answer == "TEA").IsShown);
        Assert.False(stage.Sees(window)); // The player still looks whether the word was right.
        stage.UntilSeen(window, frames: 90);
    }
}
