/*
 * Plays timed rush runs against bots and checks scoring, ranking, prizes, the countdown and what
 * survives a restart. StartRun opens a stage with the shortened times of ShortTimes and taps its
 * way into a run; the tests then let simulated time pass or call the controller directly. Run
 * state is read from RushModePrefs, rivals from LeaderboardBotHandler and payments from
 * CurrencyController. Two tests at the end need no run: they give the ranking and the config
 * parser plain values.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Rush;
using Kestrane.Game.WordGame.Board;
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Tests.Features.Rush;

public class RushTests
{
    /// <summary>
    /// A fragment without outer braces, to be placed inside a larger configuration. First place
    /// wins 2,000 coins and every other place 50. StartRun replaces the exact text of the duration,
    /// so a change to its spacing or number here would make that replacement do nothing.
    /// </summary>
    const string ShortTimes =
        """
        "rushMode": { "enabled": true, "scoreGoal": 100, "durationSec": 20, "timeWindowSec": 40, "intervalSec": 80,
          "RankedRewards": [{ "amount": 2000 }], "defaultRewards": { "amount": 50, "type": "coin" } }
        """;

    /// <summary>
    /// Looked up at each use instead of being held, so a test that restarts the stage asks the
    /// controller that is current then.
    /// </summary>
    static QVRushModeController Rush => QVRushModeController.Instance;

    [Fact]
    public void A_run_counts_new_words_pays_once_and_comes_again()
    {
        using var stage = StartRun();
        var opened = RushModePrefs.TimeWindowCountdownStartTime;
        var words = WordRegion.Instance.Lines.Select(line => line.Answer).ToList();
        // The third trace repeats the first word and must not score, which leaves 2 points.
        stage.Trace(words[0]).Trace(words[1]).Trace(words[0]).Seconds(8).Tap("Rush").Seconds(0.5);
        Assert.Equal((2, true), (RushModePrefs.RushGameScore, GameModes.HoldsPopups));
        Assert.Equal(["Rival", "Rival", "Rival", "Player"], Find.Named("Rows")!.Children.Select(row => row.Name));

        stage.UntilSeen("Collect").Seconds(0.5);
        // The stored rank counts from zero, hence the + 1.
        Assert.InRange(RushModePrefs.PlayerFinalRank + 1, 81, 355);
        Assert.InRange(LeaderboardBotHandler.Instance.BotList.Max(rival => rival.botScore), 80, 103);
        Assert.True(GameModes.HoldsPopups);
        var coins = CurrencyController.GetBalance();
        // Collect and Escape come in quick succession to show that closing the result twice still
        // pays 50 coins once.
        stage.Tap("Collect").Press(Key.Escape).Seconds(2);
        Assert.Equal((coins + 50, false), (CurrencyController.GetBalance(), GameModes.HoldsPopups));

        stage.Until(() => Rush.HasRushModeWindowCountdownStarted, frames: 6000);
        // The 80-second interval runs from the opening of the previous window, not from the end of
        // the run or of that window.
        Assert.InRange((RushModePrefs.TimeWindowCountdownStartTime - opened).TotalSeconds, 80, 82);
        Rush.StartRushMode();
        Assert.Equal((0, true), (RushModePrefs.RushGameScore, RushModePrefs.CurrentRushConfig.Contains("scoreGoal")));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_run_that_ends_while_the_game_is_closed_pays_in_both_interfaces(int update2026)
    {
        using var stage = StartRun();
        // 500 points are far above the goal of 100, which secures first place and its 2,000 coins.
        Rush.OnRushScored(500);
        // An hour outlasts the 20-second run, and the rush settings change as well, so the prize
        // has to come from what the run itself has stored.
        stage.Configure($"\"Update2026V1\": {update2026}, \"rushMode\": \"\"").Clock.Advance(TimeSpan.FromHours(1));
        stage.Restart().UntilSeen("Level 13").Seconds(1);
        // The prize may or may not wait for a tap, depending on the interface; the balance must be
        // the same in both cases.
        if (stage.Sees("Collect"))
            stage.Tap("Collect");
        Assert.Equal((480 + 2000, false), (CurrencyController.GetBalance(), RushModePrefs.IsPendingRewards));
    }

    [Fact]
    public void Whoever_gets_the_new_interface_is_called_to_no_rush_any_more()
    {
        using var stage = StartRun();
        // The call must be planned beforehand, otherwise its absence after the restart would prove
        // nothing.
        Assert.Contains(NotificationCenter.Planned, IsCall);
        stage.Configure("\"Update2026V1\": 1").Restart().UntilSeen("Level 13").Seconds(1);
        Assert.DoesNotContain(NotificationCenter.Planned, IsCall);

        static bool IsCall(PlannedNotification planned) => planned.Body == "Rush Mode Available!";
    }

    [Fact]
    public void A_prize_that_waits_is_paid_and_told_to_a_player_who_gets_the_new_interface()
    {
        using var stage = StartRun();
        Rush.OnRushScored(500);
        // The result is left uncollected on purpose, so the prize is still pending when the
        // interface changes.
        stage.UntilSeen("Collect").Configure("\"Update2026V1\": 1").Restart().UntilSeen("Missed Rewards");
        Assert.Equal((480 + 2000, false), (CurrencyController.GetBalance(), RushModePrefs.IsPendingRewards));
    }

    [Fact]
    public void The_rush_begins_at_its_level_and_names_the_places_that_win()
    {
        // Replace leaves the text as it is when nothing matches, so these strings must agree with
        // the defaults to the letter. The default prize becomes an object because a bare number is
        // read as a prize of 0.
        var remote = RushFeature.Defaults.Replace("\"enabled\": false", "\"enabled\": true, \"startingLevel\": 13")
            .Replace("\"defaultRewards\": 50", "\"defaultRewards\": { \"amount\": 50 }");
        using var stage = WordStage.Start(level: 12, configuration: $"\"Update2026V1\": 0, \"rushMode\": {remote}").Seconds(2);
        Assert.False(stage.Sees("Rush"));
        stage.Solve().UntilSeen("Next").Seconds(1).Tap("Next").UntilSeen("Rush").Seconds(0.5).Tap("Rush").Seconds(1);
        // Each range of places is followed by its prize; skipping to the first range passes over
        // whatever else is on the screen.
        Assert.Equal(["#4–6", "200", "#7", "100", "#8+", "50"], stage.Texts.SkipWhile(text => text != "#4–6").Take(6));
        Assert.True(stage.Speak("DE").Sees("2.000"));
    }

    [Fact]
    public void A_window_that_closes_unused_makes_way_for_new_remote_values()
    {
        using var stage = WordStage.Start(level: 12, configuration: $"\"Update2026V1\": 0, {ShortTimes}").UntilSeen("Rush");
        QVGameManager.Instance.Configuration.Set(RushFeature.ConfigKey, "{ \"enabled\": true, \"scoreGoal\": 7 }");
        // An open window keeps the values it began with. The new goal of 7 applies to controller
        // and bots once the window has closed.
        Assert.Equal(100, Rush.Config.ScoreGoal);
        stage.Until(() => !Rush.HasRushModeWindowCountdownStarted, frames: 3000);
        Assert.Equal((7, 7), (Rush.Config.ScoreGoal, LeaderboardBotHandler.GoalScore));
    }

    [Fact]
    public void A_run_of_hours_is_counted_in_hours()
    {
        using var stage = StartRun(seconds: 5400);
        // 5,400 seconds are 1h 30m, so after two seconds the display has dropped to 1h 29m.
        Assert.True(stage.Seconds(2).Sees("1h 29m"));
    }

    [Fact]
    public void Escape_closes_the_result_at_once_and_pays_for_it()
    {
        using var stage = StartRun();
        RushOptions.EndRun();
        stage.UntilSeen("Collect").Seconds(0.5).Press(Key.Escape).Seconds(0.3);
        Assert.Equal((false, 480 + 50), (stage.Sees("Time's up!"), CurrencyController.GetBalance()));
    }

    [Fact]
    public void The_clock_stands_only_while_an_ad_is_open()
    {
        // 90 seconds leave room for solving the level and for three measurements of five seconds
        // each.
        using var stage = StartRun(seconds: 90, "\"IsRebranding\": 0").Solve().UntilSeen("Next");
        Assert.False(GameModes.AllowInterstitials);
        Assert.InRange(Passed(), 4, 6);
        GameAdManager.Instance.OnInterstitialShown();
        Assert.InRange(Passed(), 0, 1);
        GameAdManager.Instance.OnInterstitialDismissed();
        Assert.InRange(Passed(), 4, 6);

        // Returns how many seconds the rush clock lost during five simulated seconds: about 5
        // while it runs and about 0 while it is paused.
        int Passed()
        {
            var left = Rush.RushModeTimeLeft;
            stage.Seconds(5);
            return left - Rush.RushModeTimeLeft;
        }
    }

    [Fact]
    public void After_a_restart_the_paused_clock_runs_again_and_the_rivals_keep_their_points()
    {
        using var stage = StartRun().Seconds(5);
        Rush.PauseRushGame();
        var best = LeaderboardBotHandler.Instance.BotList[0].botScore;
        stage.Seconds(10).Restart().UntilSeen("Rush");
        // The scores may grow up to 110 but must not fall below what they were before the restart.
        Assert.InRange(LeaderboardBotHandler.Instance.BotList[0].botScore, Math.Max(1, best), 110);
        var left = Rush.RushModeTimeLeft;
        stage.Seconds(5);
        Assert.InRange(left - Rush.RushModeTimeLeft, 4, 6);

        // The clock was ahead when the run began.
        stage.Clock.SetDate(GameTime.UtcNow.AddYears(-1));
        stage.Seconds(2);
        // Measured against the old end time, a clock set back by a year would leave more than 31
        // million seconds. The remaining time must stay in the range of a normal run.
        Assert.InRange(Rush.RushModeTimeLeft, 1, 30);
    }

    /// <summary>
    /// With bots at 50.4 and 100, a score of 100 ties and takes rank 1, behind the bot. A score of
    /// 50 comes after both at rank 2, and 0 is placed at 117. In those last two cases the list
    /// stays at two entries.
    /// </summary>
    [Theory]
    [InlineData(101, 0, 3)]
    [InlineData(100, 1, 3)]
    [InlineData(50, 2, 2)]
    [InlineData(0, 117, 2)]
    public void The_player_ranks_behind_an_equal_bot_and_far_behind_the_last(int score, int rank, int entries)
    {
        BotInfo[] bots = [new() { botScore = 50.4f }, new() { botScore = 100 }];
        Assert.Equal(rank, LeaderboardBotHandler.FindPlayerRank(score, bots));
        Assert.Equal(entries, LeaderboardBotHandler.GetAllLeaderboardList(bots, new() { botScore = score }).Count);
    }

    /// <summary>
    /// RewardOf counts from zero, so index 1 is second place, which falls back to the default prize
    /// when one ranked prize is listed. A value of the wrong type makes Parse return null for the
    /// whole config, not just for that field.
    /// </summary>
    [Theory]
    [InlineData("""{ "defaultRewards": 50 }""", 0)]
    [InlineData("""{ "defaultRewards": { "amount": 50 }, "RankedRewards": [{ "amount": 9 }] }""", 50)]
    [InlineData("""{ "RankedRewards": null }""", null)]
    [InlineData("""{ "durationSec": "long" }""", null)]
    [InlineData("", null)]
    public void A_config_is_read_or_refused_whole(string text, int? secondPrize)
    {
        using var stage = Stage.Start();
        Assert.Equal(secondPrize, RushModeConfig.Parse(text)?.RewardOf(1).amount);
    }

    /// <summary>
    /// Returns half a second after START, with the countdown already running. The caller owns the
    /// stage and disposes it. The result popup is allowed, since several tests wait for its Collect
    /// button.
    /// </summary>
    static Stage StartRun(int seconds = 20, string look = "\"IsRebranding\": 1") =>
        WordStage.Start(
            level: 12,
            configuration: $"\"Update2026V1\": 0, {look}, {ShortTimes.Replace("\"durationSec\": 20", $"\"durationSec\": {seconds}")}",
            popups: [PopupTurn.EventResult])
            .UntilSeen("Rush").Seconds(0.5).Tap("Rush").Seconds(0.5).Tap("START").Seconds(0.5);
}
