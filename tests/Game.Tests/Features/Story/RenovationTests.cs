/*
 * Plays the renovation of rooms from end to end: stars pay for tasks, tasks bring episodes, the
 * last task brings a reward and the next room. StoryStage.Start begins inside the story, while
 * AtHome stops before it, so a test can change stored progress and then call EnterStory. The tests
 * act through taps and keys or call RenovateNextTask directly, and many end the game midway with
 * Kill or Restart to see what was saved. Claim collects a room's reward, OpenLibrary prepares the
 * step into the third room, and MissingPacks replaces the download of packs with one that answers
 * only when told.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Story;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Playback.Packs;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Rooms.Popups;
using Kestrane.Game.Features.Story.Rooms.Scenery;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Tests.Features.Story;

public sealed class RenovationTests
{
    static int Stars => StarManager.Instance.Stars;

    /// <summary>
    /// Looked up at each use, so it also finds the room's screen after the story has been left and
    /// entered again.
    /// </summary>
    static RoomUI Room => RoomUI.Instance!;

    static string? Shown => Find.First<RoomPicture>()!.Shown?.Name;

    [Fact]
    public void Every_room_has_its_pictures_badge_and_chest_and_the_whole_takes_about_a_hundred_levels()
    {
        // The packs must be there before the rooms are read, as the later rooms come with them.
        using var game = StoryStage.AtHome().FetchPack(1).FetchPack(2);
        var rooms = RoomManager.GetRoomOrderByChapter().Select(id => RoomManager.Instance.GetRoomData(id)!).ToList();
        Assert.Equal([1, 2, 3, 4, 5, 6], rooms.Select(room => room.chapter));
        Assert.All(rooms, room =>
        {
            Assert.Equal([1, 2, 3, 4, 5], room.tasks.Select(task => task.order));
            // Six pictures per room are loaded: one for each of the five tasks and the one it
            // starts with.
            Assert.All(room.tasks.Select(task => task.roomSprite).Append(room.initialSprite), name =>
                Assert.NotNull(room.LoadPicture(name)));
            Assert.NotNull(room.LoadBadge());
            Assert.True(ChestManager.CanGrant(room.rewardChest));
        });
        // The sum over all rooms is what ties prices to the number of levels, so a change to a
        // single price can break this range.
        Assert.InRange(rooms.SelectMany(room => room.tasks).Sum(task => task.starCost), 200, 300);
    }

    [Fact]
    public void A_hasty_double_tap_pays_for_one_task()
    {
        using var game = StoryStage.Start(stars: 3).Tap("Area").Seconds(0.7);
        // The point is taken before the first tap, since the button may be gone by the second,
        // which must still land on the same spot.
        var button = game.PointOf("RenovateButton");
        game.Tap(button).Tap(button).Seconds(0.4).Tap("Play").Frames(5);
        // One of three stars is spent, not two, and the tap on "Play" right behind it has cost no
        // life.
        Assert.Equal((2, 5), (Stars, LifeManager.Instance.Lives));
        game.SkipEpisodes().Tap("Area").UntilSeen("Fix the window and walls");
        Assert.Contains("foyer_1", Shown);
    }

    [Fact]
    public void A_task_that_is_shown_as_paid_survives_a_power_cut()
    {
        using var game = StoryStage.Start(stars: 3);
        Assert.True(game.Sees("Mend the floor"));
        Room.RenovateNextTask();
        // The game is killed without a frame in between, so star and task must have been saved
        // together within the call itself. The wait lets the save file load before it is read.
        game.Kill().Until(() => SaveFileManager.IsLoaded);
        Assert.Equal((2, true), (Stars, RoomManager.IsTaskCompleted("foyer", "floor")));
    }

    [Fact]
    public void Without_stars_the_player_is_sent_to_a_level()
    {
        // The stage starts without stars, so the button leads to the message and not to a
        // purchase.
        using var game = StoryStage.Start().Tap("Area").Seconds(0.5).Tap("RenovateButton").UntilSeen("Not Enough Stars!")
            .Seconds(0.5);
        game.Tap("Continue").UntilSeen("LEVEL 4").Seconds(0.5);
        // The way to the level closes the area panel too; its button must not remain behind the
        // level's window.
        Assert.Equal((0, false), (Stars, game.Sees("RenovateButton")));
    }

    /// <summary>
    /// The two tasks left after three cost 9 stars together, so 8 do not suffice. With four done a
    /// single task is left, and there is no offer however many stars there are.
    /// </summary>
    [Theory]
    [InlineData(3, 9, true)]
    [InlineData(3, 8, false)]
    [InlineData(4, 9, false)]
    public void All_tasks_are_offered_at_once_when_several_are_left_and_the_stars_suffice(int done, int stars, bool isOffered)
    {
        using var game = StoryStage.Start(stars, done).Tap("Area").Seconds(0.5);
        Assert.Equal(isOffered, game.Sees("Complete area"));
        if (!isOffered)
            Assert.Equal(done, Find.Below<Image>(game.Element("Outlook")).Count(mark => mark.Node.Name == "Tick"));
        // Another room is looked at in the strip. Nothing can be bought there, so neither button
        // may show.
        game.Tap("FlagLayout_item kitchen").Seconds(0.5);
        Assert.False(game.Sees("RenovateButton") || game.Sees("Complete area"));
        if (!isOffered)
            return;

        // Listening starts only now, so sounds from the way here do not count.
        List<string> heard = [];
        Sound.OnPlay.Add(heard.Add);
        game.Tap("FlagLayout_item foyer").Seconds(0.5).Tap("Complete area").Until(() => StoryManager.Instance.IsEpisodePlaying);
        // Two tasks are finished in one go, but the fanfare is heard once.
        Assert.Single(heard, "Fanfare");
    }

    /// <summary>
    /// Finished tasks are counted across rooms, five to a room: 12 means two whole rooms and two
    /// tasks of the third, so the next one is the third task there.
    /// </summary>
    [Theory]
    [InlineData(2, "ch1_ep2")]
    [InlineData(12, "ch3_ep2")]
    public void The_third_task_brings_an_episode_which_comes_again_until_it_is_seen(int tasksDone, string episode)
    {
        using var game = StoryStage.Start(stars: 9, tasksDone);
        Room.RenovateNextTask();
        // The game is killed while the episode plays, so it is not yet marked as seen and has to
        // come again on the next entry.
        game.Until(() => StoryManager.Instance.IsEpisodePlaying).Kill().EnterStory()
            .Until(() => StoryManager.Instance.IsEpisodePlaying).SkipEpisodes().Tap("Area").UntilSeen("RenovateButton");
        Assert.True(StoryManager.Instance.HasSeenEpisode(episode));
    }

    [Fact]
    public void An_episode_that_was_cut_short_comes_after_a_level_that_is_won_first()
    {
        // A level is started and left before the renovation, and the episodes due on the way are
        // skipped, so the one awaited below can only be that of the third task.
        using var game = StoryStage.Start(stars: 9, tasksDone: 2).StartLevel().Press(Key.Escape).UntilScene(StoryScene.Name)
            .SkipEpisodes();
        Room.RenovateNextTask();
        // After the kill the player goes on from home with a level, not with the story.
        game.Until(() => StoryManager.Instance.IsEpisodePlaying).Kill().UntilSeen("Story").Seconds(0.5).Tap("Play").Seconds(1);
        game.Solve().UntilSeen("Next").Seconds(1).Tap("Next").UntilSeen("Level 5").Seconds(1).Tap("Back").EnterStory();
        // This wait is the check itself: the episode cut short above must begin.
        game.Until(() => StoryManager.Instance.IsEpisodePlaying);
    }

    /// <summary>
    /// Without a chest the room still pays, 250 coins in place of 300, and the hints then stand at
    /// 6 instead of 3.
    /// </summary>
    [Theory]
    [InlineData(true, 300, 3)]
    [InlineData(false, 250, 6)]
    public void The_last_task_brings_the_closing_episode_the_reward_and_the_next_room(bool hasChest, int paid, int hints)
    {
        using var game = StoryStage.Start(stars: 5, tasksDone: 4);
        if (!hasChest)
            RoomUI.Instance!.GetCurrentRoom()!.rewardChest = "";
        // Read after the stage is set up, so only what the room pays is measured.
        var coins = CurrencyController.GetBalance();
        game.Tap("Area").Seconds(0.5).Tap("RenovateButton").Until(() => StoryManager.Instance.IsEpisodePlaying);
        // Blackens the screen as a cliffhanger does, to show that the darkness is lifted before
        // the reward appears.
        PlaybackStage.Box.Effects.BlackOut();
        game.SkipEpisodesUntil(() => game.Sees("Tap to Claim"));
        Assert.False(game.Sees("Darkness"));
        Claim(game, "The Foyer").SkipEpisodes();
        Assert.True(game.Sees("Chapter 2") && game.Sees("Area 2"));
        Assert.Equal(
            (coins + paid, hints, 0), (CurrencyController.GetBalance(), GameServices.HintUndoBalance.HintBalance, Stars));
        Assert.Contains("kitchen_abandoned", Shown);
        // By the time the second room is entered, the pack for later rooms must have been loaded.
        Assert.True(StoryAssetProvider.IsBundleLoaded("story_pack_1"));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_room_pays_once_wherever_the_game_is_ended(bool afterPayment)
    {
        using var game = StoryStage.Start(stars: 5, tasksDone: 4);
        var coins = CurrencyController.GetBalance();
        Room.RenovateNextTask();
        // One case ends the game when the completion is already on screen, the other half a second
        // after the last task, before anything is paid.
        if (afterPayment)
            game.SkipEpisodesUntil(() => game.Sees("The Foyer Complete!")).Kill();
        else
            game.Seconds(0.5).Restart();
        game.EnterStory();
        // Only the unpaid room shows its reward again. In the other case the coins were saved
        // before the kill, and the game goes straight on to the kitchen.
        if (!afterPayment)
            Claim(game, "The Foyer");
        // The extra seconds leave time for a second payment to show, if there were one.
        game.SkipEpisodesUntil(() => Room.CurrentRoomId == "kitchen").SkipEpisodes().Seconds(3);
        Assert.Equal(coins + 300, CurrencyController.GetBalance());
    }

    /// <summary>
    /// With 6 tasks done the unpaid foyer is the room just before the current one. With 21 the
    /// unpaid library lies further back, so more than the last room has to be looked at.
    /// </summary>
    [Theory]
    [InlineData(6, "foyer", "The Foyer", 300)]
    [InlineData(21, "library", "The Library", 500)]
    public void A_room_that_was_left_unpaid_pays_at_the_next_entry(int tasksDone, string unpaid, string name, int paid)
    {
        using var game = StoryStage.AtHome(tasksDone: tasksDone);
        // Without this key a finished room counts as unpaid.
        QVPrefs.DeleteKey($"room_reward_paid_{unpaid}");
        var coins = CurrencyController.GetBalance();
        Claim(game.Restart().EnterStory(), name).SkipEpisodes();
        Assert.Equal(coins + paid, CurrencyController.GetBalance());
    }

    [Fact]
    public void Taps_that_read_the_story_on_do_not_claim_the_reward_of_the_room_unseen()
    {
        using var game = StoryStage.Start(stars: 5, tasksDone: 4);
        Room.RenovateNextTask();
        // The taps go on until the reward comes up, and the next ones follow immediately, as from
        // a player still tapping through the dialogue.
        game.Until(() => game.TapScene().Seconds(1).Sees("Tap to Claim"), frames: 99).TapScene();
        game.Tap(game.PointOf("Tap to Claim")).Seconds(0.5);
        // Taps this early must be ignored. Claim waits three seconds before its own tap for that
        // reason.
        Assert.True(game.Sees("Tap to Claim"));
    }

    [Fact]
    public void The_last_room_is_celebrated_and_paid_once_and_levels_go_on()
    {
        // Of thirty tasks 28 are done, and 31 stars pay for both of the others. The popup has to
        // be asked for here, so that the offer comes up by itself.
        using var game = StoryStage.Start(stars: 31, tasksDone: 28, popups: [PopupTurn.Offer])
            .UntilSeen("Complete The Observatory?");
        game.Seconds(0.5).Tap("Complete Now!").SkipEpisodesUntil(() => game.Sees("More rooms coming soon..."));
        // A tap must not brush the message away too soon.
        Assert.True(game.TapScene().Seconds(0.6).Sees("More rooms coming soon..."));
        Claim(game, "The Observatory").SkipEpisodes();
        // Taken after the reward, so that a second payment at the next entry would show as a
        // difference.
        var coins = CurrencyController.GetBalance();
        game.Restart().EnterStory().SkipEpisodes().Seconds(3);
        Assert.False(game.Sees("Task bubble"));
        game.StartLevel();
        // A level can still be started although no room is left to renovate.
        Assert.Equal((coins, 0), (CurrencyController.GetBalance(), Stars));
    }

    [Fact]
    public void A_room_that_is_added_after_the_last_is_entered_without_a_second_reward()
    {
        using var game = StoryStage.AtHome(tasksDone: 4);
        // Builds the state of a player who finished the foyer when no room followed it: all tasks
        // done, episodes seen, reward paid and the note stored that there was no next room.
        RoomManager.Instance.MarkTaskCompleted("foyer", "desk");
        StoryManager.Instance.MarkAllRoomEpisodesAsSeen("foyer");
        QVPrefs.SetBool("room_reward_paid_foyer", true);
        QVPrefs.SetString("completed_room_no_next", "foyer");
        var coins = CurrencyController.GetBalance();

        game.EnterStory().SkipEpisodesUntil(() => game.Sees("Chapter 2"));

        // The note is removed once it has been acted on, and no coins are added.
        Assert.Equal((coins, ""), (CurrencyController.GetBalance(), QVPrefs.GetString("completed_room_no_next")));
        Assert.Equal(RoomState.Unlocked, RoomManager.GetRoomState("kitchen"));
    }

    [Fact]
    public void A_room_that_is_known_is_read_again_from_a_pack_that_arrives()
    {
        using var game = StoryStage.AtHome();
        // The library is made known with no tasks. The pack's version must replace it, though the
        // room is already in the list.
        RoomManager.Instance.AddRoom("library", """{ "roomId": "library", "tasks": [] }""");
        game.FetchPack(1);
        Assert.Equal(5, RoomManager.Instance.GetRoomData("library")!.tasks.Count);
    }

    [Fact]
    public void An_episode_of_another_room_leaves_the_player_in_their_own()
    {
        using var game = StoryStage.Start();
        StoryManager.Instance.PlayEpisode("ch2_ep1");
        // The episode brings its own background, so the kitchen is seen for a while; then the
        // picture must return to the room the player is really in.
        game.Until(() => Find.First<RoomPicture>()!.Shown!.Name.StartsWith("kitchen")).SkipEpisodes();
        Assert.Equal(("foyer", true), (RoomUI.Instance!.CurrentRoomId, Find.First<RoomPicture>()!.Shown!.Name.StartsWith("foyer")));
    }

    [Fact]
    public void When_no_room_can_be_read_the_player_may_try_again()
    {
        // The error is announced to the stage beforehand, as it is part of what this test
        // provokes.
        using var game = StoryStage.AtHome().Expect("nor another room can be loaded");
        RoomManager.Instance.AddRoom("foyer", "{ broken");
        // The first retry fails on the same broken text and must offer the button again.
        game.EnterStory().UntilSeen("Retry").Seconds(0.5).Tap("Retry").Seconds(1).UntilSeen("Retry").Seconds(0.5);

        // With the proper text back in place, the next retry has to read it afresh instead of
        // keeping the failure.
        RoomManager.Instance.AddRoom("foyer", StoryAssetProvider.LoadRoomData("foyer")!);
        game.Tap("Retry").SkipEpisodes();

        Assert.True(game.Sees("Area 1"));
    }

    [Theory]
    [InlineData("Play")]
    [InlineData("Area")]
    public void A_key_that_is_pressed_again_and_again_spends_no_stars(string opened)
    {
        using var game = StoryStage.Start(stars: 15).Tap(opened).Seconds(1);
        // Fifteen stars would pay for a task, so a key press that reached a purchase button would
        // show in the count.
        4.Times(() => game.Press(Key.Space).Seconds(0.6));

        Assert.Equal(15, Stars);
    }

    [Fact]
    public void The_space_bar_that_reads_an_episode_to_its_end_buys_nothing_afterwards()
    {
        using var game = StoryStage.Start(stars: 3);
        StoryManager.Instance.PlayEpisode("ch1_ep1");
        while (StoryManager.Instance.IsEpisodePlaying)
            game.Press(Key.Space).Seconds(0.25);

        // The presses go on at the same pace after the end, as from somebody who has not noticed
        // it. Three stars are enough for the first task, so a purchase would be possible.
        5.Times(() => game.Press(Key.Space).Seconds(0.25));

        Assert.Equal(3, Stars);
    }

    [Fact]
    public void A_task_that_a_tester_finishes_is_renovated_for_nothing_and_brings_its_ambience()
    {
        using var game = StoryStage.Start(stars: 1, tasksDone: 2);
        // Nothing hangs below the ambience before the third task; the look at the end proves that
        // this task brings it.
        Assert.Null(Find.First<RoomAmbience>()!.Node.GetBelow<Image>());
        Assert.True(game.Sees("2/5"));

        RoomOptions.FinishNextTask();
        game.UntilSeen("Light the fire").SkipEpisodes();

        // The single star is still there, while the counter has moved from two to three.
        Assert.Equal((1, true), (Stars, game.Sees("3/5")));
        Assert.NotNull(Find.First<RoomAmbience>()!.Node.GetBelow<Image>());
    }

    [Fact]
    public void The_next_room_waits_while_a_card_pack_of_the_reward_is_opened()
    {
        // Nineteen tasks done leave one in the fourth room, whose reward contains a card pack.
        using var game = StoryStage.Start(stars: 12, tasksDone: 19, level: 70);
        Room.RenovateNextTask();
        Claim(game, "The Conservatory").UntilSeen("Tap to open!").Seconds(3);
        // The pack stays unopened for three seconds, and the room must not change behind it.
        Assert.Equal("conservatory", Room.CurrentRoomId);
    }

    [Fact]
    public void The_offer_to_finish_comes_once_and_declining_it_starts_the_level()
    {
        // Declining leads to the level the player asked for, without a second tap on "Play".
        using var game = StoryStage.Start(stars: 15).Tap("Play").Seconds(0.5).Tap("Maybe Later").UntilSeen("LEVEL 4")
            .Seconds(0.5);
        // The second "Play" goes straight to the level, as the offer was already made.
        game.Tap("Close").Seconds(0.5).Tap("Play").UntilSeen("LEVEL 4");
        Assert.Equal(15, Stars);
    }

    [Fact]
    public void A_next_room_without_a_picture_is_entered_all_the_same()
    {
        using var game = StoryStage.Start(stars: 5, tasksDone: 4).Expect("Background sprite NOT FOUND");
        // The kitchen's first picture does not exist. The room must still open and list its one
        // task, as a missing picture is reported but does not block the way.
        RoomManager.Instance.AddRoom(
            "kitchen",
            """{ "roomId": "kitchen", "chapter": 2, "initialSprite": "lost", "tasks": [{ "taskId": "a", "starCost": 1 }] }""");
        Room.RenovateNextTask();
        Claim(game, "The Foyer").SkipEpisodes().Tap("Area").UntilSeen("TaskItem_a");
    }

    [Fact]
    public void A_pack_that_does_not_come_leaves_the_player_in_the_last_room_that_is_there()
    {
        using var game = StoryStage.AtHome(stars: 4, tasksDone: 9);
        var packs = MissingPacks.Install();
        OpenLibrary();
        game.EnterStory().Seconds(3);
        // Exactly one request is waiting, and it is answered with failure.
        Assert.Single(packs.Waiting)(false);
        game.SkipEpisodes().Seconds(3).StartLevel();
        // Waiting is never emptied, so a count of one means that the pack was not asked for again
        // after the failure.
        Assert.Equal((4, 1), (Stars, packs.Waiting.Count));
    }

    /// <summary>
    /// The fetch begins in two ways: on entry, when the library is already the open room, or after
    /// the kitchen's reward has been claimed.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_leaves_while_a_room_is_fetched_can_play_on_at_home(bool isOpen)
    {
        using var game = StoryStage.AtHome(stars: 9, tasksDone: 9);
        var packs = MissingPacks.Install();
        if (isOpen)
        {
            OpenLibrary();
            game.EnterStory();
        }
        else
        {
            game.EnterStory().SkipEpisodes();
            Room.RenovateNextTask();
            Claim(game, "The Kitchen");
        }
        // The request is left unanswered on purpose, and the player leaves while the story still
        // waits for it.
        game.Until(() => packs.Waiting.Count > 0).Seconds(1).Press(Key.Escape).UntilScene(SceneNames.Game).Seconds(1);
        game.Tap("Play").Until(() => MainController.Instance.IsPlaying);
    }

    [Fact]
    public void Stars_fly_one_by_one_and_an_events_points_five_at_most()
    {
        using var game = StoryStage.AtHome(level: 70).EnterStory().SkipEpisodes().UntilSeen("Treasure");
        StoryModeSceneLoader.SetPicksEarned(9);
        StoryModeSceneLoader.ReturnToStoryMode(12);
        // An icon lives for many frames; the set counts each one once, however often it is seen.
        var icons = new HashSet<Node>();
        for (var frame = 0; frame < 480; frame++, game.Frames())
            icons.UnionWith(Find.Nodes().Where(node => node.Name == nameof(FlyingRewardIcon)));
        // Twelve stars give twelve icons, while nine points are shown with five.
        Assert.Equal((12 + 5, 12, true), (icons.Count, Stars, game.Sees("12")));
        // Collecting has used the points up, so they cannot be delivered a second time.
        Assert.Equal(0, StoryModeSceneLoader.CollectPicksEarned());
    }

    [Fact]
    public void The_picks_of_a_won_level_fly_in_the_room_before_the_delivery_ends()
    {
        using var game = StoryStage.Start(level: 70).UntilSeen("Treasure").StartLevel().Solve().UntilSeen("Level Complete");
        // Read before the room is entered, because the number of icons expected below depends on
        // it.
        var picks = SceneDataKeys.Get("hiddenPuzzlePicksEarned");
        Assert.True(picks > 0);
        game.Seconds(1).Press(Key.Escape).SkipEpisodesUntil(() => Find.First<EventCorner>() is { IsDelivering: true });
        var icons = new HashSet<Node>();
        for (var corner = Find.First<EventCorner>()!; corner.IsDelivering; game.Frames())
            icons.UnionWith(Find.Nodes().Where(node => node.Name == nameof(FlyingRewardIcon)));
        // At least three stars and up to five picks must be seen before the delivery reports its
        // end. The upper bound is merely generous.
        Assert.InRange(icons.Count, 3 + Math.Min(5, picks), 99);
        // Two more seconds' worth of frames at 60 a second are watched, so no icon may start late.
        for (var frame = 0; frame < 120; frame++, game.Frames())
            Assert.False(FlyingRewardIcon.IsAnyFlying);
    }

    /// <summary>
    /// Only the first three rooms get a state, as Zip stops at the shorter list. With "2,2,0" the
    /// kitchen stays current until the library is opened; with "2,1,1" the earlier of two equal
    /// rooms wins.
    /// </summary>
    [Theory]
    [InlineData("0,0,0", "foyer")]
    [InlineData("2,2,0", "kitchen")]
    [InlineData("2,1,1", "kitchen")]
    public void The_current_room_follows_from_the_stored_states(string states, string room)
    {
        using var game = StoryStage.AtHome();
        foreach (var (id, state) in RoomManager.GetRoomOrderByChapter().Zip(states.Split(',')))
            QVPrefs.SetInt($"room_state_{id}", int.Parse(state));
        // Called after the states are written; in the first case it is what opens the foyer.
        RoomManager.Instance.UnlockRoom("foyer");
        Assert.Equal(room, RoomManager.GetCurrentRoomFromProgress());
    }

    /// <summary>
    /// Five of twelve badges are visible. Without an earlier position the chosen one is centred: 7
    /// gives 5. From 5 the strip shows 5 to 9, so 9 moves nothing, 10 moves it by one and 4 pulls
    /// it back by one. Badge 11 would be centred from 9, but the last full window starts at 7.
    /// </summary>
    [Theory]
    [InlineData(-1, 7, 5)]
    [InlineData(5, 9, 5)]
    [InlineData(5, 10, 6)]
    [InlineData(5, 4, 4)]
    [InlineData(-1, 11, 7)]
    public void The_strip_of_badges_moves_as_little_as_it_must(int start, int chosen, int first) =>
        Assert.Equal(first, Passport.WindowStart(start, chosen, slots: 5, count: 12));

    /// <summary>
    /// Expects nine tasks done, so that the table completes the kitchen. Its episodes are marked as
    /// seen, so none of them holds up the step into the library.
    /// </summary>
    static void OpenLibrary()
    {
        RoomManager.Instance.MarkTaskCompleted("kitchen", "table");
        StoryManager.Instance.MarkAllRoomEpisodesAsSeen("kitchen");
        RoomManager.SetRoomStateUnlocked("library");
    }

    /// <summary>
    /// Skips whatever episodes come first, then waits three seconds, as the reward ignores taps
    /// that come too soon.
    /// </summary>
    static Stage Claim(Stage game, string room) =>
        game.SkipEpisodesUntil(() => game.Sees($"{room} Complete!") && game.Sees("Tap to Claim")).Seconds(3).Tap("Tap to Claim");

    /// <summary>
    /// A pack provider that fetches nothing. It keeps the callbacks, so a test can decide when a
    /// download fails, or leave it pending.
    /// </summary>
    sealed class MissingPacks : IOnDemandPackProvider
    {
        public List<Action<bool>> Waiting { get; } = [];

        public static MissingPacks Install()
        {
            // The pack may be loaded already. It is unloaded first, or the room could be read
            // without any request.
            AssetManager.Instance.UnloadAssetBundle("story_pack_1_ondemand");
            var packs = new MissingPacks();
            GameServices.ReplaceOnDemandPacks(packs);
            return packs;
        }

        public void OnLevelCompleted(int newLevel)
        {
        }

        public void OnStoryRoomEntered(string roomId)
        {
        }

        public bool IsRoomPackLoaded(string roomId) => false;

        /// <summary>
        /// Adds to the list without calling back, so the caller stays in its waiting state.
        /// </summary>
        public void EnsureRoomPackLoaded(string roomId, Action<bool> onComplete) => Waiting.Add(onComplete);
    }
}
