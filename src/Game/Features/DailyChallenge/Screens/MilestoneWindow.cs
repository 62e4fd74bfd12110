/*
 * Stages a celebration on a fixed timetable: the trophy grows, a burst and a wreath of medals
 * follow, and then coins fly to the balance. Nothing here credits the coins; the counter is only
 * told how many are still to arrive. The two blocks are built separately and arranged by a
 * PairLayout.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>Celebrates a month's trophy. Its coins are paid already, and are only seen to arrive.</summary>
sealed class MilestoneWindow(Milestone milestone) : QVWindow
{
    /// <summary>
    /// The moment of the burst, in seconds after the window is built. The trophy and the medals are
    /// timed from it.
    /// </summary>
    const double SecondsToLand = 0.6;
    const double SecondsToPay = 1.5;
    const int Medals = 10;

    protected override float EndBGTransparency => 0;

    protected override bool ClosesWhenTouchedBeside => false;

    protected override void OnCreated()
    {
        TurnWithWindow();
        FestiveBackdrop.Violet.ShowBehind(this);
        var page = WindowRect.Part("Page", at => at.Fill(top: 110));
        page.Add(new PairLayout(BuildTrophy(page), BuildPrize(page), gap: 10));
        OnClosing.Add(() => Log.Info($"[MilestoneRewards] {milestone.Name} reward claimed"));
    }

    Node BuildTrophy(Node page)
    {
        var block = page.Part("Award", Middle(), (980, 960));
        var stand = block.Part("Stand", Middle(up: -90), (560, 560));
        stand.Shine(Middle());
        block.Ribbon(Skin.Crimson, milestone.Headline, Top(10), 840, 170);
        for (var medal = 0; medal < Medals; medal++)
            AddMedal(stand, medal);
        var trophy = stand.Picture(milestone.Trophy, Middle(), 560).Node;
        // Starts 0.3 seconds ahead of the burst. Hovering waits for the growth to end, so that the
        // two do not overlap.
        trophy.GrowIn(SecondsToLand - 0.3).Then(() => trophy.Hover());
        stand.After(SecondsToLand, () =>
        {
            stand.Burst(Skin.Gold.Top, 900);
            Node.Confetti();
            Sound.Play("Fanfare");
        });
        return block;
    }

    // A wreath that grows from the foot of the trophy upwards, on both sides.
    static void AddMedal(Node stand, int number)
    {
        // Medals come in pairs, the even number left and the odd one right: 6 and 7 are both step
        // 3, with sides -1 and 1.
        var (step, side) = (number / 2, number % 2 * 2 - 1);
        // The angle counts from straight below, from 42 degrees at step 0 to 134 at step 4. The
        // first pair thus stands about 261 to either side and 275 below the middle, and the last
        // pair 257 above it.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(42 + step * 23));
        stand.Picture("DailyChallenge/Medal", Middle(side * 390 * sin, -370 * cos), 130).Node.GrowIn(SecondsToLand + step * 0.08);
    }

    Node BuildPrize(Node page)
    {
        var (days, coins) = (milestone.NumDays, milestone.RewardCoins);
        var block = page.Part("Prize", Middle(), (880, 690));
        var plate = block.Framed(EventTheme.Dusk.DarkPanel with { RaysAt = new(0.27f, 0.5f) }, Top(10), (700, 220)).Node;
        var pile = plate.Picture("UI/coins_2", Middle(-160, 8), 230).Node;
        plate.Title($"+{coins}", Middle(130), 124, Palette.Umber, 360).Color = Skin.Gold.Top;
        block.Text(
            $"Congratulations! You completed {days} daily puzzles this month and earned {coins} coins!",
            Top(270), 48, Palette.White, 860, lines: 3);
        block.Button(Skin.Green, "OK", Bottom(20), CloseWindow, 560, 170);

        var balance = WindowRect.PrizeCounter(TopRight(36, 40), toCome: coins);
        // The balance is read when the flight starts, not when the window is built. It includes
        // the prize already, so it is the figure to end on.
        pile.After(SecondsToPay, () => pile.FlyTo(balance, CurrencyController.GetBalance()));
        return block;
    }
}
