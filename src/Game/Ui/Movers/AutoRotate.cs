namespace Kestrane.Game.Ui.Movers;

/// <summary>Rotates its node continuously, in degrees per second.</summary>
public sealed class AutoRotate(float speed = 100) : Component
{
    protected override void OnUpdate() => Node.Rotation += speed * Time.Delta;
}
