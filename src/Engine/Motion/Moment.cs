namespace Kestrane.Engine.Motion;

/// <summary>A delay, as a tween.</summary>
sealed class Moment(object target, double seconds) : Tween(target, seconds)
{
    private protected override void Show(float progress)
    {
    }
}
