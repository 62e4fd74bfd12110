using System.Numerics;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.UI;

/// <summary>Finds objects' points on the screen and the other way round, through whatever canvas they stand on.</summary>
public static class ScreenPoints
{
    /// <summary>From pixels, counted from the screen's lower left corner, to the object's own coordinates.</summary>
    public static Vector2 FromScreen(this Node node, Vector2 point) =>
        node.ToLocal(node.GetAbove<Canvas>()?.ScreenToWorld(point) ?? point);

    /// <summary>From the object's own coordinates to pixels; without a point, where its pivot is.</summary>
    public static Vector2 ToScreen(this Node node, Vector2 point = default)
    {
        var world = node.ToWorld(point);
        return node.GetAbove<Canvas>()?.WorldToScreen(world) ?? world;
    }
}
