namespace Kestrane.Game.Ui.Orientation;

/// <summary>The duration and easing of orientation changes.</summary>
public sealed class OrientationTransitionData : AbstractSingleton<OrientationTransitionData>
{
    public double OrientationTransitionTimeSeconds { get; set; } = 0.3;

    public Ease OrientationTransitionAnimationCurve { get; set; } = Ease.Smooth;
}
