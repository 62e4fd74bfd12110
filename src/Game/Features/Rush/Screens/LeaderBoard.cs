using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Profile;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>The first places of the run, as they change. A player who is not among them has the last row.</summary>
sealed class LeaderBoard : QVWindow
{
    const int NumOfLeaderboardDisplayed = 4;

    Node rows = null!;

    static QVRushModeController Rush => QVRushModeController.Instance;

    protected override void OnCreated()
    {
        var card = this.EventCard(EventTheme.Cup, "Rush Mode", (960, 1130));
        card.TimerPill(
            EventTheme.Cup, Top(122), static () => Rush.HasRushModeStarted ? $"{RushModeButton.RunTimeLeft:c}" : "Finished");
        rows = card.Part("Rows", Top(224), (880, NumOfLeaderboardDisplayed * LeaderboardEntry.Height));
        card.Button(Skin.Green, "Play", Bottom(56), CloseWindow, 520, 156);
        UpdateLeaderBoardEntries();
        QVRushModeController.OnRushModeRemainingTimeUpdated.Add(_ => UpdateLeaderBoardEntries(), this);
        QVRushModeController.OnRushModeEnds.Add(_ => CloseWindow(), this);
    }

    void UpdateLeaderBoardEntries()
    {
        var (name, playerRank) = (PlayerNameManager.GetRushModeDisplayName(), QVRushModeController.GetPlayerRank());
        rows.DestroyChildren();
        foreach (var (row, entry) in QVRushModeController.GetLeaderBoardData(name).Take(NumOfLeaderboardDisplayed).Index())
        {
            var (who, rank) = row == NumOfLeaderboardDisplayed - 1 && playerRank > row
                ? (new BotInfo { botname = name, botScore = RushModePrefs.RushGameScore, isPlayer = true }, playerRank)
                : (entry, row);
            rows.Entry(row, who, rank, Rush.Config.RewardOf(rank).amount);
        }
    }
}
