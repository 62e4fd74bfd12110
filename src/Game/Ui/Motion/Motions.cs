namespace Kestrane.Game.Ui.Motion;

/// <summary>Shared animations.</summary>
public static class Motions
{
    /// <summary>Scales up from small, with an overshoot.</summary>
    public static Tween PopIn(this Node node, double delay = 0)
    {
        node.Scale = new(0.6f);
        return node.ScaleTo(1, 0.32).Ease(Ease.OutBack).Delay(delay).Named("pop");
    }

    /// <summary>Pops in after a time out of sight. Parts that appear in turn are not all painted in one frame.</summary>
    public static Tween Appear(this Node node, double delay)
    {
        node.Add(new FadeGroup { Alpha = 0 }).FadeTo(1, 0.1).Delay(delay);
        return node.PopIn(delay);
    }

    /// <summary>Swells once and settles, to answer a touch or an arrival.</summary>
    public static Tween Bump(this Node node, float amount = 0.14f) =>
        node.PunchScale(amount, 0.24, vibrato: 1, elasticity: 0.4f);

    /// <summary>Grows and shrinks until it is stopped, to draw attention.</summary>
    public static Tween Pulse(this Node node, float scale = 1.06f) => node.ScaleTo(scale, 0.8).Ease(Ease.InOutSine).Yoyo();
}
