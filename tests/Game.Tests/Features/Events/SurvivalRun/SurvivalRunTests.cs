/*
 * Covers the survival run from joining a lobby of 100 to paying the prize, including rules,
 * revives, lost levels and windows that close midway. Most tests start an EventStage, put the
 * player some levels into a run with InRun, and then play through the screens or call
 * SurvivalRunManager and SurvivalRunOptions directly. Run is an alias for the saved data, which
 * the managers and windows share and which outlives Restart and Kill. LastAnimatedLevel and
 * PendingResult in it tell which hops and results the player has already been shown. The last
 * tests check the elimination numbers and the configuration, mostly without a stage.
 */
using System.Numerics;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.SurvivalRun;
using Kestrane.Game.Features.Events.SurvivalRun.Host;
using Kestrane.Game.Features.Events.SurvivalRun.Screens;
using Kestrane.Game.WordGame;
using Run = Kestrane.Game.Features.Events.SurvivalRun.SurvivalRunUserData;

namespace Kestrane.Game.Tests.Features.Events.SurvivalRun;

public class SurvivalRunTests
{
    static int Coins => CurrencyController.GetBalance();

    /// <summary>
    /// A new feature object for each read, so badge and done state must come from the saved run and
    /// not from the object.
    /// </summary>
    static HomeEntry Entry => new SurvivalRunFeature().HomeEntry;

    [Theory]
    [InlineData(15, false)]
    [InlineData(16, true)]
    public void The_run_is_offered_from_its_level_on(int level, bool isShown)
    {
        using var stage = EventStage.Start(level);
        // The stage starts 36 hours before its window closes; other tests here count on that
        // distance.
        Assert.Equal((isShown, isShown), (stage.Sees("Run"), stage.Sees("1d 12h")));
    }

