/*
 * Plays the celebration of one completed set and leaves the rewards on their counters. OnCreated
 * builds the tile's stand and the reward display, pairs them in a layout and starts the Play
 * routine. Play shows the tile, deals the set's cards into a fan one at a time, then shows the
 * rewards and, after their animation, sends them to the counters. It pays nothing out itself.
 */
using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens.Packs;

/// <summary>Celebrates a completed set: its cards fan out behind its tile, and the reward that was paid pops in.</summary>
/// <param name="set">The set.</param>
/// <param name="counterParent">Where the counters of its rewards go.</param>
/// <param name="toCome">What the next screens will show as won.</param>
sealed class SetCompleteStage(SetDefinition set, Node counterParent, IReadOnlyList<RewardItemVis> toCome) : Component
{
    const double CardDelay = 0.06;
    const float FanDegrees = 21;
    const float FanRadius = 400;
    const float CardScale = 0.58f;

    protected override void OnCreated()
    {
        var confettiLayer = Node.Part("Confetti layer", Fill());
        var stand = Node.Part("Set", Middle(), (1020, 780));
        var centre = stand.Part("Centre", Middle(up: -130));
        centre.Shine(Middle());
        var rewards = CardLooks.RewardsOf(set);
        // Room for one to three rewards: none still takes 420, two take 840, and four or more stay
        // at 1260.
        var display = Node.Part("Rewards", Middle(), (Math.Clamp(rewards.Count, 1, 3) * 420, 440))
            .Add(new RewardDisplay { AnimDelay = 0.1, Zoom = 1.2f, Origin = centre });
        Node.Add(new PairLayout(stand, display.Node, gap: 10, margin: 0));

        confettiLayer.Confetti();
        Sound.Play("Fanfare", 0.75f);
        this.Run(Play(centre, display, rewards));
    }

    IEnumerator Play(Node centre, RewardDisplay display, List<RewardItemVis> rewards)
    {
        // Made before the rewards are shown, and told what later screens will present, since the
        // stored amounts may include that already.
        var counters = new RewardCounters(counterParent, rewards, toCome);
        var fan = centre.Part("Fan", Middle());
        SetItemDisplay.Build(centre, Middle(), set).Node.ScaleTo(1.5f, 0.4).Ease(Ease.OutBack);
        centre.Burst(Skin.Gold.Top, 1300);
        foreach (var (index, card) in set.cards.Index())
        {
            yield return Wait.Seconds(CardDelay);
            Deal(fan, card, FromMiddle(index, set.cards.Count) * FanDegrees);
        }
        // ShowWithDelay returns how long its animation takes, so the collecting starts 0.4 s after
        // the rewards have appeared.
        yield return Wait.Seconds(display.ShowWithDelay(rewards) + 0.4);
        counters.CollectFrom(display);
    }

    // The names would lie across each other, so only the pictures are shown.
    static void Deal(Node fan, StampDefinition card, float degrees)
    {
        var frame = new Plate(Palette.White, card.isGoldCard ? Skin.Gold.Top : Palette.Paper) { Corner = 32, Shadow = 8 };
        var node = fan.Plate(frame, Middle(), (312, 332)).Node;
        SeasonPicture.Show(node, CardLooks.Album.SpriteOf(card), Middle(), (284, 304));
        (node.Scale, node.Rotation) = (new(CardScale), -degrees);
        // The angle is measured from straight up, so sine gives x and cosine y. At 21 degrees the
        // card moves to about (143, 373) and is turned by -21; at 0 it goes straight up to (0,
        // 400).
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        node.MoveTo(new Vector2(sin, cos) * FanRadius, 0.35).Ease(Ease.OutBack);
        Sound.Play("Flip", 0.5f, 1.2f + degrees / 400);
    }
}
