/*
 * Tests what the event journal records about playing a level: its start, its return after a
 * restart, its end and the milestones. The tests play on a stage and then look reports up by name
 * in the recent events. Wrong guesses and playing time must survive a restart and a visit to the
 * daily puzzle, and the puzzle must not add to them.
 */
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Tests.WordGame;

public class LevelReportTests
{
    /// <summary>
    /// Pairs of word length and wrong guesses. MTE is traced once before the restart and once after
    /// it, hence 3L_2; TRSE once, hence 4L_1.
    /// </summary>
    const string Guesses = "2L_0_3L_2_4L_1_5L_0_6L_0_7L_0_8L_0_9L_0_10L_0_11L_0_12L_0_13L_0_14L_0_15L_0";

    /// <summary>
    /// Level 29 is the thirtieth, so winning it reports "level30"; the one after it reaches no
    /// milestone.
    /// </summary>
    [Theory]
    [InlineData(29, "level30")]
    [InlineData(30, null)]
    public void A_level_is_reported_when_it_begins_goes_on_and_ends(int level, string? milestone)
    {
        using var stage = WordStage.Start(level, "stream", "tea|team|");
        Assert.Equal("new_game", Report("View")["type"]);
        stage.Trace("MTE").Trace("TRSE").Seconds(60);
        stage.Restart().UntilSeen($"Level {level + 1}").Frames();
        Assert.Equal("load_game", Report("Add Shipping Info")["game_mode"]);

        stage.Trace("MTE").Solve();
        var end = Report("Level Complete");
        Assert.Equal(("load_game", Guesses), (end["type"], end["end_state"]));
        // The score is the time in seconds: the 60 from before the restart count too.
        Assert.InRange((int)end["score"], 60, 120);
        Assert.Equal(milestone, EventJournal.Recent.SingleOrDefault(report => report.Name.StartsWith("level"))?.Name);
    }

    [Fact]
    public void A_daily_puzzle_reaches_no_milestone_for_the_level_that_waits()
    {
        using var stage = WordStage.Start(level: 29);
        MainController.Instance.OnDailyChallengeIconClick();
        stage.Seconds(1).Tap("Play").Seconds(2).Solve().UntilSeen("Next");
        Assert.DoesNotContain(EventJournal.Recent, report => report.Name == "level30");
    }

    [Fact]
    public void A_daily_puzzle_leaves_the_counts_of_the_level_that_waits_alone()
    {
        using var stage = WordStage.Start(level: 9, atHome: true);
        VisitPuzzle();
        stage.Tap("Play").UntilSeen("Level 10").Frames();
        Assert.Contains(EventJournal.Recent.Last(report => report.Name == "View").Fields, field => field.Value is "new_game");

        // The wheel read backwards serves as a wrong guess that uses the full number of letters.
        var wrong = string.Concat(WordStage.Wheel.Reverse());
        stage.Trace(wrong).ShiftDays(1).Tap("Back").Seconds(0.5);
        VisitPuzzle();
        stage.Tap("Play").UntilSeen("Level 10").Frames().Solve();
        var end = Report("Level Complete");
        Assert.Contains($"{wrong.Length}L_1", (string)end["end_state"]);
        // The shifted day counts as 86,400 seconds of play, with up to a minute for the steps
        // around it.
        Assert.InRange((int)end["score"], 86_400, 86_460);

        void VisitPuzzle()
        {
            MainController.Instance.OnDailyChallengeIconClick();
            stage.Seconds(1).Tap("Play").Seconds(1).Tap("Back").Seconds(0.5);
        }
    }

    /// <summary>
    /// Single makes the test fail when a report is missing or was sent twice.
    /// </summary>
    static Dictionary<string, object> Report(string name) =>
        EventJournal.Recent.Single(report => report.Name == name).Fields.ToDictionary(field => field.Name, field => field.Value);
}
