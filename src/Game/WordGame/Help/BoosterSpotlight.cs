/*
 * Builds the dimming, the bubble with its tail and the pointing hand once in OnCreated, then
 * places them anew in each OnLateUpdate from the target's current corners on the screen. Nothing
 * about the target's position is stored between frames.
 */
using System.Numerics;

namespace Kestrane.Game.WordGame.Help;

/// <summary>Dims the screen but for a round hole over a button, with a speech bubble above it and a hand that points.</summary>
sealed class BoosterSpotlight(Node target, string prompt) : Component
{
    const float SpotlightPadding = 28;
    const float Step2PanelGap = 72;
    const float Step2EdgePadding = 24;
    const float BobAmplitude = 14;
    const double BobDuration = 0.6;

    Spotlight light = null!;
    Node bubble = null!;
    Node tail = null!;
    Node pointer = null!;

    protected override void OnCreated()
    {
        light = Node.Part("SpotlightDim", Fill()).Add(new Spotlight { Color = Palette.DeepNight.Fade(0.72f) });
        bubble = Node.Part("Content", Middle(), (720, 210));
        tail = bubble.Plate(Plate.Flat(Palette.Paper) with { Corner = 10 }, Bottom(), (64, 64)).Node;
        (tail.Pivot, tail.Rotation) = (new(0.5f), 45);
        bubble.Plate(Plates.Card with { Corner = 48, Shadow = 0 }, Fill()).Node.Text(prompt, Middle(), 50, lines: 2);
        bubble.PopIn();
        pointer = Node.Part("Pointer", Middle());
        var hand = pointer.Hand(160);
        hand.Rotation = -80;
        // The hand sways inside pointer, whose position OnLateUpdate overwrites; a tween on
        // pointer itself would be lost.
        hand.MoveBy(new(-2 * BobAmplitude, 0), BobDuration).Ease(Ease.InOutSine).Unscaled().Yoyo();
    }

    // The button moves when the window changes its shape or the banner leaves.
    protected override void OnLateUpdate()
    {
        // Goes by way of the screen, because the target has another parent, with a position and
        // scale of its own.
        var low = Node.FromScreen(target.ToScreen(target.Min));
        var high = Node.FromScreen(target.ToScreen(target.Min + target.Size));
        var (middle, size) = ((low + high) / 2, high - low);
        light.Centre = (middle - Node.Min) / Node.Size;
        // One radius is divided by width and height separately to keep the hole round: a button of
        // 200 by 180 gives 128, which on 1000 by 2000 becomes 0.128 and 0.064.
        light.Radius = new Vector2(Math.Max(size.X, size.Y) / 2 + SpotlightPadding) / Node.Size;

        // The farthest the bubble's centre may go from the middle and still leave 24 units to each
        // edge.
        var reach = (Node.Size - bubble.Size) / 2 - new Vector2(Step2EdgePadding);
        var above = middle + new Vector2(0, (size.Y + bubble.Height) / 2 + Step2PanelGap + SpotlightPadding);
        bubble.Position = Vector2.Max(Vector2.Min(above, reach), -reach);
        // The tail follows the button even where the bubble was held back at an edge, but stops at
        // (720 - 64) / 2 - 24 = 304 from the bubble's middle, short of its corners.
        var limit = (bubble.Width - tail.Width) / 2 - Step2EdgePadding;
        tail.Position = new(Math.Clamp(middle.X - bubble.Position.X, -limit, limit), 4);
        pointer.Position = middle + new Vector2(-size.X * 0.3f, size.Y * 0.15f);
    }
}
