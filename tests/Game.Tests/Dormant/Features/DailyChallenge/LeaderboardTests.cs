/*
 * Adds five scores, moves the clock and checks the best three per period in nine text rows: daily,
 * weekly, then all time.
 */
using Kestrane.Game.Dormant.Features.DailyChallenge.Scores;

namespace Kestrane.Game.Tests.Dormant.Features.DailyChallenge;

public class LeaderboardTests
{
    [Theory]
    [InlineData(0, "50 45 40 50 45 40 50 45 40")]
    [InlineData(6.9, "0 0 0 50 45 40 50 45 40")]
    [InlineData(7.1, "0 0 0 0 0 0 50 45 40")]
    public void A_board_shows_the_best_scores_of_each_period(double days, string scores)
    {
        using var stage = Stage.Start();
        // Sorted, the best three are 50, 45 and 40. After 6.9 days the daily rows read 0, after
        // 7.1 the weekly ones too.
        Array.ForEach([50, 40, 30, 45, 30], score => ScoreTracker.Instance.AddScore(score));
        stage.Clock.Advance(TimeSpan.FromDays(days));
        // Restarting after the clock has moved makes the board work in a session that begins at
        // the later time.
        stage.Restart();
        var card = Scenes.Active.Root.Canvas("Canvas").Card("Scores", (900, 900));
        var texts = Enumerable.Range(1, 9).Select(row => card.Text("", Top(row * 90))).ToArray();
        var board = card.Add(new LbController
        {
            DailyComponents = texts[..3],
            WeeklyComponents = texts[3..6],
            AllTimeComponents = texts[6..],
        });

        board.UpdateDisplay();
        Assert.Equal(scores, string.Join(' ', texts.Select(text => text.Text)));
    }
}
