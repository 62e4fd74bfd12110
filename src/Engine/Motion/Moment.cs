namespace Kestrane.Engine.Motion;

/// <summary>Time that passes until something is called.</summary>
sealed class Moment(object target, double seconds) : Tween(target, seconds)
{
    private protected override void Show(float progress)
    {
    }
}
