namespace Kestrane.Game.Ui.Motion;

/// <summary>Short animations for a part that appears or is touched.</summary>
public static class Motions
{
    const double PopSeconds = 0.32;

    /// <summary>Scales up from small, with an overshoot.</summary>
    public static Tween PopIn(this Node node, double delay = 0) => ScaleUp(node, 0.6f, delay, PopSeconds);

    /// <summary>
    /// Like <see cref="PopIn"/>, but from nothing. Parts that grow in one after the other are not all painted in one frame.
    /// </summary>
    public static Tween GrowIn(this Node node, double delay = 0, double seconds = PopSeconds) => ScaleUp(node, 0, delay, seconds);

    /// <summary>Shows or hides a part; one that was hidden pops in.</summary>
    public static void SetShown(this Node node, bool isShown)
    {
        if (isShown && !node.ActiveSelf)
            node.PopIn();
        node.ActiveSelf = isShown;
    }

    /// <summary>Swells once and settles, to answer a touch or an arrival.</summary>
    public static Tween Bump(this Node node, float amount = 0.14f) =>
        node.PunchScale(amount, 0.24, vibrato: 1, elasticity: 0.4f);

    static Tween ScaleUp(Node node, float from, double delay, double seconds)
    {
        node.Scale = new(from);
        return node.ScaleTo(1, seconds).Ease(Ease.OutBack).Delay(delay).Named("pop");
    }
}
