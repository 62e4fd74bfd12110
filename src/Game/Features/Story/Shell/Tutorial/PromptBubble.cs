/*
 * Builds a bubble with a heroine, a text and a tail, and places it next to the tutorial's hole.
 * The constructor makes the parts once; PositionPrompt can then be called each frame as the hole
 * moves.
 */
using System.Numerics;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Shell.Tutorial;

/// <summary>The heroine's speech bubble, which says what to do and points at the control.</summary>
sealed class PromptBubble
{
    const float ScreenMargin = 20, Distance = 64;

    readonly Node bubble, tail;

    public PromptBubble(Node parent, string prompt)
    {
        bubble = parent.Part("PromptBubble", Middle(), (800, 190));
        var look = bubble.Part("Look", Fill());
        look.Add(new FadeGroup { BlocksTouches = false });
        look.PopIn();
        look.Hover(8, 1.2);
        tail = look.Plate(Plate.Flat(Palette.Paper) with { Corner = 8 }, Middle(), (56, 56)).Node;
        tail.Rotation = 45;
        var card = look.Plate(Plates.Card with { Corner = 48, Shadow = 0 }, Fill()).Node;
        card.Heroine("neutral", BottomLeft(20), (240, 290), wholeHeight: 440);
        card.Text(prompt, at => at.Fill(250, 18, 30, 18), 54).MinSize = 36;
    }

    /// <summary>Stands beside a hole and inside the window; the tail stays with the hole.</summary>
    public void PositionPrompt(Vector2 centre, Vector2 size, Vector2 direction)
    {
        // For a hole 100 high at the middle and direction up, the centre is (100 + 190) / 2 + 64 =
        // 209 above it, which leaves 64 between the edges.
        var wanted = centre + direction * ((size + bubble.Size) / 2 + new Vector2(Distance));
        // Never below zero, since Clamp needs its lower bound under the upper one.
        var reach = Vector2.Max(Vector2.Zero, (bubble.Parent!.Size - bubble.Size) / 2 - new Vector2(ScreenMargin));
        bubble.Position = Vector2.Clamp(wanted, -reach, reach);
        var across = Vector2.One - Vector2.Abs(direction);
        tail.Position = -direction * (bubble.Size / 2 - new Vector2(6)) + across * (wanted - bubble.Position);
    }
}
