using System.Numerics;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.UI;

/// <summary>Converts between a node's coordinates and the screen, through whichever canvas it is on.</summary>
public static class ScreenPoints
{
    /// <summary>From pixels, counted from the screen's lower left corner, to the node's local coordinates.</summary>
    public static Vector2 FromScreen(this Node node, Vector2 point) =>
        node.ToLocal(node.GetAbove<Canvas>()?.ScreenToWorld(point) ?? point);

    /// <summary>From the node's local coordinates to pixels; without a point, where its pivot is.</summary>
    public static Vector2 ToScreen(this Node node, Vector2 point = default)
    {
        var world = node.ToWorld(point);
        return node.GetAbove<Canvas>()?.WorldToScreen(world) ?? world;
    }
}
