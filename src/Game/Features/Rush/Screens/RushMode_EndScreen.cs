/*
 * Presents a finished run and has its prize paid through QVRushModeController.CollectReward.
 * OnCreated lays out the figures, the winners' podium and the prize. The Collect button pays, lets
 * the coins fly to the balance and closes the window after a delay, while the back button pays and
 * closes at once.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Profile.Screens;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>Shows how the run ended and pays for the player's place, however they leave it.</summary>
sealed class RushMode_EndScreen : RushWindow
{
    const double SecondsToFly = 1.3;

    Counter balance = null!;
    Node coins = null!;
    Node collect = null!;

    /// <summary>
    /// BuildWatch reads this during Build; with false, the whole watch wiggles and its hand stands
    /// still.
    /// </summary>
    protected override bool IsWatchRunning => false;

    public override void OnAndroidBackButtonPressed()
    {
        // Read before CollectReward runs, so the sound is tied to a reward that was still waiting.
        if (RushModePrefs.IsPendingRewards)
            Sound.Play("Coins");
        QVRushModeController.CollectReward();
        Close();
    }

    protected override void OnCreated()
    {
        // Counted from 0, as on the leaderboard, so the winner reads #1 and ranks 0 to 2 earn the
        // fanfare and confetti.
        var rank = QVRushModeController.GetPlayerFinalRank();
        Build("Time's up!");
        balance = WindowRect.PrizeCounter(TopLeft(36, 30)).Opaque();
        Figure("Icons/Book", "Words found", -1).Text = $"{QVRushModeController.LatestRushScore}";
        Figure("Icons/Flag", "Your place", 1).Text = $"#{rank + 1}";

        var board = Board(PaneWidth, 1030);
        ShowWinners(board.Part("Podium", Top(), (PaneWidth, 550)));
        ShowPrize(board, QVRushModeController.GetFinalReward().amount);
        collect = board.Button(Skin.Green, "Collect", Bottom(40), OnCollectPressed, 640, 170).Node;
        collect.Pulse(1.03f);
        Sound.Play(rank < Podium.Places ? "Fanfare" : "Complete");
        if (rank < Podium.Places)
            Node.Confetti();
    }

    static void ShowWinners(Node podium)
    {
        var winners = QVRushModeController.GetLeaderBoardData(PlayerNameManager.GetRushModeDisplayName()).Take(Podium.Places);
        // Index comes before Reverse, so each winner keeps their rank while the steps are added
        // from the last to the first. Fewer than three entries leave steps out.
        foreach (var (rank, who) in winners.Index().Reverse())
        {
            var top = podium.Step(rank, who.botname, 54, isVerbatim: who.botname != PlayerNameManager.DefaultPlayerName);
            top.Portrait(LeaderboardEntry.AvatarOf(who), Bottom(12), 190, who.isPlayer);
            top.Plate(Look.Pill, BottomRight(-24, 14), (104, 66)).Node.Heading($"{who.botScore:F0}", Fill(6), 46, Palette.White);
        }
    }

    void ShowPrize(Node board, int amount)
    {
        var prize = board.Framed(Look.DarkPanel with { RaysAt = new(0.28f, 0.5f) }, Top(590), (640, 190)).Node;
        coins = prize.Picture(Products.CoinPicture(amount), Middle(-140, 6), 200).Node;
        prize.Title($"+{amount:N0}", Middle(120), 110, Palette.Umber, 330).Color = Skin.Gold.Top;
        prize.PopIn(0.45);
    }

    void OnCollectPressed()
    {
        // The window stays open for 1.3 seconds more, and a button still showing could be pressed
        // again in that time.
        collect.Hide();
        QVRushModeController.CollectReward();
        // The balance is read after the reward is collected, so that the counter receives the new
        // sum.
        coins.FlyTo(balance, CurrencyController.GetBalance());
        this.Schedule(SecondsToFly, Close);
    }
}
