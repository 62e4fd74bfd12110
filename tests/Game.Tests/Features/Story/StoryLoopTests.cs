/*
 * Plays the story mode from end to end on a simulated stage: taps, waits and restarts are chained,
 * and the results are then read from the game's singletons. Story tests start at home or in the
 * story's room, open a level with StartLevel or the Play button, and usually come back through
 * WinAndReturn, where stars are paid in. The waits between taps are part of the scenario, because
 * popups, boosters and scene changes need game time to act. Stars, lives and booster stock are
 * held by managers that the whole test shares, so each expected number is a running total.
 */
using System.Numerics;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Story;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.Features.Story.Shell;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;
using Kestrane.Game.Features.Story.Shell.Tutorial;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Tests.Features.Story;

public sealed class StoryLoopTests
{
    /// <summary>
    /// Asks the current manager at each read, so the value is up to date after a restart as well.
    /// </summary>
    static int Stars => StarManager.Instance.Stars;

    static int Lives => LifeManager.Instance.Lives;

    static int HeadStarts => HintUndoBalanceManager.Instance.GetBalance(PowerupType.HeadStart);

    /// <summary>
    /// Follows the tutorial's order: level 2, the renovation, level 3. Lives go from 5 to 4 at the
    /// start of level 2, the win brings 3 stars and the renovation spends one, which leaves the 2
    /// that are checked after the restart.
    /// </summary>
    [Fact]
    public void A_new_player_is_led_through_a_level_a_renovation_and_into_the_next_level()
    {
        using var game = WordStage.Start(level: 1, atHome: true).EnterStory().SkipEpisodes().UntilSeen("Tap to play Level 2!")
            .Seconds(0.5);
        // While the tutorial points at the level button, a tap on the room's area must not open
        // the renovation.
        game.Tap("Area").Seconds(0.5);
        Assert.False(game.Sees("RenovateButton"));

        game.Resize(1280, 720).Frames(3).StartLevel();
        Assert.Equal(4, Lives);
        // Exactly one matching event may be in the journal, so a life that is reported twice fails
        // here too.
        Assert.Single(EventJournal.Recent, sent => sent.Field("type") is "use_heart" && sent.Field("end_state") is "0_0_-1");
        WinAndReturn(game).UntilSeen("Great! Now tap here to spend your star!");
        Assert.Equal(3, Stars);

        game.Tap("Area").UntilSeen("Tap here to renovate!").Tap("RenovateButton").UntilSeen("Tap to play Level 3!");
        Assert.True(game.Sees("1/5"));
        // The restart comes right after the tap on Play, so the spent star and the finished
        // tutorial must both have been stored by then.
        game.Tap("Play").Restart().EnterStory().SkipEpisodes();
        Assert.Equal((2, false), (Stars, TutorialOverlay.Instance!.IsShowing));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Three stars are announced by hand and two popups queued. The result popup runs while the top
    /// bar still shows 0, the stars land next, and only then does the tutorial speak; by that
    /// moment the offer has not had its turn.
    /// </summary>
    [Fact]
    public void A_survival_run_that_is_won_with_the_first_star_lets_it_fly_before_the_tutorial_speaks_of_it()
    {
        using var game = WordStage.Start(level: 30, popups: [PopupTurn.EventResult, PopupTurn.Offer], atHome: true);
        TutorialProgress.MarkPlayedFirstGame();
        PopupQueue.AllowOnly(PopupTurn.EventResult, PopupTurn.Delivery, PopupTurn.Offer);
        StoryModeSceneLoader.ReturnToStoryMode(3);
        var order = new List<string>();
        game.UntilScene(StoryScene.Name);
        // The offer is queued first on purpose for the check below: with the list holding only the
        // result, turns are seen not to follow the order of adding.
        PopupQueue.Add(PopupTurn.Offer, () => order.Add("offer"));
        PopupQueue.Add(PopupTurn.EventResult, () => order.Add($"result {TopBarUI.Instance!.Stars.Value}"));

        game.SkipEpisodes().UntilSeen("Great! Now tap here to spend your star!");

        Assert.Equal(["result 0"], order);
        Assert.Equal(3, TopBarUI.Instance!.Stars.Value);
    }

    /// <summary>
    /// At level 4 an empty purse gives no badge and 30 stars give one. At level 70 the badge
    /// appears with no stars at all, so something other than stars must be able to raise it.
    /// </summary>
    [Theory]
    [InlineData(4, 0, "")]
    [InlineData(4, 30, "!")]
    [InlineData(70, 0, "!")]
    public void The_storys_entry_tells_of_stars_and_pickaxes_that_are_of_use_in_the_room(int level, int stars, string badge)
    {
        using var game = StoryStage.AtHome(stars, tasksDone: 11, level).Restart().UntilSeen("Story").Seconds(1);
        Assert.Equal(badge, new StoryFeature().HomeEntry.Badge());
    }

    /// <summary>
    /// Eleven finished tasks amount to episode 3. The story is not entered after the restart, so
    /// the number has to be known from home.
    /// </summary>
    [Fact]
    public void Events_from_home_name_the_last_episode_after_a_restart_too()
    {
        using var game = StoryStage.AtHome(tasksDone: 11).Restart().UntilSeen("Story").Seconds(1);
        Assert.Equal(3, StoryFacts.Current.HighestSeenEpisode());
    }

    /// <summary>
    /// A win without help earns 3 stars. One revealed letter leaves 2, while three leave 1 and not
    /// 0. The level's own record and the purse agree because the purse starts empty.
    /// </summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(3, 1)]
    public void Help_costs_stars(int hints, int stars)
    {
        using var game = StoryStage.Start(level: 30).StartLevel();
        hints.Times(() => WordRegion.Instance.RevealRandomLetters(1));
        WinAndReturn(game.Seconds(1)).SkipEpisodes();
        Assert.Equal((stars, stars), (Stars, LevelProgressManager.Instance.GetLevelStars(30)));
        Assert.True(game.Sees("WinEffect"));

        // The next level is won without hints and adds the full 3, for example 2 + 3 = 5, so the
        // deduction does not carry over.
        WinAndReturn(game.StartLevel());
        Assert.Equal(stars + 3, Stars);
    }

    /// <summary>
    /// The use that the tutorial asks for is free: one tap on the bulb keeps 3 stars, and a second
    /// one at the same level brings them down to 2.
    /// </summary>
    [Theory]
    [InlineData(4, "Bulb", 1, 3)]
    [InlineData(4, "Bulb", 2, 2)]
    [InlineData(22, "Hand", 1, 3)]
    public void What_the_tutorial_of_a_booster_asks_for_costs_no_star(int level, string booster, int uses, int stars)
    {
        using var game = StoryStage.Start(level: level, popups: [PopupTurn.Tutorial]);
        // With the Spatula's introduction marked as seen, the one that shows at level 22 is the
        // Hand's. This has to happen before the level starts.
        if (booster != "Bulb")
            BoosterPrefs.SetBoosterFtueSeen(BoosterType.Spatula);
        game.StartLevel().UntilSeen("Try it").Seconds(0.5).Tap("Try it").Seconds(0.5);
        uses.Times(() => game.Tap(booster).Seconds(0.5));
        // The Hand needs a target: a cell is picked first and then confirmed with Reveal. The bulb
        // acts at once and never shows that button.
        if (game.Sees("Reveal"))
            game.Tap(WordRegion.Instance.Lines[0].GetCellAt(0)!.Node).Tap("Reveal").Seconds(0.5);
        game.Solve().UntilSeen("Next");
        Assert.Equal(stars, Stars);
    }

    /// <summary>
    /// Three seconds in a level pass without any dialog. Once the count of won games is set to 2,
    /// the offer opens within a second in the same level, with no new start.
    /// </summary>
    [Fact]
    public void An_offer_waits_until_the_levels_of_the_tutorial_are_over()
    {
        using var game = StoryStage.Start(level: 30, popups: [PopupTurn.Offer]);
        QVGameManager.Instance.ShownStarterPack = false;
        game.StartLevel().Seconds(3);
        Assert.Empty(QVModal.OpenModals);
        QVPrefs.SetInt("PQ_GamesWon", 2);
        game.Seconds(1);
        // Single also fails if a second dialog has opened beside the offer.
        Assert.Equal("StarterPackDialog2026", Assert.Single(QVModal.OpenModals).GetType().Name);
    }

    /// <summary>
    /// There is no assertion at the end: waiting for the prompt's text is the check. The count is
    /// raised only after the first win, so the prompt belongs to the second one.
    /// </summary>
    [Fact]
    public void A_rating_prompt_waits_until_the_levels_of_the_tutorial_are_over()
    {
        using var game = StoryStage.Start(level: 30, popups: [PopupTurn.Rating]);
        WinAndReturn(game.StartLevel()).SkipEpisodes();
        QVPrefs.SetInt("PQ_GamesWon", 2);
        game.StartLevel().Solve().UntilSeen("Next").Seconds(1).Tap("Next").UntilSeen("Do you like Kestrane?");
    }

    /// <summary>
    /// The first kill comes before the stars are collected, the second after it. Entering twice
    /// shows both faults at once: 0 would mean that they were lost, 6 that they were paid again.
    /// </summary>
    [Fact]
    public void Stars_are_collected_once_when_the_game_is_ended_on_the_way_back()
    {
        using var game = StoryStage.Start().StartLevel().Solve().UntilSeen("Level Complete");
        game.Kill().EnterStory().SkipEpisodes().Kill().EnterStory().SkipEpisodes();
        Assert.Equal(3, Stars);
    }

    /// <summary>
    /// These two keys are read when the story is entered. Going home and entering again must leave
    /// 2 stars and not 4, so collecting has to clear them.
    /// </summary>
    [Fact]
    public void Stars_that_an_earlier_version_left_to_be_collected_arrive_once()
    {
        using var game = StoryStage.AtHome();
        Preferences.SetInt("starsEarned", 2);
        Preferences.SetInt("returnFromGame", 1);
        game.EnterStory().SkipEpisodes().Tap("Home").UntilScene(SceneNames.Game).EnterStory();
        Assert.Equal(2, Stars);
    }

    [Fact]
    public void Opening_a_level_ends_a_return_that_nobody_has_collected()
    {
        using var game = StoryStage.Start();
        StoryModeSceneLoader.Announce(2);
        StoryModeSceneLoader.LoadLevel(4);
        Assert.False(StoryModeSceneLoader.IsReturningFromGame());
    }

    /// <summary>
    /// Lives are counted from 5: one is used by hand, two calls to load the level take only one
    /// more, which makes 3, and closing the dialog gives it back, which makes 4.
    /// </summary>
    [Fact]
    public void A_level_costs_one_life_however_often_it_is_started_and_none_when_it_is_not()
    {
        using var game = StoryStage.Start();
        LifeManager.Instance.UseLife();
        RoomUI.Instance!.LoadCurrentLevel();
        RoomUI.Instance.LoadCurrentLevel();
        Assert.Equal(3, Lives);
        game.Seconds(0.5).Tap("Close").Seconds(0.5);
        Assert.Equal(4, Lives);

        // Leaving an unfinished level and starting it again costs one life in total, 4 to 3, and
        // earns no star.
        game.StartLevel().Press(Key.Escape).UntilScene(StoryScene.Name).SkipEpisodes().StartLevel();
        Assert.Equal((3, 0), (Lives, Stars));
    }

    /// <summary>
    /// Closing the dialog normally hands a life back. Nothing was taken here, so nothing may
    /// return; using one life first leaves room below 5 in which a wrong gain would show.
    /// </summary>
    [Fact]
    public void Who_has_unlimited_lives_gains_none_by_going_back()
    {
        using var game = StoryStage.Start();
        LifeManager.Instance.UseLife();
        LifeManager.Instance.GrantUnlimitedLives();
        Assert.True(game.Frames().Sees("∞"));
        game.Tap("Play").Seconds(0.5).Tap("Close").Seconds(0.5);
        Assert.Equal(4, Lives);
    }

    /// <summary>
    /// Level 501 is the first beyond the levels that are present. Declining the download must leave
    /// all 5 lives and a switched-off button, which turns gold by itself when the levels have
    /// arrived.
    /// </summary>
    [Fact]
    public void A_level_that_is_not_there_yet_takes_no_life_and_can_be_played_once_it_has_come()
    {
        using var game = StoryStage.Start(level: 501).Expect("Level Still Loading 501");
        LevelDownloadManager.Instance.Node.Destroy();
        Assert.Equal((true, false), (LevelManager.LevelExists(500), LevelManager.LevelExists(501)));
        game.Tap("Play").UntilSeen("Download Required").Seconds(0.5).Tap("No").Seconds(0.5);
        Assert.Equal((5, Skin.Off), (Lives, Find.First<RoomBottomBar>()!.LevelButton.Skin));

        LevelDownloadManager.Instance.TryLoadExtendedLevels();
        game.Until(() => Find.First<RoomBottomBar>()!.LevelButton.Skin == Skin.Gold).StartLevel();
    }

    /// <summary>
    /// The one life that is gone, 5 to 4, was spent on the story level before. A level opened from
    /// home costs none, and Escape stays in the game's scene, which is why WinAndReturn cannot be
    /// used for it.
    /// </summary>
    [Fact]
    public void The_way_home_leads_to_levels_that_cost_and_earn_nothing()
    {
        using var game = WinAndReturn(StoryStage.Start().StartLevel()).SkipEpisodes();
        game.Tap("Home").UntilScene(SceneNames.Game).Tap("Play").Seconds(1);
        game.Solve().UntilSeen("Level Complete").Seconds(1).Press(Key.Escape).Seconds(3);
        Assert.Equal((SceneNames.Game, 4, false), (Scenes.Active.Name, Lives, StoryModeSceneLoader.IsReturningFromGame()));
    }

    /// <summary>
    /// The stock starts at 1, 2 and 3 in the order of Types. At level 5 the same taps change
    /// nothing; at level 6 each booster loses one, up to three rows open their first letter, and
    /// the reward doubles from 15 to 30 coins.
    /// </summary>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(6, 1)]
    public void Boosters_are_spent_from_level_six_on_and_act_on_the_board(int level, int spent)
    {
        using var game = StoryStage.AtHome(level: level).Configure("\"levelRewardMean\": 1000").Restart().EnterStory()
            .SkipEpisodes().Tap("Play").Seconds(0.5);
        // The 1.8 seconds fall while the peek is on the screen; four seconds later it must be
        // gone.
        game.Tap("Head Start").Tap("Sneak Peek").Tap("Lucky Break").Tap("Start").UntilScene(SceneNames.Game).Seconds(1.8);
        var lines = WordRegion.Instance.Lines;
        Assert.Equal([1 - spent, 2 - spent, 3 - spent],
            PreGameBoosterApplier.Types.Select(HintUndoBalanceManager.Instance.GetBalance));
        Assert.Equal(spent * Math.Min(3, lines.Count), lines.Count(line => line.Progress[0] == '1'));
        Assert.Equal(spent == 1, game.Sees("Peek"));
        Assert.False(game.Seconds(4).Sees("Peek"));

        var coins = int.Parse(game.Solve().UntilSeen("Next").Seconds(1).FindText("+")!.Get<IReadable>()!.ReadableText);
        Assert.Equal((1 + spent) * 15, coins);
    }

    [Fact]
    public void A_head_start_that_finds_no_row_to_open_waits_for_the_next_level()
    {
        using var game = StoryStage.Start(level: 6).Tap("Play").Seconds(0.5).Tap("Head Start").Tap("Start")
            .UntilScene(SceneNames.Game);
        // Opening each first cell right after the scene has loaded leaves the head start nothing
        // to do when its moment comes, within the three seconds below.
        foreach (var line in WordRegion.Instance.Lines)
            line.RevealCellAt(0);
        WinAndReturn(game.Seconds(3)).SkipEpisodes().StartLevel().Seconds(3);
        // The booster stayed selected through the win, opened a row in the next level, and only
        // then left the stock at 0 and the selection empty.
        Assert.Contains(WordRegion.Instance.Lines, line => line.Progress[0] == '1');
        Assert.Equal((0, false), (HeadStarts, PreGameBoosterApplier.IsSelected(PowerupType.HeadStart)));
    }

    [Fact]
    public void A_sneak_peek_is_kept_for_the_next_visit_by_whoever_goes_back_at_once()
    {
        using var game = StoryStage.Start(level: 6).Tap("Play").Seconds(0.5).Tap("Sneak Peek").Tap("Start")
            .UntilScene(SceneNames.Game);
        game.Seconds(0.3).Press(Key.Escape).UntilScene(StoryScene.Name);
        Assert.True(PreGameBoosterApplier.IsSelected(PowerupType.SneakPeek));
    }

    /// <summary>
    /// Nobody taps the booster. With 60 seconds of free time it is selected by itself; with 2
    /// seconds the time runs out during the three spent in the dialog, and it is not. The stock
    /// stays at 1 in both cases.
    /// </summary>
    [Theory]
    [InlineData(60, true)]
    [InlineData(2, false)]
    public void A_booster_in_free_time_is_switched_on_and_never_paid_from_the_stock(int seconds, bool isTaken)
    {
        using var game = StoryStage.Start(level: 6);
        HintUndoBalanceManager.Instance.ActivateUnlimited(PowerupType.HeadStart, seconds);
        game.Tap("Play").Seconds(3).Tap("Start").Frames();
        Assert.Equal((1, isTaken), (HeadStarts, PreGameBoosterApplier.IsSelected(PowerupType.HeadStart)));
    }

    /// <summary>
    /// The story's scene is passed on the way, yet level 1 opens without a tap and all 5 lives
    /// remain. The negative starting coins are refused and read as 2000.
    /// </summary>
    [Fact]
    public void The_quick_start_opens_the_first_level_without_a_life()
    {
        using var game = WordStage.Start(atHome: true);
        StoryModeConfig.Override("""{ "quickStartFirstLevel": true, "startingCoins": -5 }""");
        game.Seconds(0.5).Tap("Story").Until(() => Scenes.Active.Name == StoryScene.Name).UntilScene(SceneNames.Game);
        Assert.Equal((5, true, 2000), (Lives, StoryLevel.IsOpen(1), StoryModeConfig.StartingCoins));
    }

    /// <summary>
    /// No stars count as 1, and 7 as 3. A later 2 does not lower level 5, so the total is 3 + 3 = 6
    /// with level 3. Each completion counts as a game won, repeats included, and replaying level 3
    /// does not move the current level back.
    /// </summary>
    [Fact]
    public void A_level_keeps_its_best_result()
    {
        using var game = SaveStage.Start();
        var levels = LevelProgressManager.Instance;
        levels.CompleteLevel(5, 0);
        Assert.Equal((1, 6, 6), (levels.TotalStars, levels.HighestUnlockedLevel, levels.CurrentLevel));
        levels.CompleteLevel(5, 7);
        levels.CompleteLevel(5, 2);
        levels.CompleteLevel(3, 3);
        Assert.Equal((6, 6, 6, 4), (levels.TotalStars, levels.HighestUnlockedLevel, levels.CurrentLevel, levels.GamesWon));
    }

    /// <summary>
    /// The fader still exists after 3.3 seconds and must be out of the way 0.3 seconds later, when
    /// the room takes taps again.
    /// </summary>
    [Fact]
    public void The_curtain_opens_again_over_a_scene_that_cannot_be_loaded()
    {
        using var game = StoryStage.Start().Expect("No scene is named 'Attic'");
        Scenes.TransitionSpeed = 1.4f;
        Scenes.Load("Attic", "key", "value");
        Assert.NotNull(game.Seconds(3.3).FindObjectOfType<Fader>(_ => true));
        game.Seconds(0.3).Tap("Area").UntilSeen("RenovateButton");
    }

    /// <summary>
    /// After 1.6 seconds the first entry still shows the title over the old scene, whereas going
    /// home is done within 0.6.
    /// </summary>
    [Fact]
    public void Only_the_first_entry_fades_slowly_and_shows_the_title()
    {
        using var game = StoryStage.AtHome().UntilSeen("Story").Seconds(0.5).Tap("Story").Seconds(1.6);
        Assert.Equal((SceneNames.Game, true), (Scenes.Active.Name, game.Sees("Quillmere")));

        game.UntilScene(StoryScene.Name).SkipEpisodes().Tap("Home").Seconds(0.6);
        Assert.Equal(SceneNames.Game, Scenes.Active.Name);
        Assert.False(game.UntilSeen("Story").Seconds(0.5).Tap("Story").Seconds(0.1).Sees("Quillmere"));
    }

    [Theory]
    [InlineData("UP", 0, 1)]
    [InlineData("down", 0, -1)]
    [InlineData("left", -1, 0)]
    [InlineData("right", 1, 0)]
    [InlineData("", 0, 0)]
    public void The_tutorials_bubble_stands_on_the_side_that_is_asked_for(string direction, int right, int up)
    {
        using var game = StoryStage.Start();
        var (middle, taps) = (new Vector2(Screen.Width, Screen.Height) / 2, 0);
        TutorialOverlay.Instance!.ShowHighlightBounds(middle, new(40), "Renovate", direction, () => taps++);

        var place = game.Seconds(0.5).Element("PromptBubble").Position;
        game.Tap(middle);

        // The position is measured from the middle, with up positive. The cast drops fractions
        // below one, so a bubble that is almost centred counts as 0. The tap on the highlighted
        // spot must reach the callback exactly once.
        Assert.Equal((right, up, 1), (Math.Sign((int)place.X), Math.Sign((int)place.Y), taps));
    }

    /// <summary>
    /// Needs an open level that was started from the story, since Escape must lead back there.
    /// Stars may still be on their way when it returns, so callers go on with SkipEpisodes or wait
    /// for a text.
    /// </summary>
    static Stage WinAndReturn(Stage game) =>
        game.Solve().UntilSeen("Level Complete").Seconds(1).Press(Key.Escape).UntilScene(StoryScene.Name);
}
