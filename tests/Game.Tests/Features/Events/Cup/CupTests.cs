/*
 * Takes the word cup through its whole life on a simulated stage: rules, start, scoring, end,
 * prize, cooldown and the next cup. Score and rivals live in the static CupModeUserData, which the
 * tests read directly and sometimes set, while KestraneCupMode.OnWordsCompleted adds points
 * without a level being played. Time decides much of the outcome, so the tests either let it run
 * with Pass or move the clock in one jump. Several of them kill or restart the program in between
 * to see that state is kept and prizes are paid once.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.Cup;
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.Cup.Screens;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Tests.Features.Events.Cup;

public class CupTests
{
    /// <summary>
    /// Evaluated afresh whenever it is enumerated, so Packs.Skip(before) yields the packs that were
    /// added since the count was taken.
    /// </summary>
    static IEnumerable<CardPackType> Packs => PackInventory.Packs.Select(pack => pack.packType);

    [Fact]
    public void The_way_into_a_cup_leads_over_its_rules_once()
    {
        // Leaving the rules by "Close" does not count as having read them, so they return at the
        // second tap. Only after "Continue" does the third tap lead straight to the cup.
        using var stage = EventStage.Start(35).Tap("Cup").UntilSeen("How to Play").Seconds(0.5).Tap("Close").Seconds(0.5);
        stage.Tap("Cup").UntilSeen("How to Play").Seconds(0.5).Tap("Continue").UntilSeen("1h 0m").Seconds(0.5).Tap("Close")
            .Seconds(0.5);
        stage.Tap("Cup").UntilSeen("1h 0m").Seconds(0.5);
        // The point is kept because the second tap has to hit the same spot even if the button is
        // gone by then. The journal must still hold a single start.
        var start = stage.PointOf(Find.Named("Start")!);
        stage.Tap(start).Tap(start).Seconds(1);
        Assert.Single(EventJournal.Recent, record => $"{record}".Contains("cup_mode_start"));
        // Ten entries are the player and nine rivals. With no points yet the player stands last,
        // since a tie goes to the rival.
        Assert.Equal((10, 10), (CupModeUserData.Ranking.Entries.Count, CupModeUserData.Ranking.Place));
        Assert.InRange(LifeManager.Instance.TimeUntilUnlimitedLivesExpiry.TotalMinutes, 29, 30);

        // The last row lies below the edge, so its copy is pinned there until it is scrolled to.
        Assert.True(stage.Sees("Your rank"));
        Assert.Equal(3, Find.Nodes().Count(node => node is { Name: "Chest", IsActive: true }));
        // Scrolled to the bottom, the player's real row comes into view and the pinned copy goes.
        Assert.False(stage.Wheel(stage.PointOf("List"), -20).Seconds(1).Sees("Your rank"));
        Assert.True(stage.Wheel(stage.PointOf("List"), 20).Seconds(1).Tap("Chest").Sees("x1"));
        // One small turn of the wheel is enough to close the chest's tooltip.
        Assert.False(stage.Wheel(stage.PointOf("List"), -1).Seconds(0.2).Sees("x1"));
        // A tap on the pinned copy scrolls to the real row, which again makes the copy needless.
        Assert.False(stage.Tap("Your rank").Seconds(1).Sees("Your rank"));
        stage.Tap("Info").UntilSeen("How to Play");
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Words_score_and_rivals_follow_in_steps_also_over_a_restart()
    {
        using var stage = EventStage.Start(35).InCup();
        stage.Tap("Play").Seconds(1).Solve().UntilSeen("Next");
        // A point for each line of the solved board, and enough to pass rivals who have hardly
        // begun.
        Assert.Equal((WordRegion.Instance.Lines.Count, 1), (CupModeUserData.UserCollected, CupModeUserData.Ranking.Place));

        stage.Pass(TimeSpan.FromMinutes(5));
        Assert.All(CupModeUserData.LeaderboardUsers.Take(3), rival => Assert.InRange(rival.score, 4, 5));
        var rivals = Rivals();
        // 5 and 25.1 minutes bring the cup just past its half hour. The rivals' scores must have
        // grown over the restart and not begun again.
        stage.Restart().UntilSeen("Play").Pass(TimeSpan.FromMinutes(25.1));
        Assert.All(CupModeUserData.LeaderboardUsers.Take(3), rival => Assert.InRange(rival.score, 25, 35));
        Assert.Equal(rivals, Rivals());

        // Builds an array of texts and so a true snapshot. A lazy query would read the current
        // rivals on both sides and could not differ.
        static string[] Rivals() => [.. CupModeUserData.LeaderboardUsers.Select(rival => $"{rival.nickname} {rival.avatarId}")];
    }

    [Fact]
    public void The_leaderboard_counts_up_what_was_scored_since_the_last_look()
    {
        // Opening and closing the cup once sets the score that the next look counts up from.
        using var stage = EventStage.Start(35).InCup().Tap("Cup").Seconds(0.5).Tap("Close").Seconds(0.5);
        CupModeUserData.LeaderboardUsers[0].score = 9;
        KestraneCupMode.OnWordsCompleted(7);

        Assert.True(stage.Tap("Cup").Seconds(0.3).Sees("Win levels: a point for every word on the board!"));
        // The rival has 9 points and the player 7. Since 9 would only tie and a tie goes to the
        // rival, 10 are needed, hence 3 more.
        Assert.True(stage.Seconds(3).Sees("3 more points to move up!"));
        Assert.False(stage.Sees("Your rank"));
    }

    [Fact]
    public void The_intro_screen_starts_a_cup_and_later_only_explains_it()
    {
        using var stage = EventStage.Start(35);
        CupModeHomeDisplay.OnCupClicked();
        stage.Seconds(0.5).Tap(stage.PointOf(Find.Named("Start")!)).Seconds(0.5);
        var start = CupModeUserData.CupStartTicks;
        Assert.True(KestraneCupMode.EventActive);

        CupModeHomeDisplay.OnCupClicked();
        stage.Seconds(0.5).Tap("Info").Seconds(0.5).Tap("Got it.").Seconds(0.5);
        // An unchanged start time shows that the second visit did not begin another cup.
        Assert.Equal((start, false), (CupModeUserData.CupStartTicks, stage.Sees("How to Play")));
    }

    [Fact]
    public void Requests_that_come_before_the_bundle_open_the_cup_once_when_it_is_there()
    {
        using var stage = EventStage.Start(35);
        // Without its bundle the cup cannot be shown, so both requests below have to wait.
        AssetManager.Instance.UnloadAssetBundle(KestraneCupMode.SharedAssetBundleName);
        KestraneCupMode.Open();
        KestraneCupMode.Open();
        Assert.False(stage.Seconds(1.5).Sees("How to Play") || stage.Sees("Cup"));

        AssetManager.Instance.LoadAssetBundle(KestraneCupMode.SharedAssetBundleName);
        // A finger held down on "Play" keeps the player busy, and the cup may not open until it is
        // released.
        stage.Press(stage.PointOf("Play"));
        AssetManager.Instance.OnBundleLoadedByName.Raise(KestraneCupMode.SharedAssetBundleName);

        Assert.False(stage.Seconds(1).Sees("How to Play")); // The player is busy.
        stage.Release(default).UntilSeen("How to Play");
        // Two requests, the load and the event raised by hand must together count as one observed
        // load.
        Assert.Single(stage.LogOf("[KestraneCupMode] Observed bundle load"));
    }

    // A tie goes to the rival.
    [Theory]
    [InlineData(31, CardPackType.Deluxe)]
    [InlineData(21, CardPackType.Premium)]
    [InlineData(20, null)]
    public void The_end_pays_the_prize_of_the_place_once(int score, CardPackType? prize)
    {
        using var stage = EventStage.Start(35).InCup();
        var before = PackInventory.Packs.Count;
        // Fixed final scores make the place certain: 31 beats the 30 and is first, 21 is second,
        // and 20 ties with two rivals at 20 and falls to fourth, which has no prize.
        foreach (var (rival, points) in CupModeUserData.LeaderboardUsers.Zip([30, 20, 20, 1, 1, 1, 1, 1, 1]))
            rival.endScore = points;
        KestraneCupMode.OnWordsCompleted(score);
        KestraneCupMode.ForceEndCurrentCupForDebug();
        Assert.Equal(prize is not null, stage.Seconds(1.5).Sees("Cup Reward!"));
        Assert.Equal(prize is null, stage.Seconds(5).Sees("The cup is over. Your final rank: 4."));

        // Killed before the popup is answered, so it has to come again, while the inventory below
        // must hold the pack only once.
        stage.Kill().UntilSeen("Done").Seconds(2);
        Assert.Equal(prize is not null, stage.Sees("Cup Reward!"));
        Assert.Equal(prize is { } pack ? [pack] : [], Packs.Skip(before));
        // Thirteen hours are enough for the cooldown to run out and the next cup to be offered.
        Assert.True(stage.Pass(TimeSpan.FromHours(13)).Sees("Start"));
        // Copied into a list before the next cup replaces the rivals that it is compared with.
        var rivals = CupModeUserData.LeaderboardUsers.Select(rival => rival.nickname).ToList();
        stage.InCup();
        Assert.Equal((0, 9), (CupModeUserData.UserCollected, CupModeUserData.LeaderboardUsers.Count));
        Assert.NotEqual(rivals, CupModeUserData.LeaderboardUsers.Select(rival => rival.nickname));
    }

    [Fact]
    public void A_cup_that_ends_in_the_story_pays_there_and_not_again_at_home()
    {
        using var stage = StoryStage.AtHome(level: 36, popups: [PopupTurn.EventResult]).InCup().EnterStory().SkipEpisodes();
        var before = PackInventory.Packs.Count;
        KestraneCupMode.OnWordsCompleted(99);
        stage.Tap("Cup").UntilSeen("List").Seconds(0.5).Tap("Close").Seconds(0.5);
        stage.Pass(TimeSpan.FromMinutes(61)).UntilSeen("Cup Reward!");
        // One grant in the journal although the cup ended away from the home screen; the kill that
        // follows must not add a second pack.
        Assert.Single(EventJournal.Recent, record => $"{record}".Contains("currency_grant") && $"{record}".Contains("cup_mode"));
        Assert.Empty(stage.Errors);

        stage.Kill().UntilSeen("Cup Reward!");
        Assert.Equal([CardPackType.Deluxe], Packs.Skip(before));
    }

    [Fact]
    public void A_cup_that_ends_in_a_level_pays_before_the_next_one()
    {
        using var stage = EventStage.Start(35).InCup();
        KestraneCupMode.OnWordsCompleted(99);
        // The cup ends in the middle of the level, and the popup must not interrupt it.
        Assert.False(stage.Tap("Play").Pass(TimeSpan.FromMinutes(61)).Sees("Cup Reward!"));

        stage.Solve().UntilSeen("Next").Seconds(2).Tap("Next").UntilSeen("Cup Reward!");

        Assert.True(CupModeUserData.RewardClaimed);
    }

    [Fact]
    public void The_last_second_counts_for_the_player_and_for_the_rivals()
    {
        using var stage = EventStage.Start(35).InCup().Pass(TimeSpan.FromMinutes(59)).Tap("Play").Seconds(1).Solve();
        // The board is solved just after 59 minutes and the clock then jumps over the end, so the
        // words were finished in time and have to count.
        stage.Clock.Advance(TimeSpan.FromMinutes(1));
        stage.UntilSeen("Next").Seconds(1);
        Assert.Equal(
            (CupModeState.OnCooldown, WordRegion.Instance.Lines.Count),
            (CupModeUserData.CurrentState, CupModeUserData.UserCollected));
        // A rival must arrive at the final score set for it, even when the last update step falls
        // together with the end.
        Assert.All(CupModeUserData.LeaderboardUsers, rival => Assert.Equal(rival.endScore, rival.score));
    }

    [Fact]
    public void A_cup_can_be_started_in_the_room_of_the_story()
    {
        using var stage = StoryStage.AtHome(level: 36).EnterStory().SkipEpisodes();

        stage.Tap("Cup").UntilSeen("How to Play").Seconds(0.5).Tap("Continue").UntilSeen("1h 0m").Seconds(0.5);
        stage.Tap(stage.PointOf(Find.Named("Start")!)).UntilSeen("List");

        Assert.True(KestraneCupMode.EventActive);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Remote_numbers_that_no_cup_can_run_with_take_their_defaults()
    {
        var remote =
            """{ "leaderboardUpdateIntervalInSeconds": 0, "eventDurationInSeconds": 0, "leaderboardGoodScoreMin": 99 }""";
        // The configuration travels as a JSON text inside JSON, so Json.Write quotes and escapes
        // it. Being on cooldown after 61 minutes shows that the duration of 0 gave way to an hour.
        using var stage = EventStage.Start(35, $"\"CupModeConfig\": {Json.Write(remote)}").InCup().Pass(TimeSpan.FromMinutes(61));
        Assert.Equal(CupModeState.OnCooldown, CupModeUserData.CurrentState);
        // Had the remote minimum of 99 been used, the leading rivals would lie far above this
        // range.
        Assert.All(CupModeUserData.LeaderboardUsers.Take(3), rival => Assert.InRange(rival.score, 17, 31));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Missing or unreadable settings give one default list and an empty prize list gives another.
    /// In the last row case, spaces and hyphens are evened out, a missing "pack" is no obstacle,
    /// and "what" and the empty name are dropped.
    /// </summary>
    [Theory]
    [InlineData("{}", "premier deluxe premium")]
    [InlineData("not JSON", "premier deluxe premium")]
    [InlineData("""{ "prizes": [], "eventUnlockLevel": 5 }""", "deluxe premium basic")]
    [InlineData("""{ "prizes": ["Golden Pack", "what", "", "DELUXE-pack", "basicpack"] }""", "golden deluxe basic")]
    public void Prizes_are_read_however_they_are_spelled(string json, string prizes)
    {
        using var stage = WordStage.Start();
        KestraneCupMode.Initialize(json);
        Assert.Equal(prizes.Split(' ').Select(pack => $"{pack}_pack"), CupModeController.Config.prizes);
        Assert.Equal(35, CupModeController.Config.eventUnlockLevel);
    }
}
