using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.Motion;

/// <summary>Moves, scales and turns nodes; the game uses their own properties instead.</summary>
public static class NodeExtensions
{
    public static void SetPosition2D(this Node t, Vector2 position) => t.WorldPosition = position;

    public static void SetX(this Node t, float x) => t.WorldPosition = t.WorldPosition with { X = x };

    public static void SetY(this Node t, float y) => t.WorldPosition = t.WorldPosition with { Y = y };

    public static void SetLocalX(this Node t, float x) => t.LocalPosition = t.LocalPosition with { X = x };

    public static void SetLocalY(this Node t, float y) => t.LocalPosition = t.LocalPosition with { Y = y };

    public static void MoveLocalX(this Node t, float deltaX) => t.LocalPosition += new Vector2(deltaX, 0);

    public static void MoveLocalY(this Node t, float deltaY) => t.LocalPosition += new Vector2(0, deltaY);

    public static void SetLocalScaleX(this Node t, float x) => t.Scale = t.Scale with { X = x };

    public static void SetLocalScaleY(this Node t, float y) => t.Scale = t.Scale with { Y = y };

    /// <summary>Rotates a node so that its top points at a target.</summary>
    /// <param name="t">The node to rotate.</param>
    /// <param name="target">A point of the world.</param>
    /// <param name="offset">Degrees to add.</param>
    public static void LookAt2D(this Node t, Vector2 target, float offset = 0)
    {
        var way = target - t.WorldPosition;
        t.Rotation = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI + offset - 90;
    }

    /// <summary>A random number around a value.</summary>
    public static float Delta(this float value, float delta) => value + Rng.Shared.Range(-delta, delta);

    /// <summary>A random number within a fraction of a value.</summary>
    public static float DeltaPercent(this float value, float percent) => value.Delta(value * percent);
}
