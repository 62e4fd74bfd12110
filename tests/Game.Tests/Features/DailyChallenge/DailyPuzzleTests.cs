/*
 * Follows a player between the regular level and the daily puzzle, in the present interface and in
 * the old one that the "Update2026V1" setting brings back. The two share MainController and
 * WordRegion, so the tests remember words and levels on one side and look for them again after a
 * visit to the other. OpenTodays leads from a screen with the "Daily" button into today's puzzle.
 * Another test moves the clock over several days to see when the invitation keeps quiet.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Tests.Features.DailyChallenge;

public class DailyPuzzleTests
{
    /// <summary>
    /// Each read makes a new feature, so badge and state have to come from what the game has stored
    /// and not from this object.
    /// </summary>
    static HomeEntry Entry => new DailyChallengeFeature().HomeEntry;

    [Fact]
    public void A_daily_puzzle_can_be_left_and_won_and_leaves_the_level_alone()
    {
        using var stage = WordStage.Start(level: 9);
        // One word of the regular level is found before leaving, to show later that its progress
        // was neither lost nor mixed with the puzzle's.
        var answer = WordRegion.Instance.Lines[1].Answer;
        var (level, wheel) = (MainController.Instance.GameLevel.answers, WordStage.Wheel);
        stage.Trace(answer).Tap("Back").Seconds(0.5);
        Assert.NotEmpty(Entry.Badge());
        stage.OpenTodays().Seconds(1).ReadsWell();
        var puzzle = MainController.Instance.GameLevel;
        Assert.Equal(Kestrane.Game.Features.DailyChallenge.DailyChallenge.GetDailyChallengeLevelForDate(Time.LocalNow), puzzle);

        var word = WordRegion.Instance.Lines[0].Answer;
        // Shuffling in the puzzle must not touch the wheel of the regular level, which is compared
        // along with its answers and its found word.
        stage.Trace(word).Tap("Shuffle").Tap("Back").Seconds(0.5).Tap("Play").UntilSeen("Level 10").Frames();
        Assert.Equal((level, wheel, answer), (MainController.Instance.GameLevel.answers, WordStage.Wheel, Found()));

        stage.Restart().UntilSeen("Level 10").Tap("Back").Seconds(0.5).OpenTodays().Frames();
        // The puzzle keeps its own found word over a restart, even though the regular level was
        // loaded in between.
        Assert.Equal((puzzle, word), (MainController.Instance.GameLevel, Found()));
        stage.Solve().UntilSeen("Challenge Complete").Seconds(1).ReadsWell().Tap("Next").UntilSeen("Play").Seconds(0.5);
        Assert.Equal(("", true), (Entry.Badge(), Entry.IsDone()));
        // The win adds to the streak and pays no coins, so the balance stays at 480.
        Assert.Equal((480, 1), (CurrencyController.GetBalance(), DailyChallengeController.Instance.GetDailyChallengeWinStreak()));

        stage.Tap("Play").UntilSeen("Level 10").Frames();
        Assert.Equal((level, answer), (MainController.Instance.GameLevel.answers, Found()));
        stage.Tap("Back").Seconds(0.5).Tap("Daily").Seconds(0.5).Tap("Day 2").Tap("Check");
        stage.UntilSeen("You have solved this puzzle.");
        // Looking at a solved puzzle again must not run its completion a second time, so no "Next"
        // may follow.
        Assert.False(stage.Seconds(2).Sees("Next"));
        Assert.Empty(stage.Errors);

        // Single makes this a check as well: it fails when no word is shown, and also when one
        // from the other board has slipped in.
        static string Found() => Assert.Single(WordRegion.Instance.Lines, line => line.IsShown).Answer;
    }

    [Fact]
    public void The_days_invitation_gives_way_to_a_reward_and_to_a_rush()
    {
        using var stage = WordStage.Start(level: 12, popups: [PopupTurn.Calendar], atHome: true);
        DailyCheckInManager.Initialize();
        stage.UntilSeen("Mar. 2").Seconds(1);
        GoOn(GameTime.UntilTomorrow);
        stage.UntilSeen("Mar. 3").Seconds(1).Tap("Later").Seconds(1);

        // On the third day no invitation may come, since the reward of the daily check-in is
        // waiting.
        GoOn(GameTime.UntilTomorrow);
        Assert.False(stage.Sees("Today's puzzle"));

        GoOn(TimeSpan.FromHours(12));
        // With the reward paid, that reason is gone, so the silence after the next midnight must
        // come from BusyMode.
        DailyCheckInManager.PayReward();
        BusyMode.Begin();
        GoOn(GameTime.UntilTomorrow);
        Assert.False(stage.Sees("Today's puzzle"));

        void GoOn(TimeSpan time)
        {
            stage.Clock.Advance(time);
            stage.Seconds(2);
        }
    }

    [Fact]
    public void In_the_old_interface_the_calendar_comes_back_once_after_a_won_puzzle()
    {
        using var stage = WordStage.Start(level: 9, configuration: "\"Update2026V1\": 0");
        stage.Seconds(0.5).OpenTodays().Solve().UntilSeen("Next").Seconds(1);
        // Other popups are shut out, so that nothing but the calendar can appear after "Next".
        PopupQueue.AllowOnly(PopupTurn.Calendar);
        stage.Tap("Next").UntilSeen("March 2026").Seconds(1).Press(Key.Escape).Seconds(1);
        // The calendar was closed once; loading the next level must not bring it back.
        MainController.Instance.LoadNextLevel();
        Assert.False(stage.Seconds(3).Sees("March 2026"));
    }

    [Fact]
    public void A_word_that_is_traced_while_the_old_interface_leaves_a_puzzle_is_the_puzzles()
    {
        using var stage = WordStage.Start(level: 9, configuration: "\"Update2026V1\": 0");
        var own = WordRegion.Instance.Lines[0].Answer;
        stage.Seconds(0.5).Trace(own).OpenTodays();
        var answer = WordRegion.Instance.Lines[0].Answer;
        // The points are taken while the puzzle is on screen, because the board changes below
        // while the finger is still down.
        var points = stage.PointsOf(answer);
        stage.Press(points[0]);
        foreach (var point in points)
            stage.Move(point);
        // Escape comes in the middle of the trace, with no release. The word must be stored with
        // the puzzle it began in, not with the level that appears next.
        stage.Press(Key.Escape).UntilSeen("Level 10").Seconds(0.5);
        Assert.Equal(own, Assert.Single(WordRegion.Instance.Lines, line => line.IsShown).Answer);
        stage.OpenTodays();
        Assert.Equal(answer, Assert.Single(WordRegion.Instance.Lines, line => line.IsShown).Answer);
    }

    [Fact]
    public void The_old_interface_takes_a_late_level_and_goes_on_with_the_players_own()
    {
        using var stage = WordStage.Start(level: 9, configuration: "\"Update2026V1\": 0");
        stage.Seconds(0.5).OpenTodays().Frames();
        // Today's puzzle comes from the levels numbered 250 to 499, far beyond the player's own
        // level 9.
        Assert.InRange(MainController.Instance.GameLevel.levelNumber, 250, 499);
        stage.Tap("Back").UntilSeen("Level 10").Seconds(0.5);
        // Back leads straight into the player's level in the old interface and not to the home
        // screen.
        Assert.Equal((false, 9), (MainController.Instance.IsOnHomeScreen, MainController.Instance.GameLevel.levelNumber));
        Assert.Empty(stage.Errors);
    }
}

file static class Verbs
{
    /// <summary>
    /// The button is looked up below CalendarScreen because the home screen has a "Play" of its
    /// own. The heading shows that the puzzle has loaded before a test goes on.
    /// </summary>
    public static Stage OpenTodays(this Stage stage) =>
        stage.Tap("Daily").Seconds(0.5).Tap(Find.Named("CalendarScreen")!.Child("Play")!)
            .UntilSeen("Daily \n Challenge").Seconds(0.5);
}
