/*
 * Queues one grow-and-settle step per part on a single sequence, which is rebuilt each time the
 * component is enabled and stopped when it is disabled.
 */
namespace Kestrane.Game.Ui.Movers;

/// <summary>Scales in up to three parts of a logo, overlapping in time, whenever it is shown.</summary>
public sealed class LogoIntroAnimator(Node? background, Node? sortGroup, Node? matchGroup) : Component
{
    const double BgDuration = 0.4;
    const double WordDuration = 0.3;
    const double SettleDuration = 0.1;
    const double Overlap = 0.5;
    const float ZoomScale = 1.1f;

    Sequence? intro;

    public void PlayAnimation()
    {
        intro?.Stop();
        intro = Node.Sequence();
        Grow(background, 0, BgDuration, 1);
        // Starts at 0.2 s, halfway through the background's growth; the next part starts at 0.35 s
        // and settles last, at 0.75 s.
        Grow(sortGroup, BgDuration * Overlap, WordDuration, ZoomScale);
        Grow(matchGroup, (BgDuration + WordDuration) * Overlap, WordDuration, ZoomScale + 0.2f);
    }

    protected override void OnEnabled() => PlayAnimation();

    protected override void OnDisabled() => intro?.Stop();

    void Grow(Node? part, double start, double seconds, float scale)
    {
        if (part is null)
            return;
        // Zeroed at once, not when its tween starts, so a part that comes later stays invisible
        // until then.
        part.Scale = default;
        intro!.Insert(start, part.ScaleTo(scale, seconds).Ease(Ease.OutBack))
            .Insert(start + seconds, part.ScaleTo(1, SettleDuration));
    }
}
