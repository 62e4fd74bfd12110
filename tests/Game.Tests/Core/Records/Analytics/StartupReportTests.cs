/*
 * Plays starts of the game on a simulated stage and checks what they report, in the journal of
 * sent events and in the text of AndroidANRInfo. A test brings the stage to a loading stage or a
 * visible text, disturbs it by focus, pause, date or network, and then reads the journal through
 * Sent. After a Restart the checks count the new run's events alone, so those of the earlier run
 * must be checked before it.
 */
using System.Numerics;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Core.Records.Analytics;

public class StartupReportTests
{
    [Fact]
    public void A_start_is_reported_once_without_the_time_away()
    {
        using var stage = StartStage.Open().UntilStage(LoadingStage.RemoteConfig);
        // If the five minutes out of focus were counted, the time would be 300 seconds or more,
        // and its three digits before the point would not match the pattern below.
        stage.Game.Focus(false);
        stage.Clock.Advance(TimeSpan.FromMinutes(5));
        stage.Game.Focus(true);
        stage.UntilSeen("Level 1").Seconds(2);

        var login = Assert.Single(Sent("login"));
        Assert.Matches(@"^\d\d?\.\d\d$", (string)login.Field("type")!);
        Assert.Equal((1, null), (login.Field("score"), login.Field("currentLevel")));
    }

    [Fact]
    public void A_start_on_a_shifted_date_takes_no_longer()
    {
        // Three days are 259,200 seconds, so a start measured across the shift would break both
        // patterns, which allow two digits at most.
        using var stage = StartStage.Open().UntilSeen("Level 1").ShiftDays(3).Restart().UntilSeen("Level 1").Seconds(2);
        Assert.Matches(@"^\d\d?\.\d\d$", (string)Assert.Single(Sent("login")).Field("type")!);
        Assert.Matches(@"""appTotalStartupTime"":""\d\d?\.", AndroidANRInfo.Instance.GetReport());
    }

    [Fact]
    public void A_start_without_a_network_is_reported_as_such()
    {
        using var stage = StartStage.Open(services: "\"Offline\": true").UntilSeen("Level 1").Seconds(2);
        Assert.Equal(1, Assert.Single(Sent("login")).Field("currentLevel"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_player_who_leaves_during_the_start_is_reported_by_the_next_run(bool minimisesFirst)
    {
        // The delay holds the start at FirebaseDeps, so Restart cuts it off there and the quit
        // report names that stage.
        using var stage = StartStage.Open(services: "\"Dependencies\": { \"Delay\": 2 }").UntilStage(LoadingStage.FirebaseDeps);
        if (minimisesFirst)
            stage.Game.Pause(true);
        stage.Restart().UntilSeen("Level 1");
        var quit = Assert.Single(Sent("startup_quit"));
        Assert.Equal(1, quit.Field("currentLevel"));
        Assert.StartsWith("FirebaseDeps_", (string)quit.Field("game_mode")!);

        stage.Frames(2).Restart().UntilSeen("Level 1");
        Assert.Empty(Sent("startup_quit"));
    }

    [Fact]
    public void The_first_session_is_reported_at_each_pause_until_a_level_is_won()
    {
        using var stage = WordStage.Start(level: 9).UntilStage(LoadingStage.EndOfStartup).Frames();
        PutAway();
        PutAway();
        Assert.Equal(2, Sent("first_session_info").Count);
        // The waits of 1 and 3 seconds average 2, the value the last report must end with.
        stage.Seconds(1).Tap(new Vector2(5, 5)).Seconds(3).Tap(new Vector2(5, 5));
        PutAway();
        Assert.Equal(3, Sent("first_session_info").Count);
        Assert.Single(Sent("first_session_info").DistinctBy(sent => sent.Field("counter")));
        Assert.Matches(@"_2\.0\d$", (string)Sent("first_session_info")[^1].Field("type_2")!);
        stage.Solve();
        PutAway();
        Assert.Equal(3, Sent("first_session_info").Count);

        // The new run would report its pause again if the win were not remembered between runs.
        stage.Restart().UntilStage(LoadingStage.EndOfStartup).Frames();
        PutAway();
        Assert.Empty(Sent("first_session_info"));

        void PutAway()
        {
            stage.Game.Pause(true);
            stage.Game.Pause(false);
        }
    }

    [Fact]
    public void Facts_without_a_value_are_left_out_and_a_report_that_fails_is_empty()
    {
        using var stage = Stage.Start().Expect("Exception in getReport");
        SessionInfo.Set("a", "b");
        SessionInfo.Set("os", null);
        Assert.Equal(Convert.ToBase64String("a:b|"u8), SessionInfo.GetEncoded());

        Assert.Contains("\"playerStatEventQueueString\":\"\"", AndroidANRInfo.Instance.GetReport());
        GameTime.AdvancingDays = int.MaxValue; // beyond the last date
        Assert.Equal("", AndroidANRInfo.Instance.GetReport());
    }

    /// <summary>
    /// Hours of -1 do not count: 8, 20 and -1 give 28 / 2 = 14, and with no hour left the answer is
    /// 12. In the first row 9 and 21 both occur twice, and 9 is taken.
    /// </summary>
    [Theory]
    [InlineData(9, 9, 9, 21, 21, 7, -1)]
    [InlineData(14, 8, 20, -1)]
    [InlineData(21, 3, 21, 21)]
    [InlineData(12, -1, -1)]
    public void The_usual_hour_is_the_most_frequent_or_else_the_mean(int usual, params int[] hours) =>
        Assert.Equal(usual, StartupTracking.EvaluateStartupHours(hours));

    static List<ServiceRecord> Sent(string name) => [.. EventJournal.Recent.Where(sent => sent.Name == name)];
}
