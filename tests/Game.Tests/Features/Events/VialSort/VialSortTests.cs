/*
 * Checks the vial sorting event, in which placing a vial costs a point and a full shelf is judged
 * against a hidden order. VialSortStage.Start sets up a host, a stage and points; the tests then
 * tap vials by number and compare the shelf, the points and the messages. VialSortManager and
 * VialSortUserData are static, so progress survives a restart, and a new host start first clears
 * what the last one left. The helpers at the end read the open shelf, list the reports sent and
 * dismiss reward windows.
 */
using System.Reflection;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Features.Events.VialSort;
using Kestrane.Game.Features.Events.VialSort.Host;
using Kestrane.Game.Features.Events.VialSort.Screens;

namespace Kestrane.Game.Tests.Features.Events.VialSort;

public class VialSortTests
{
    [Fact]
    public void The_built_in_seeds_hide_the_orders_that_every_device_agrees_on()
    {
        using var stage = Stage.Start();
        // A stage holds only its vial count and seed, so the order is worked out on each device.
        // The literals guard the generator: if it changed, shelves already begun would be judged
        // against another order.
        Assert.Equal(
            "012 1320 3102 3210 14023 40231 20314 304521 312045 134502 043125 3156042 5213406 4106523 5240136",
            string.Join(' ', VialSortConfig.CreateDefault().levels.Select(
                level => string.Concat(VialSortConfig.GenerateCorrectOrder(level.vialCount, level.seed)))));
    }

    [Fact]
    public void Without_a_host_nothing_shows()
    {
        using var stage = WordStage.Start(level: 40).Seconds(1).OpenVials();
        Assert.Equal((VialSortEventState.Locked, false), (VialSortManager.CurrentState, stage.Sees("Vial Sort")));
    }

