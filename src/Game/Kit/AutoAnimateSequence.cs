using System.Numerics;

namespace Kestrane.Game.Kit;

/// <summary>
/// Reveals parts one after the other whenever its object is switched on. The first touch meanwhile may be a slip, the second
/// shows everything at once.
/// </summary>
public sealed class AutoAnimateSequence(params Node[] parts) : Component
{
    const double Pause = 0.3;
    const double FadeSeconds = 0.4;
    const double GrowSeconds = 0.18;
    const double SettleSeconds = 0.12;

    Sequence? reveal;
    int touches;

    protected override void OnEnabled()
    {
        reveal?.Stop();
        reveal = Node.Sequence();
        touches = 0;
        for (var i = 0; i < parts.Length; i++)
        {
            var (part, fade, start) = (parts[i], parts[i].GetOrAdd<FadeGroup>(), i * Pause);
            (part.Scale, fade.Alpha) = (Vector2.Zero, 0);
            reveal.Insert(start, fade.FadeTo(1, FadeSeconds));
            reveal.Insert(start, part.ScaleTo(1.2f, GrowSeconds).Ease(Ease.OutBack));
            reveal.Insert(start + GrowSeconds, part.ScaleTo(1, SettleSeconds).Ease(Ease.InOutQuad));
        }
    }

    protected override void OnUpdate()
    {
        if (reveal is { IsOver: false } && Pointer.WentDown && ++touches == 2)
            reveal.Complete();
    }
}
