using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Purchases;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>Tells the player's place and pays for it. The only way out is to collect.</summary>
sealed class RushMode_EndScreen : QVWindow
{
    const double SecondsToFly = 1.3;

    Counter balance = null!;
    Node coins = null!;
    Node collect = null!;

    protected override bool AllowOnlyOneInstance => true;

    protected override bool ClosesWhenTouchedBeside => false;

    public override void OnAndroidBackButtonPressed() => OnCollectPressed();

    protected override void OnCreated()
    {
        var (theme, rank, reward) = (EventTheme.Cup, RushModePrefs.PlayerFinalRank, RushModePrefs.PlayerReward.amount);
        WindowRect.Plate(Plate.Flat(Palette.DeepNight), TopRight(36, 77), (270, 74));
        balance = WindowRect.PrizeCounter(TopRight(36, 62));
        var card = this.EventCard(theme, "Time's up!", (920, 1160));
        card.Sunburst(Top(-40), 640, 0xC0FFE9A0);
        card.Picture(LeaderboardEntry.Medals.ElementAtOrDefault(rank) ?? "Icons/Flag", Top(130), 300).Node.PopIn(0.1);
        card.Text("Your place", Top(450), 48, 0xFFFFE9C8);
        card.Outlined($"#{rank + 1}", Top(500), 140, theme.Ink).Node.PopIn(0.25);
        var prize = card.Plate(theme.Pill with { Corner = 44 }, Top(700), (620, 200)).Node;
        coins = prize.Picture(Products.CoinPicture(reward), Left(40), 200).Node;
        prize.Outlined($"+{reward}", Right(30), 104, theme.Ink, 340);
        collect = card.Button(Skin.Green, "Collect", Bottom(56), OnCollectPressed, 560, 164).Node;
        Sound.Play("Fanfare");
        if (rank < LeaderboardEntry.Medals.Length)
            Node.Confetti();
    }

    void OnCollectPressed()
    {
        if (!collect.ActiveSelf)
            return;

        collect.Hide();
        QVRushModeController.CollectReward();
        coins.FlyTo(balance, CurrencyController.GetBalance());
        this.Schedule(SecondsToFly, CloseWindow);
    }
}
