/*
 * Shows the live standings of a run. OnCreated builds the timer, two figures and a fixed set of
 * rows; UpdateLeaderBoardEntries then refills those same rows, once at the start and again
 * whenever the remaining time is updated. The window closes itself when the run ends.
 */
using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>The first places of the run, as they change. A player who is not among them has the last row.</summary>
sealed class LeaderBoard : RushWindow
{
    const int NumOfLeaderboardDisplayed = 4;

    LeaderboardEntry[] entries = [];
    Label words = null!;
    Label place = null!;

    protected override void OnCreated()
    {
        Build("Rush Mode");
        ShowTimer(static () => Rush.HasRushModeStarted ? $"{RushModeButton.RunTimeLeft:c}" : "Finished");
        words = Figure("Icons/Book", "Words found", -1);
        place = Figure("Icons/Flag", "Your place", 1);
        var board = Board(PaneWidth, 1030);
        var rows = board.Part("Rows", Top(14), (1000, 0));
        entries = [.. Enumerable.Range(0, NumOfLeaderboardDisplayed).Select(row => LeaderboardEntry.Build(rows, row))];
        board.Button(Skin.Green, "Play", Bottom(30), Close, 620, 156);
        UpdateLeaderBoardEntries();
        QVRushModeController.OnRushModeRemainingTimeUpdated.Add(_ => UpdateLeaderBoardEntries(), this);
        QVRushModeController.OnRushModeEnds.Add(_ => Close(), this);
    }

    void UpdateLeaderBoardEntries()
    {
        var (name, playerRank) = (PlayerNameManager.GetRushModeDisplayName(), QVRushModeController.GetPlayerRank());
        var player = new BotInfo { botname = name, botScore = QVRushModeController.LatestRushScore, isPlayer = true };
        var list = QVRushModeController.GetLeaderBoardData(name);
        if (list.Count == 0)
            RushLog.Info("no leaderboard data available");
        (words.Text, place.Text) = ($"{player.botScore}", $"#{playerRank + 1}");

        // The lanes end at the goal score, or at the first entry's score once that is higher, so
        // all rows are measured against the same finish.
        var finish = Math.Max(LeaderboardBotHandler.GoalScore, list.FirstOrDefault()?.botScore ?? 0);
        foreach (var (row, entry) in entries.Index())
        {
            // Ranks count from 0. With four rows, a player of rank 6 takes over row 3 and is shown
            // as number 7 with the prize of that rank, while a player of rank 3 comes from the
            // list like the others.
            var isPlayerBelow = row == entries.Length - 1 && playerRank > row;
            var (who, rank) = isPlayerBelow ? (player, playerRank) : (list.ElementAtOrDefault(row), row);
            // A list shorter than the rows hides the spare ones; they return when a later update
            // has somebody for them.
            entry.Node.ActiveSelf = who is not null;
            if (who is null)
                continue;
            entry.SetPlayer(who);
            entry.SetPlayerRank(rank);
            entry.SetPlayerScore((int)MathF.Round(who.botScore), finish);
            entry.SetPlayReward(Rush.Config.RewardOf(rank).amount);
        }
    }
}