    [Fact]
    public void A_player_joins_waits_for_the_lobby_and_is_taken_into_their_level()
    {
        using var stage = EventStage.Start(16).Tap("Run").Seconds(0.5);
        Assert.Equal((true, true), (stage.Sees("7/7"), stage.Sees("10,000")));
        // Start is tapped while the lobby is only half full, and the state checked next shows that
        // this does not begin the run.
        stage.Tap("Join").UntilSeen("50/100").Tap("Start").Press(Key.Escape).Seconds(1);
        Assert.Equal(SurvivalRunState.WaitingForLobby, Run.State);

        stage.Tap("Run").UntilSeen("100/100", frames: 160).Seconds(0.1).Tap("Start").Seconds(1);
        // 99 made-up rivals and the player make up the 100.
        Assert.Equal((true, true, 99), (stage.Sees("0/7"), stage.Sees("100 players"), Run.FakeUserNicknames.Count));
        Assert.InRange(Run.TargetSurvivors, 2, 6);
        Assert.True(stage.Seconds(9).Sees("Tap to continue") && Run.HasSeenTutorial);

        stage.Tap(stage.PointOf("Tap to continue")).Seconds(1);
        Assert.False(MainController.Instance.IsOnHomeScreen);
        stage.Solve().UntilSeen("Next").Seconds(0.5).Tap("Next").UntilSeen("Level 18").Seconds(1).Tap("Back")
            .UntilSeen("Tap to continue");
        // 72 to 80 remain because the first round takes 20 to 28 of 100, the range that the test
        // of Eliminations.Roll expects for a target of 4 and 7 rounds.
        Assert.InRange(Run.RemainingUsers, 72, 80);
        // The hop counts as seen and nothing waits to be shown, so coming home again would not
        // replay it.
        Assert.Equal((1, SurvivalRunPendingResult.None), (Run.LastAnimatedLevel, Run.PendingResult));
        Assert.True(stage.Sees($"{Run.RemainingUsers} players"));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// The ways to reach the prize differ in when the payment could be doubled or lost: during the
    /// animation, by a kill within it, or by a window that has closed meanwhile.
    /// </summary>
    [Theory]
    [InlineData("watched")]
    [InlineData("skipped")]
    [InlineData("closed early")]
    [InlineData("killed while watching")]
    [InlineData("window over")]
    [InlineData("next window")]
    public void A_won_run_pays_its_share_once(string ending)
    {
        using var stage = EventStage.Start(16).InRun(7);
        if (ending == "next window")
        {
            // Three days lead into the next window, where the win is paid at the start without the
            // run being shown.
            stage.Clock.Advance(TimeSpan.FromDays(3));
            stage.Restart().UntilSeen("Play").Seconds(1);
        }
        else
        {
            if (ending == "window over")
                stage.Clock.Advance(TimeSpan.FromDays(2));
            stage.UntilSeen("Players").Seconds(6);
            if (ending == "closed early")
                stage.Tap("Close").UntilSeen("You Win!", frames: 30);
            else if (ending == "skipped")
                TapOn(stage.PointOf("Tap to skip"));
            else if (ending == "killed while watching")
                stage.Kill();
            stage.UntilSeen("You Win!", frames: 3000);
        }
        var paid = Coins;
        // 480 is what the player starts with. The rest is a share of the pool of 10,000, between
        // 833 and 3,333 in whole coins.
        Assert.InRange(paid - 480, 10000 / 12, 10000 / 3);
        // A further start on the same saved data must not pay the win again.
        stage.Kill().UntilSeen("Play").Seconds(2);
        Assert.Equal(paid, Coins);
        Assert.Empty(stage.Errors);

        // Goes on pressing the same point after the skip, as an impatient player would; these
        // presses land on the prize window and must not pay twice.
        void TapOn(Vector2 point)
        {
            stage.Tap(point).UntilSeen("You Win!", frames: 5);
            for (var taps = 0; taps < 3; taps++)
                stage.Seconds(0.3).Press(point).Release(point);
        }
    }

    [Fact]
    public void A_level_won_in_the_story_is_shown_on_the_way_back_to_the_room()
    {
        using var stage = StoryStage.AtHome(level: 43, popups: [PopupTurn.EventResult])
            .AdvanceTo(DayOfWeek.Tuesday, TimeSpan.FromHours(12)).EnterStory().SkipEpisodes().InCup().InRun(0);
        stage.StartLevel().Seconds(1).Solve().UntilSeen("Next").Seconds(1).Tap("Next").UntilSeen("Players");
        // The check sits inside the condition, so it holds for every look at the screen until the
        // hop is over, not just for its end.
        stage.Until(() =>
        {
            Assert.True(Find.All<SurvivalRunUserIconUI>().Count() > 1);
            return stage.Sees("Tap to continue");
        });
        Assert.Equal((SceneNames.Story, 1), (Scenes.Active.Name, Run.CurrentLevel));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Hops_that_were_skipped_do_not_come_again()
    {
        using var stage = EventStage.Start(16).InRun(2).UntilSeen("Tap to skip");
        stage.Tap(stage.PointOf("Tap to skip"));
        // Read straight after the tap: the skip itself has to save the level as shown, or leaving
        // now would bring the hops back.
        Assert.Equal(2, Run.LastAnimatedLevel);
    }

    [Fact]
    public void The_step_of_a_won_level_can_be_watched_from_the_level_complete_screen()
    {
        using var stage = EventStage.Start(16).InRun(0).Tap("Play").Seconds(1).Solve().UntilSeen("Next").UntilSeen("1/7");

        // The hop is watched here, ahead of Next, so the return home finds nothing left to show.
        stage.Tap("Run").UntilSeen("Tap to continue").Tap("Close").Seconds(0.5).Tap("Next").UntilSeen("Level 18");

        Assert.Equal((1, SurvivalRunPendingResult.None), (Run.LastAnimatedLevel, Run.PendingResult));
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData("Claim")]
    [InlineData("Close")]
    public void Claiming_only_shows_what_was_paid(string button)
    {
        using var stage = EventStage.Start(16);
        SurvivalRunOptions.WinRun();
        SurvivalRunManager.FinalizeWin();
        // Four winners share 10,000, which makes 2,500 each. The coins are there before the window
        // is opened; only the badge still calls for a look.
        Assert.Equal((480 + 2500, "!", false), (Coins, Entry.Badge(), Entry.IsDone()));
        stage.Tap("Run").UntilSeen("You Are sharing reward with 3 other winners!").Seconds(0.5).Tap(button);
        Assert.True(stage.UntilSeen("COLLECT").Seconds(0.5).Sees("Survival run"));
        stage.Tap("COLLECT").Seconds(1.5).Tap("Run").Seconds(0.5).Tap("Got It").Seconds(0.5);
        // The balance is the same after either button, while the badge is gone and the entry is
        // done.
        Assert.Equal((480 + 2500, false, "", true), (Coins, QVModal.ModalOpen, Entry.Badge(), Entry.IsDone()));
    }

    [Theory]
    [InlineData(6, "Got It", "Tap to continue")]
    [InlineData(6, "Close", "Tap to continue")]
    [InlineData(7, "Got It", "You Win!")]
    public void Its_rules_lead_back_to_the_run_and_never_lie_over_the_prize(int won, string button, string next)
    {
        using var stage = EventStage.Start(16).InRun(won).UntilSeen("Players").Seconds(1).Tap("Info").Seconds(1);
        // After seven wins the prize may come up in place of the rules, so the button is tapped
        // only if it is there.
        if (stage.Sees("Got It"))
            stage.Tap(button);
        Assert.False(stage.UntilSeen(next).Seconds(1).Sees("Got It"));
        Assert.Single(QVModal.OpenModals);
    }

    /// <summary>
    /// Windows run from Monday to Wednesday and from Friday to Sunday. After Wednesday the
    /// countdown at 00:03 runs to Friday's start, about 23h 57m. After Sunday the next window is
    /// already on, and its remaining time of nearly three days is shown.
    /// </summary>
    [Theory]
    [InlineData(DayOfWeek.Wednesday, true, "The challenge has ended,", "23h 5")]
    [InlineData(DayOfWeek.Wednesday, false, "Time ran out!", "23h 5")]
    [InlineData(DayOfWeek.Sunday, true, "The challenge has ended,", "2d 23h")]
    [InlineData(DayOfWeek.Sunday, false, "Time ran out!", "2d 23h")]
    public void A_run_that_ends_with_its_window_says_so_once(DayOfWeek lastDay, bool isWonInTime, string told, string countdown)
    {
        // The level is begun at 23:50 and eight minutes pass. A win now is in time at 23:58; the
        // five minutes that follow lead to 00:03, after the window.
        using var stage = EventStage.Start(16).AdvanceTo(lastDay, new(23, 50, 0)).InRun(0).Tap("Play").Pass(new(0, 8, 0));
        if (isWonInTime)
            stage.Solve().UntilSeen("Next");
        stage.Pass(TimeSpan.FromMinutes(5));
        if (!isWonInTime)
            stage.Solve().UntilSeen("Next");
        stage.Seconds(1).Tap("Next").UntilSeen("Level 18").Seconds(1).Tap("Back").UntilSeen(told).Seconds(1).ReadsWell();
        Assert.NotNull(stage.FindText(countdown));
        Assert.False(stage.Tap("OK").Seconds(3).Sees(told));
    }

    [Fact]
    public void A_run_counts_levels_when_it_was_begun_under_a_later_date_of_its_window_and_begins_in_a_window_only()
    {
        using var stage = EventStage.Start(16);
        var now = stage.Clock.GetUtcNow();
        stage.Clock.SetDate(now.AddDays(1));
        // The run was begun under tomorrow's date, so its start lies ahead of the clock now. It is
        // still the same window, and the win must count.
        stage.InRun(1).Clock.SetDate(now);
        SurvivalRunOptions.WinLevel();
        Assert.Equal(2, Run.CurrentLevel);

        Run.ResetAllData();
        SurvivalRunManager.BeginLobbyFill();
        // Two days on is past the 36 hours that the window had left, so StartRun must leave the
        // lobby waiting.
        stage.Clock.SetDate(now.AddDays(2));
        SurvivalRunManager.StartRun();
        Assert.Equal(SurvivalRunState.WaitingForLobby, Run.State);
    }

    [Fact]
    public void A_lost_level_ends_the_run_for_half_an_hour()
    {
        using var stage = EventStage.Start(16).InRun(0);
        SurvivalRunOptions.LoseLevel();
        stage.UntilSeen("You failed the challenge,").UntilSeen("29m 58s").Clock.Advance(TimeSpan.FromMinutes(30));
        stage.UntilSeen("Ready!").UntilSeen("Join");
    }

    [Fact]
    public void A_revive_costs_its_coins_and_works_once()
    {
        using var stage = EventStage.Start(16).InRun(0);
        SurvivalRunOptions.LoseLevel();
        Assert.True(SurvivalRunManager.TryRevive());
        SurvivalRunOptions.LoseLevel();

        // The tuple is evaluated from left to right, so the balance is read after the second
        // attempt: it fails and takes no further 150 coins.
        Assert.Equal((false, 480 - 150), (SurvivalRunManager.TryRevive(), Coins));
    }

    /// <summary>
    /// Winning with 5 before makes 6 of 7, which is only a step. With 6 the level completes the
    /// run, and with 7 the run was already won.
    /// </summary>
    [Theory]
    [InlineData(5, "+1")]
    [InlineData(6, "You won the Run!\nYour coins are waiting.")]
    [InlineData(7, "You won the Run!\nYour coins are waiting.")]
    public void A_won_level_tells_how_the_run_stands(int won, string told)
    {
        // The run is set after the level has been opened, so the win is judged by the run as it
        // stands at the end of the level.
        using var stage = EventStage.Start(16).Tap("Play").Seconds(1).InRun(won);

        stage.Solve().UntilSeen(told).Seconds(8).ReadsWell().Tap("Run").UntilSeen("Durova Zoder");
        Assert.Equal(won < 6, stage.Sees(told));
    }

    [Fact]
    public void A_window_that_turns_during_a_hop_shows_it_again_and_eliminates_nobody_twice()
    {
        using var stage = EventStage.Start(16).InRun(1).Until(() => Run.RemainingUsers < 100);
        var remaining = Run.RemainingUsers;

        // The new size comes in the middle of the hop, when rivals have already been taken off.
        // The hop may start over, but with the same number remaining.
        stage.Resize(960, 540).UntilSeen("Tap to continue");

        Assert.True(stage.Sees("1/7") && stage.Sees($"{remaining} players"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_run_ends_with_its_window_and_one_begun_after_a_long_session_survives_a_restart()
    {
        using var stage = EventStage.Start(16).InRun(0);
        // 1.502 days are 36 hours and almost 3 minutes, just past the window's end, which leaves
        // 23h 57m to the next.
        stage.Clock.Advance(TimeSpan.FromDays(1.502));
        stage.Tap("Run").Seconds(0.5);
        Assert.Equal((true, true), (stage.Sees("The challenge has ended,"), stage.Sees("23h 57m")));
        stage.AdvanceTo(DayOfWeek.Friday, TimeSpan.FromHours(1));
        Assert.Equal((true, true), (stage.Sees("The next run is on! Time left:"), stage.Sees("2d 22h")));

        Assert.False(stage.Tap("OK").Seconds(3).Sees("OK"));
        stage.InRun(0).Restart().UntilSeen("Play").Seconds(1);
        Assert.Equal(SurvivalRunState.InProgress, Run.State);
    }

    /// <summary>
    /// One round before the end exactly the surplus leaves: 9 - 4 = 5. At the target nobody does,
    /// and without a target the last player stays.
    /// </summary>
    [Theory]
    [InlineData(100, 4, 7, 20, 28)]
    [InlineData(9, 4, 1, 5, 5)]
    [InlineData(4, 4, 3, 0, 0)]
    [InlineData(100, 0, 7, 5, 20)]
    [InlineData(1, 0, 7, 0, 0)]
    public void Rivals_leave_towards_the_target_or_by_chance(int remaining, int target, int roundsLeft, int least, int most)
    {
        var random = new Rng(1);
        // 500 rolls from a fixed seed are enough to meet both ends of the range and give the same
        // result in every run.
        var rolls = Enumerable.Range(0, 500).Select(_ => Eliminations.Roll(remaining, target, roundsLeft, random)).ToList();
        Assert.Equal((least, most), (rolls.Min(), rolls.Max()));
    }

    [Fact]
    public void Runs_aim_at_as_many_survivors_as_are_configured()
    {
        using var stage = EventStage.Start(16);
        Rng.Shared.Seed(1);
        var targets = Enumerable.Range(0, 60).Select(_ =>
        {
            // StartRun begins only from a waiting lobby, so the state is put back before each of
            // the 60 starts.
            Run.State = SurvivalRunState.WaitingForLobby;
            SurvivalRunManager.StartRun();
            return Run.TargetSurvivors;
        }).ToHashSet();
        Assert.Equal([2, 3, 4, 5, 6], targets.Order());
    }

    /// <summary>
    /// With 24 gone and 100 remaining, about 2 of a crowd of 10 fall. A single loss still shows one
    /// icon, and 9 players fit in the crowd, so 4 losses are 4 icons.
    /// </summary>
    [Theory]
    [InlineData(24, 100, 2)]
    [InlineData(1, 100, 1)]
    [InlineData(0, 100, 0)]
    [InlineData(4, 5, 4)]
    public void The_icons_that_fall_stand_for_those_who_left(int eliminated, int remaining, int icons) =>
        Assert.Equal(icons, Eliminations.Shown(eliminated, remaining, crowd: 10));

    [Fact]
    public void A_configuration_gets_the_defaults_only_where_it_cannot_be_played()
    {
        var read = Json.Read<SurvivalRunConfig>("""{ "levelsRequired": 0, "cooldownMinutes": 0, "rewardPoolCoins": 3 }""");
        var config = KestraneSurvivalRunCallbacks.NormalizeConfig(read);
        // Zero levels could never be played and becomes 7, but a cooldown of zero is a valid
        // choice and stays.
        Assert.Equal((7, 0), (config.levelsRequired, config.cooldownMinutes));
        Assert.Equal((false, 2), (config.HasSurvivorTarget, config.autoSchedule!.Count));
        // No winners must not divide by zero and gives the whole pool of 3. Seven winners would
        // get 0 in whole coins, which is raised to 1.
        Assert.Equal((3, 1), (config.ComputePlayerReward(0), config.ComputePlayerReward(7)));
    }
}
