/*
 * Animates a node's scale and opacity together each time it is enabled. Creation records the
 * resting scale and finds or adds the fade group; enabling then plays the entrance, which may lead
 * on to an exit or an endless pulse. The current sequence is kept in one field, so that a restart
 * or disabling can stop it.
 */
using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.Motion;

/// <summary>
/// Lets a part pop in whenever it is switched on; it may then pulse, or pop out again and switch itself off. The game uses
/// <c>Motions</c>.
/// </summary>
public sealed class PivotScaleAnim : Component
{
    FadeGroup fade = null!;
    Vector2 rest;
    Tween? running;

    public double Duration { get; init; } = 0.3;

    public float OvershootScale { get; init; } = 1.1f;

    public Ease FadeEase { get; init; } = Ease.OutQuad;

    public bool Looping { get; init; }

    /// <summary>
    /// A factor of the resting scale, like the overshoot; each pulse ends here.
    /// </summary>
    public float LoopBaseScale { get; init; } = 1;

    public double LoopDuration { get; init; } = 0.5;

    public double LoopRepeatDelay { get; init; }

    /// <summary>Pops out after <see cref="IdleTime"/>; it then never loops.</summary>
    public bool AutoAnimateOut { get; init; }

    public double IdleTime { get; init; } = 2;

    public void PlayAnimation()
    {
        running?.Stop();
        (Node.Scale, fade.Alpha) = (Vector2.Zero, 0);
        // With the defaults, it grows for 0.18 seconds and settles for 0.12, while the fade spans
        // all 0.3.
        var steps = Node.Sequence()
            .Append(Scale(OvershootScale, Duration * 0.6, Ease.OutQuad))
            .Append(Scale(1, Duration * 0.4, Ease.InOutQuad))
            .Insert(0, fade.FadeTo(1, Duration).Ease(FadeEase));
        running = steps;
        if (AutoAnimateOut)
        {
            steps.Pause(IdleTime)
                .Append(Scale(OvershootScale, Duration * 0.4, Ease.InOutQuad))
                .Append(Scale(0, Duration * 0.6, Ease.InQuad))
                .Join(fade.FadeTo(0, Duration).Ease(FadeEase))
                .Then(Node.Hide);
        }
        else if (Looping)
        {
            steps.Then(PlayLoop);
        }
    }

    /// <summary>
    /// Each round schedules the next by calling this again, until the running sequence is stopped.
    /// </summary>
    public void PlayLoop()
    {
        running?.Stop();
        running = Node.Sequence()
            .Append(Scale(OvershootScale, LoopDuration / 2, Ease.InOutQuad))
            .Append(Scale(LoopBaseScale, LoopDuration / 2, Ease.InOutQuad))
            .Pause(LoopRepeatDelay)
            .Then(PlayLoop);
    }

    /// <summary>
    /// The scale must be read before the first entrance sets it to zero, or every target would be
    /// zero.
    /// </summary>
    protected override void OnCreated() => (fade, rest) = (Node.GetOrAdd<FadeGroup>(), Node.Scale);

    protected override void OnEnabled() => PlayAnimation();

    protected override void OnDisabled() => running?.Stop();

    Tween Scale(float factor, double seconds, Ease ease) => Node.ScaleTo(rest * factor, seconds).Ease(ease);
}
