namespace Kestrane.Game.Dormant.Ui.Movers;

/// <summary>Rotates its node continuously, in degrees per second. The game uses <c>IdleMotions</c>.</summary>
public sealed class AutoRotate(float speed = 100) : Component
{
    protected override void OnUpdate() => Node.Rotation += speed * Time.Delta;
}
