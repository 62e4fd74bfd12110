using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.Movers;

/// <summary>
/// Moves its node clockwise around its starting position, in radians per second. The game uses <c>IdleMotions</c>.
/// </summary>
public sealed class RotateCircular(float radius = 5, float rotateSpeed = 5) : Component
{
    Vector2 center;
    float angle;

    protected override void OnStart() => center = Node.Position;

    protected override void OnUpdate()
    {
        angle += rotateSpeed * Time.Delta;
        Node.Position = center + new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * radius;
    }
}
