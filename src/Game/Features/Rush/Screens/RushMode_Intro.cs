using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Purchases;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>Explains the rush, shows its first prizes and starts a run while the window is open.</summary>
sealed class RushMode_Intro : QVWindow
{
    PushButton btnStart = null!;

    static QVRushModeController Rush => QVRushModeController.Instance;

    protected override void OnCreated()
    {
        var theme = EventTheme.Cup;
        var card = this.EventCard(theme, "Rush Mode", (920, 1260));
        card.Sunburst(Top(-40), 660, 0xC0FFE9A0);
        card.Picture("Icons/Fire", Top(230, -220), 190).Node.Rotation = 14;
        card.Picture("Icons/Flag", Top(220, 230), 200).Node.Rotation = -14;
        card.Picture("Icons/Stopwatch", Top(120), 320).Node.PopIn(0.1);
        card.Text("Find as many words as you can before the time runs out!", Top(460), 46, Palette.White, 800, lines: 2);
        foreach (var (rank, reward) in Rush.Config.RankedRewards.Take(LeaderboardEntry.Medals.Length).Index())
        {
            var prize = card.Plate(theme.Pill with { Corner = 36 }, Top(610, (rank - 1) * 270), (250, 270)).Node;
            prize.Picture(Products.CoinPicture(reward.amount), Top(24), 180);
            prize.Picture(LeaderboardEntry.Medals[rank], TopLeft(-14, -10), 110);
            prize.Outlined($"{reward.amount}", Bottom(14), 58, theme.Ink);
        }

        card.TimerPill(theme, Top(926), static () =>
            Rush.HasRushModeWindowCountdownStarted ? Rush.RushWindowTimeLeft.ToCustomString() : "00:00:00");
        btnStart = card.Button(Skin.Green, "START", Bottom(56), Start, 660, 164);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        btnStart.Interactable = Rush.HasRushModeWindowCountdownStarted;
        btnStart.Label.Text = Rush.HasRushModeStarted ? "EVENT STARTED" : btnStart.Interactable ? "START" : "EVENT OVER";
    }

    void Start()
    {
        CloseWindow();
        Rush.StartRushMode();
        Sound.Play("Whoosh");
    }
}
