namespace Kestrane.Game.Ui.Orientation;

/// <summary>How long every turn of the layouts takes, and how it eases.</summary>
public sealed class OrientationTransitionData : AbstractSingleton<OrientationTransitionData>
{
    public double OrientationTransitionTimeSeconds { get; set; } = 0.3;

    public Ease OrientationTransitionAnimationCurve { get; set; } = Ease.Smooth;
}
