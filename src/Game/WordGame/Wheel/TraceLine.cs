/*
 * Draws the path through the letters as two stacked lines, the wider in the skin's foot colour
 * showing as a border around the narrower. Show and FadeOut change both together, and need
 * OnCreated to have run.
 */
using System.Numerics;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>The line through the traced letters. When the finger lifts, it fades in the colour of the verdict.</summary>
public sealed class TraceLine : Component
{
    const float Width = 28;
    const float Edge = 5;
    const double FadeSeconds = 0.4;

    Line edge = null!;
    Line core = null!;

    public void Show(ReadOnlySpan<Vector2> points)
    {
        // The last step of a fade still running would clear the new points.
        edge.StopTweens();
        core.StopTweens();
        (edge.Color, core.Color) = (Skin.Gold.Foot, Skin.Gold.Top);
        edge.Points = points;
        core.Points = points;
    }

    public void FadeOut(Skin verdict)
    {
        (edge.Color, core.Color) = (verdict.Foot, verdict.Top);
        edge.FadeTo(0, FadeSeconds).Ease(Ease.InQuad);
        core.FadeTo(0, FadeSeconds).Ease(Ease.InQuad).Then(() => Show([]));
    }

    protected override void OnCreated()
    {
        edge = Node.Part("Edge", Middle()).Add(new Line { Width = Width + 2 * Edge, IsSmooth = true });
        // The widths are 38 and 18, which leaves a border of 10 on each side.
        core = Node.Part("Core", Middle()).Add(new Line { Width = Width - 2 * Edge, IsSmooth = true });
    }
}
