/*
 * Shows a won run: the trophy, the player's coins, how many share the pool and a shelf with some
 * of the winners. OnCreated sizes the card from the number of winners and then fills it from top
 * to bottom. RewardClaimed decides between a celebration with a claim button and a quiet second
 * look. The button and the back key both end in Claim.
 */
namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>The won run: the player's share of the pool, which is paid already, and who else gets one.</summary>
sealed class SurvivalRunRewardsPopup : QVWindow
{
    const int MostOthersShown = 5;
    const int MostInRow = 3;
    const float RowHeight = 194;

    public override void OnAndroidBackButtonPressed() => Claim();

    protected override void OnCreated()
    {
        // The player is one of the remaining users; the lower bound keeps a count of zero from
        // giving -1.
        var others = Math.Max(0, SurvivalRunManager.RemainingUsers - 1);
        var winners = 1 + Math.Min(others, MostOthersShown);
        // With 12 users left there are 11 others and 6 icons, so two rows and a height of 2 * 194
        // + 30 = 418.
        var shelfHeight = (winners > MostInRow ? 2 : 1) * RowHeight + 30;
        var (top, foot) = this.RunCard(700, shelfHeight + 330);
        ShowTrophy(top.SeaBanner("banner_won"));
        ShowShare(top.Framed(RunParts.Theme.LightPanel, Bottom(8), (700, 196)).Node);
        // Takes the full number of others, not the few that fit on the shelf.
        foot.Text(SharingText(others), Top(), 44, Palette.White, 820, lines: 2);
        ShowWinners(foot.Plate(RunParts.Theme.Pill with { Corner = 44 }, Top(126), (840, shelfHeight)).Node, winners);

        var claim = foot.Part("Pulse", at => at.At(0.5f, 0, 0, 85).Pivot = new(0.5f), (560, 170));
        claim.Button(Skin.Green, SurvivalRunUserData.RewardClaimed ? "Got It" : "Claim", Middle(), Claim, height: 170);
        // A reward claimed before gets no pulse, confetti or fanfare.
        if (SurvivalRunUserData.RewardClaimed)
            return;
        Node.IgnoreStrayTaps();
        claim.Pulse(1.08f, 0.3).Delay(0.6);
        WindowRect.Confetti();
        Sound.Play("Fanfare");
    }

    static string SharingText(int others) =>
        others switch
        {
            0 => "You're the sole survivor!",
            1 => "You Are sharing reward with 1 other winner!",
            _ => $"You Are sharing reward with {others} other winners!",
        };

    static void ShowTrophy(Node banner)
    {
        var trophy = banner.RunPicture("trophy", Middle(up: 56), 330).Node;
        trophy.GrowIn(seconds: 0.5).Then(trophy.Glitter);
        banner.Title("You Win!", Bottom(4), 108, RunParts.Theme.Ink, 760).MinSize = 70;
    }

    static void ShowShare(Node panel)
    {
        var coins = SurvivalRunUserData.CoinsEarnedLastRun;
        panel.Picture("UI/coins_4", Middle(right: -230), 190).Node.GrowIn(0.3, seconds: 0.4);
        var amount = panel.Heading($"{coins:N0}", Top(6, right: 90), 104, Palette.Bronze, width: 460);
        panel.Text($"Grand Prize: {RunParts.Config.rewardPoolCoins:N0}", Bottom(14, right: 90), 38, RunParts.Theme.Ink, 460)
            .MinSize = 30;
        // Counts up from 0 for an unclaimed reward; otherwise the heading keeps the final amount
        // it was built with.
        if (!SurvivalRunUserData.RewardClaimed)
            panel.Count(0, coins, 1.1, shown => amount.Text = $"{shown:N0}").Ease(Ease.OutCubic);
    }

    // The player comes first.
    static void ShowWinners(Node shelf, int winners)
    {
        // Splits two rows evenly, with the longer one on top: 4 winners stand 2 and 2, and 5 stand
        // 3 and 2.
        var columns = winners > MostInRow ? (winners + 1) / 2 : winners;
        for (var index = 0; index < winners; index++)
        {
            var (row, column) = Math.DivRem(index, columns);
            // A shorter last row is centred by its own length.
            var inRow = Math.Min(columns, winners - row * columns);
            var icon = SurvivalRunUserIconUI.Build(shelf, Top(24 + row * RowHeight, FromMiddle(column, inRow) * 272), 116);
            icon.ShowName();
            if (index == 0)
                icon.SetupPlayer();
            else
                icon.SetupRival(RunParts.RivalName(index - 1));
            // The icons appear one after another, 0.08 seconds apart.
            icon.Node.GrowIn(0.2 + index * 0.08);
        }
    }

    void Claim()
    {
        if (SurvivalRunUserData.RewardClaimed)
        {
            CloseWindow();
            return;
        }

        // Hidden and not closed, because closing would run the coordinator's Hide before the
        // claim; Hide is handed to ClaimReward instead.
        WindowRect.Hide();
        SurvivalRunManager.ClaimReward(SurvivalRunCoordinator.Instance.Hide);
    }
}
