using System.Numerics;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>The won run: the player's share of the pool, which is paid already, and who else gets one.</summary>
sealed class SurvivalRunRewardsPopup : QVWindow
{
    const int MostWinnersShown = 5;

    protected override void OnCreated()
    {
        var others = SurvivalRunManager.RemainingUsers - 1;
        var card = this.RunCard((940, 1380));
        card.Sunburst(Top(-20), 600);
        Grow(card.Picture("Icons/Trophy", Middle(up: 430), 290).Node, 0.5, 0);
        card.Outlined("You Win!", Top(400), 96, RunParts.Theme.Ink);

        var prize = card.Framed(RunParts.Theme.LightPanel, Top(530), (620, 190)).Node;
        Grow(prize.Picture("UI/coins_4", Middle(right: -200), 170).Node, 0.4, 0.3);
        prize.Heading($"{SurvivalRunUserData.CoinsEarnedLastRun:N0}", Top(12, right: 80), 96, Palette.Bronze, width: 400);
        prize.Text($"Grand Prize: {RunParts.Config.rewardPoolCoins:N0}", Bottom(14, right: 80), 36, RunParts.Theme.Ink, 400)
            .MinSize = 24;

        card.Text(SharingText(others), Top(750), 42, Palette.White, 820, lines: 2);
        ShowWinners(card, Math.Clamp(others, 0, MostWinnersShown));
        var claim = card.Part("Pulse", Middle(up: -550), (560, 180));
        claim.Button(Skin.Green, SurvivalRunUserData.RewardClaimed ? "Got It" : "Claim", Middle(), Claim);
        if (SurvivalRunUserData.RewardClaimed)
            return;
        claim.ScaleTo(1.08f, 0.3).Ease(Ease.InOutSine).Delay(0.6).Yoyo();
        WindowRect.Confetti();
        Sound.Play("Fanfare");
    }

    static string SharingText(int others) =>
        others switch
        {
            <= 0 => "You're the sole survivor!",
            1 => "You Are sharing reward with 1 other winner!",
            _ => $"You Are sharing reward with {others} other winners!",
        };

    static void ShowWinners(Node card, int rivals)
    {
        for (var place = 0; place <= rivals; place++)
        {
            var name = place == 0 ? null : place % 2 == 0 ? Bottom(-42) : Top(-42); // In turn, so that each has room.
            var icon = SurvivalRunUserIconUI.Build(card, Middle((place - rivals / 2f) * 136, -290), 110, name);
            if (place == 0)
                icon.SetupPlayer();
            else
                icon.SetupRival(RunParts.RivalName(place - 1));
            icon.Node.PopIn(0.4 + place * 0.08);
        }
    }

    static void Grow(Node node, double seconds, double delay)
    {
        node.Scale = Vector2.Zero;
        node.ScaleTo(1, seconds).Ease(Ease.OutBack).Delay(delay);
    }

    void Claim()
    {
        if (SurvivalRunUserData.RewardClaimed)
        {
            CloseWindow();
            return;
        }
        WindowRect.Hide();
        SurvivalRunManager.ClaimReward(SurvivalRunCoordinator.Instance.Hide);
    }
}
