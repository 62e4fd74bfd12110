namespace Kestrane.Game.Ui.Movers;

/// <summary>Turns its part without end, by degrees a second.</summary>
public sealed class AutoRotate(float speed = 100) : Component
{
    protected override void OnUpdate() => Node.Rotation += speed * Time.Delta;
}
