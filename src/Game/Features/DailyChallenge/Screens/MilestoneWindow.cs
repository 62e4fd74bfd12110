using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>Hands over a month's trophy. Its coins are paid already.</summary>
sealed class MilestoneWindow(Milestone milestone) : QVWindow
{
    protected override float EndBGTransparency => 0.85f;

    protected override bool ClosesWhenTouchedBeside => false;

    protected override void OnCreated()
    {
        var theme = EventTheme.SeasonPass with { Ribbon = EventTheme.Crimson };
        var card = this.EventCard(theme, Title(), (940, 1200));
        card.Sunburst(Top(-30), 760, 0xE0FFE9A0);
        card.Picture(milestone.Trophy, Top(130), 440).Node.PopIn(0.2).Then(card.Glitter);
        card.Picture("UI/coins_2", Top(580, -150), 190);
        card.Outlined($"+{milestone.RewardCoins}", Top(610, 100), 110, theme.Ink, 320);
        var (days, coins) = (milestone.NumDays, milestone.RewardCoins);
        card.Text(
            $"Congratulations! You completed {days} daily puzzles this month and earned {coins} coins!",
            Top(780), 44, Palette.White, 820, lines: 3);
        card.Button(Skin.Green, "OK", Bottom(56), CloseWindow, 480, 160);
        OnClosing.Add(() => Log.Info($"[MilestoneRewards] {milestone.Name} reward claimed"));
        Node.Confetti();
        Sound.Play("Fanfare");
    }

    string Title() =>
        milestone.Name switch
        {
            "Bronze" => "Bronze Milestone!",
            "Silver" => "Silver Milestone!",
            _ => "Gold Milestone!",
        };
}
