/*
 * Shows a goal's bar one step short of its new count, then plays the missing step.
 * AnimatePackProgress fills the bar, and PlayPackRewardCoinBurst shakes the prize, opens it and
 * sends coins to the balance. Complete jumps to the end state instead. Both routes to the reward
 * meet in Open, where the lid field decides whether there is still a gift to open.
 */
using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>What the win counts towards: the level's set, or a trophy. Its bar takes one step; a set's gift opens at the last.</summary>
sealed class PackProgressPanel(WinGoal goal) : Component
{
    public const float Height = 150;
    public const string Gift = "LevelEnd/GiftBox";

    const double PROGRESS_FILL_DURATION = 1.2;
    const double PACK_COMPLETE_HOLD_DURATION = 0.5;

    ProgressBar bar = null!;
    Node prize = null!;
    /// <summary>
    /// Null when the goal's picture is not the gift box, and again once the gift has been opened,
    /// so the lid flies off only once.
    /// </summary>
    Node? lid;

    public IEnumerator AnimatePackProgress()
    {
        yield return Wait.Seconds(0.06);
        UpdatePackProgressText(goal.Done);
        bar.Label.Node.PunchScale(0.25f, 0.2);
        Sound.Play("Star", 0.6f);
        yield return Wait.Seconds(0.16);
        // The cast avoids integer division, which would give 0 for any unfinished goal; 3 of 10
        // moves the bar to 0.3.
        yield return bar.MoveTo((float)goal.Done / goal.Total, PROGRESS_FILL_DURATION).Ease(Ease.Linear);
        if (goal.Done < goal.Total)
            prize.Wiggle();
        else
            prize.Glitter();
    }

    /// <summary>Opens the gift, and lets its coins, which are paid already, fly to the balance.</summary>
    public IEnumerator PlayPackRewardCoinBurst(int coins, Node layer, Node balance, Action countUp)
    {
        Sound.Play("Gift");
        prize.ShakeRotation(12, PACK_COMPLETE_HOLD_DURATION, vibrato: 16, randomness: 0, fades: false);
        yield return prize.ScaleTo(1.35f, PACK_COMPLETE_HOLD_DURATION);

        Open(coins);
        yield return CoinBurst.Play(layer, "Icons/Coin", CoinBurst.Pieces(coins, isCounted: false), prize, balance, countUp);
    }

    /// <summary>For a player who goes on before the bar is full.</summary>
    public void Complete(int coins)
    {
        // Stopped first, so that a fill still under way cannot move the bar after its final value
        // is set.
        bar.StopTweens();
        bar.ShowProgress(goal.Done, goal.Total);
        if (coins > 0)
            Open(coins);
    }

    protected override void OnCreated()
    {
        Node.Heading(goal.Title, TopLeft(14, -2), 50, width: 640).Align = Align.Left;
        bar = Node.SetBar(BottomLeft(0, 4), (Node.Width - 156, 84), goal.Total);
        bar.ShowProgress(goal.Done - 1, goal.Total);
        prize = Node.Part("Gift", Right(), (150, 150));
        (prize.Pivot, prize.Position) = (new(0.5f), new(-70, 0));
        prize.Picture(goal.Picture, Middle(), 160);
        lid = goal.Picture == Gift ? prize.Picture("LevelEnd/GiftLid", Middle(), 160).Node : null;
    }

    void Open(int coins)
    {
        // Set before the lid is checked, so a prize without a gift box names its coins too.
        bar.Text = $"+{coins} Coins";
        if (lid is not { } top)
            return;
        lid = null;
        top.MoveBy(new(70, 120), 0.45).Ease(Ease.OutCubic);
        top.TurnBy(-50, 0.45);
        top.Get<Image>()!.FadeTo(0, 0.25).Delay(0.3);
        prize.StopTweens();
        // A shake that is cut short can leave the gift tilted.
        prize.Rotation = 0;
        prize.ScaleTo(1.1f, 0.4).Ease(Ease.OutBack);
        prize.Burst(Skin.Gold.Top, 420);
        prize.Tick(Top(-4), 72).GrowIn(0.4);
        Sound.Play("ChestOpen", 0.7f);
        bar.Label.Node.PopIn();
    }

    void UpdatePackProgressText(int completed) => bar.Text = $"{completed}/{goal.Total}";
}
