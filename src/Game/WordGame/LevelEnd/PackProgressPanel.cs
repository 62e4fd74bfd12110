using System.Collections;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Progress.Packs;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>The set that the won level belongs to. Its bar takes one step; at the last one the gift opens.</summary>
/// <param name="pack">The set.</param>
/// <param name="won">How many of its levels are won now.</param>
sealed class PackProgressPanel(PackInfo pack, int won) : Component
{
    public const float Height = 150;

    const double PROGRESS_FILL_DURATION = 1.2;
    const double PACK_COMPLETE_HOLD_DURATION = 0.5;

    ProgressBar bar = null!;
    Node gift = null!;
    Node lid = null!;

    public IEnumerator AnimatePackProgress()
    {
        yield return Wait.Seconds(0.06);
        UpdatePackProgressText(won);
        bar.Label.Node.PunchScale(0.25f, 0.2);
        Sound.Play("Star", 0.6f);
        yield return Wait.Seconds(0.16);
        yield return bar.MoveTo((float)won / pack.LevelCount, PROGRESS_FILL_DURATION).Ease(Ease.Linear);
        if (won < pack.LevelCount)
            gift.Wiggle();
    }

    /// <summary>Opens the gift, and lets its coins, which are paid already, fly to the balance.</summary>
    public IEnumerator PlayPackRewardCoinBurst(int coins, Node layer, Counter balance)
    {
        Sound.Play("Gift");
        gift.ShakeRotation(12, PACK_COMPLETE_HOLD_DURATION, vibrato: 16, randomness: 0, fades: false);
        yield return gift.ScaleTo(1.35f, PACK_COMPLETE_HOLD_DURATION);

        lid.MoveBy(new(70, 120), 0.45).Ease(Ease.OutCubic);
        lid.TurnBy(-50, 0.45);
        lid.Get<Image>()!.FadeTo(0, 0.25).Delay(0.3);
        gift.Burst(Skin.Gold.Top, 420);
        Sound.Play("ChestOpen", 0.7f);
        gift.ScaleTo(1.1f, 0.4).Ease(Ease.OutBack);
        bar.Text = $"+{coins} Coins";
        bar.Label.Node.PopIn();
        var flying = CoinBurst.Pieces(coins, isCounted: false);
        yield return CoinBurst.Play(layer, "Icons/Coin", flying, gift, balance.Picture.Node, CountUp);
        gift.Tick(Top(-4), 72).PopIn();

        void CountUp() => balance.CountTo(CurrencyController.GetBalance(), 0.8);
    }

    protected override void OnCreated()
    {
        Node.Heading($"Set {pack.Index + 1}", TopLeft(14, -14), 56, width: 400).Align = Align.Left;
        bar = Node.SetBar(BottomLeft(0, 4), (Node.Width - 156, 84), pack.LevelCount);
        bar.Value = (won - 1f) / pack.LevelCount;
        UpdatePackProgressText(won - 1);
        gift = Node.Part("Gift", Right(), (150, 150));
        (gift.Pivot, gift.Position) = (new(0.5f), new(-70, 0));
        gift.Picture("LevelEnd/GiftBox", Middle(), 160);
        lid = gift.Picture("LevelEnd/GiftLid", Middle(), 160).Node;
    }

    void UpdatePackProgressText(int completed) => bar.Text = $"{completed}/{pack.LevelCount}";
}
