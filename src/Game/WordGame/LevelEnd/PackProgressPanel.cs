using System.Collections;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Progress.Packs;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>The set that the won level belongs to. Its bar takes one step; at the last one the gift opens.</summary>
/// <param name="pack">The set.</param>
/// <param name="won">How many of its levels are won now.</param>
sealed class PackProgressPanel(PackInfo pack, int won) : Component
{
    public const float Height = 170;

    const double PROGRESS_FILL_DURATION = 1.2;
    const double PACK_COMPLETE_HOLD_DURATION = 0.5;

    ProgressBar bar = null!;
    Label count = null!;
    Node gift = null!;
    Node lid = null!;

    public IEnumerator Advance()
    {
        yield return Wait.Seconds(0.06);
        count.Text = $"{won}/{pack.LevelCount}";
        count.Node.PunchScale(0.25f, 0.2);
        Sound.Play("Star", 0.6f);
        yield return Wait.Seconds(0.16);
        yield return bar.MoveTo((float)won / pack.LevelCount, PROGRESS_FILL_DURATION).Ease(Ease.Linear);
    }

    /// <summary>Opens the gift, and lets its coins, which are paid already, fly to the balance.</summary>
    public IEnumerator PayOut(int coins, Node layer, Counter balance)
    {
        Sound.Play("Gift");
        gift.ShakeRotation(12, PACK_COMPLETE_HOLD_DURATION, vibrato: 16, randomness: 0, fades: false);
        yield return gift.ScaleTo(1.35f, PACK_COMPLETE_HOLD_DURATION);

        lid.MoveBy(new(70, 120), 0.45).Ease(Ease.OutCubic);
        lid.TurnBy(-50, 0.45);
        lid.Get<Image>()!.FadeTo(0, 0.25).Delay(0.3);
        gift.Glitter();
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
        Node.Heading($"Set {pack.Index + 1}", TopLeft(14, 0), 56, width: 400).Align = Align.Left;
        count = Node.Heading($"{won - 1}/{pack.LevelCount}", TopRight(170, 0), 56, Skin.Green.Lip, width: 170);
        bar = Node.ProgressBar(BottomLeft(0, 6), Node.Width - 156, (won - 1f) / pack.LevelCount, onCard: true, height: 84);
        (bar.Label.Face, bar.Label.Outline) = (Texts.Letters, new(Skin.Green.Lip, 0.12f));
        gift = Node.Part("Coin", Right(), (150, 150));
        (gift.Pivot, gift.Position) = (new(0.5f), new(-70, 0));
        gift.Picture("LevelEnd/GiftBox", Middle(), 160);
        lid = gift.Picture("LevelEnd/GiftLid", Middle(), 160).Node;
    }
}
