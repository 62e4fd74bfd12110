/*
 * Stores four scores in the preferences, lets the leaderboard controller fill nine texts, three
 * each for day, week and all time, and compares them as one string.
 */
using Kestrane.Game.Features.DailyChallenge.Scores;

namespace Kestrane.Game.Tests.Features.DailyChallenge;

public class LeaderboardTests
{
    [Fact]
    public void A_board_shows_the_best_scores_of_each_period()
    {
        using var stage = Stage.Start();
        // Five of the nine places get no score and must show 0 instead of staying blank.
        foreach (var (key, score) in ((string, int)[])[("LBD-0", 50), ("LBW-0", 70), ("LBW-1", 50), ("LBA-0", 900)])
            QVPrefs.SetInt(key, score);
        var card = Scenes.Active.Root.Canvas("Canvas").Card("Scores", (900, 900));
        var texts = Enumerable.Range(1, 9).Select(row => card.Text("", Top(row * 90))).ToArray();
        var board = card.Add(new LbController
        {
            DailyComponents = texts[..3],
            WeeklyComponents = texts[3..6],
            AllTimeComponents = texts[6..],
        });

        board.UpdateDisplay();
        Assert.Equal("50 0 0 70 50 0 900 0 0", string.Join(' ', texts.Select(text => text.Text)));
    }
}