    [Fact]
    public void Each_vial_costs_a_point_and_a_solved_stage_pays_and_opens_the_next()
    {
        // The player starts with one point, which pays for vial 0 and leaves vial 1 refused.
        using var stage = VialSortStage.Start().OpenVials().TapVials(0, 1);
        Assert.Equal((0, true), (VialSortManager.Points, stage.Sees("Earn more points to place vials!")));
        // Tapping a placed vial takes it back and returns its point, but the guess stays counted.
        stage.TapVials(0);
        Assert.Equal((1, 1), (VialSortManager.Points, VialSortUserData.TotalGuessesMade));

        // All four names stand for the same points: 1 + 1 + 1 + 7 on top of the one in hand make
        // 11, and three vials leave 8.
        Array.ForEach(["elixir", "elixirs", "vial_point"], type => RewardHelper.GrantReward(new(type, 1), "test"));
        RewardHelper.GrantReward(new("vial_points", 7), "test");
        stage.TapVials(0, 1, 2).UntilSeen("Level 1 Complete!");
        Dismiss(stage).UntilSeen("2 / 15");
        Assert.Equal(8, VialSortManager.Points);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_judgement_locks_right_vials_and_refuses_wrong_ones_and_a_restart_keeps_the_shelf()
    {
        // The order is 1320, so of 0123 only vial 2 in the third place is right and stays. The
        // wait lets the judgement finish. The 10 points come on top of the first one, hence 11 - 4
        // = 7 below.
        using var stage = VialSortStage.Start(stage: 2, points: 10).OpenVials().TapVials(0, 1, 2, 3).Seconds(2.4);
        Assert.Equal([-1, -1, 2, -1], Shelf);
        stage.TapVials(0);
        // Vial 0 would go to the first free place, where it was just judged wrong; the refusal
        // costs nothing.
        Assert.Equal((7, true), (VialSortManager.Points, stage.Sees("You already tried this vial here!")));

        stage.TapVials(1).Restart().UntilSeen("Level 21").Seconds(1).OpenVials();
        Assert.Equal([1, -1, 2, -1], Shelf);
        Assert.Equal(2, Find.All<VialSortShelfUI>().Count());
        Assert.Equal(6, VialSortManager.Points);
    }

    [Fact]
    public void A_vial_that_cannot_be_paid_for_is_refused_for_that_and_not_for_what_was_said_before()
    {
        // 3 + 1 points are all spent on the four vials. Vial 0 fails because it was tried, vial 1
        // because it cannot be paid, and the second message has to replace the first.
        using var stage = VialSortStage.Start(stage: 2, points: 3).OpenVials().TapVials(0, 1, 2, 3).Seconds(2.4).TapVials(0);
        Assert.Equal((0, true), (VialSortManager.Points, stage.Sees("You already tried this vial here!")));
        Assert.True(stage.TapVials(1).Sees("Earn more points to place vials!"));
    }

    [Fact]
    public void A_reward_that_was_not_dismissed_is_shown_again_and_not_paid_again()
    {
        using var stage = VialSortStage.Start(points: 5);
        var before = BoosterPrefs.GetBoosterInventory(BoosterType.Spatula);
        // The kill comes after the reward is paid but before it is dismissed, so the next start
        // has to show it without granting the booster again.
        stage.OpenVials().TapVials(0, 1, 2).UntilSeen("Level 1 Complete!").Kill().UntilSeen("Level 1 Complete!");
        Dismiss(stage);
        Assert.Equal((before + 1, 2),
            (BoosterPrefs.GetBoosterInventory(BoosterType.Spatula), VialSortManager.CurrentLevelNumber));
        Assert.DoesNotContain("vial_sort_stage", Reports);
    }

    /// <summary>
    /// The shelf has four places: the first case holds vial 1 twice, the second a vial 9 that does
    /// not exist, the third only two places.
    /// </summary>
    [Theory]
    [InlineData(1, 1, -1, -1)]
    [InlineData(9, -1, -1, -1)]
    [InlineData(1, 0)]
    public void A_saved_shelf_that_makes_no_sense_is_dropped(params int[] saved)
    {
        using var stage = VialSortStage.Start(stage: 2);
        VialSortUserData.SaveCurrentAttempt(saved);
        stage.OpenVials();
        Assert.Equal([-1, -1, -1, -1], Shelf);
        Assert.Empty(VialSortUserData.GetCurrentAttemptOrder());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_end_is_reported_once_and_told_only_to_who_did_not_finish(bool isFinished)
    {
        using var stage = VialSortStage.Start(stage: 15, points: 9);
        if (isFinished)
        {
            // Hands in the right order directly, which finishes the last stage without any taps.
            VialSortManager.EvaluateAttempt(VialSortManager.GetCorrectOrder());
            Dismiss(stage.UntilSeen("Grand Prize!"));
            Assert.Equal(VialSortEventState.Completed, VialSortManager.CurrentState);
        }
        GameTime.AdvancingDays = 3;
        Assert.True(VialSortManager.TryHandleEndedSavedEvent(out var ended));
        Assert.Equal((!isFinished, 0), (ended.shouldShowIncompletePopup, VialSortManager.Points));
        // The first call consumes the ended event, so a second one finds nothing to tell or
        // report.
        Assert.False(VialSortManager.TryHandleEndedSavedEvent(out _));
        Assert.Single(Reports, "vial_sort_end");
    }

    [Fact]
    public void A_run_that_ends_is_told_of_in_the_room_and_rests_until_the_next()
    {
        using var stage = StoryStage.Start(level: 20, popups: [PopupTurn.EventResult]);
        VialSortTesterHost.Start();
        // A later run far in the future has to be on the schedule for the state to be
        // BetweenEvents.
        VialSortManager.Config!.schedule!.Add(new() { eventId = "next", startTicks = "3000000000000000000" });
        stage.Pass(TimeSpan.FromDays(3)).UntilSeen("Event Ended");
        Assert.Equal(VialSortEventState.BetweenEvents, VialSortManager.CurrentState);
    }

    [Fact]
    public void A_run_may_bring_stages_of_its_own()
    {
        using var stage = VialSortStage.Start();
        // Replaces the stages of the run before the screen is opened; two places instead of the
        // built-in three show that they are used.
        VialSortManager.Config!.schedule![0].levels = [new(1, 2, 5, [])];
        stage.OpenVials();
        Assert.Equal([-1, -1], Shelf);
    }

    [Fact]
    public void A_start_without_a_configuration_can_be_tried_again()
    {
        using var stage = VialSortStage.Start().Expect("[VialSort] Failed to load config");
        VialSortManager.Cleanup();
        // This host answers with no configuration, which must leave the manager open for another
        // Initialize.
        VialSortManager.Initialize(DispatchProxy.Create<IVialSortCallbacks, Unconfigured>());
        Assert.False(VialSortManager.IsInitialized);
        VialSortManager.Initialize(Find.First<VialSortTesterHost>()!);
        Assert.True(VialSortManager.IsInitialized);
    }

    [Fact]
    public void Who_listened_before_a_cleanup_hears_nothing_of_the_next_start()
    {
        using var stage = VialSortStage.Start();
        var starts = 0;
        VialSortManager.OnInitialized.Add(_ => starts++);
        // Starting a host cleans up first and drops the listener added above, so its count stays
        // at 0.
        VialSortTesterHost.Start();
        Assert.Equal(0, starts);

        VialSortManager.OnInitialized.Add(_ => starts++);
        // Unlike a new host start, this keeps the listeners, so the one just added hears it once.
        VialSortManager.ForceReinitialize(Find.First<VialSortTesterHost>()!);
        Assert.Equal(1, starts);
    }

    [Fact]
    public void A_won_level_brings_three_points()
    {
        using var stage = VialSortStage.Start().Solve().UntilSeen("Next");
        Assert.Equal(4, VialSortManager.Points);
    }

    /// <summary>
    /// One entry for each place from left to right, -1 where it is empty. The cabinet must be open,
    /// or there is nothing to read.
    /// </summary>
    static int[] Shelf => Find.First<VialSortCabinet>()!.Current!.GetPlacedOrder();

    static IEnumerable<object?> Reports => EventJournal.Recent.Select(sent => sent.Field("type"));

    /// <summary>
    /// The pauses let the window finish opening before the tap and closing after it, so the next
    /// step meets the screen behind it.
    /// </summary>
    static Stage Dismiss(Stage stage) => stage.UntilSeen("CONTINUE").Seconds(2).Tap("CONTINUE").Seconds(2);

    /// <summary>
    /// Stands in for a host whose configuration cannot be had. DispatchProxy derives a class from
    /// this one at run time, so it must not be sealed.
    /// </summary>
    public class Unconfigured : DispatchProxy
    {
        /// <summary>
        /// Whichever method is handed a configuration callback as its first argument answers it at
        /// once with null; other calls do nothing.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            (arguments?[0] as Action<VialSortConfig?>)?.Invoke(null);
            return null;
        }
    }
}
