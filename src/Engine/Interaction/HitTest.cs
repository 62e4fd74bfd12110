/*
 * Walks the canvases and their nodes in the opposite order to drawing, so the first graphic that
 * accepts the point is the one on top. At converts the point for each canvas, Find tries children
 * before the node itself, and Own tests the node's graphics.
 */
using System.Numerics;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Interaction;

/// <summary>Finds the element under a point, in reverse drawing order.</summary>
static class HitTest
{
    /// <summary>The topmost graphic that catches touches at a point, in pixels from the lower left corner.</summary>
    public static Graphic? At(Vector2 point)
    {
        var canvases = Canvases.InDrawOrder;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            var canvas = canvases[i];
            // Checks the groups above the canvas, as Find begins at the canvas node.
            if (FadeGroup.Of(canvas.Node.Parent).BlocksTouches
                && Find(canvas.Node, canvas, canvas.ScreenToWorld(point)) is { } hit)
            {
                return hit;
            }
        }
        return null;
    }

    /// <summary>A world point relative to an element's upper left corner.</summary>
    public static Vector2 FromUpperLeft(Node node, Vector2 point)
    {
        var inside = node.ToLocal(point) - node.Min;
        // Flips y to count downwards: at height 100, 30 from the bottom becomes 70.
        return new(inside.X, node.Height - inside.Y);
    }

    static Graphic? Find(Node node, Canvas from, Vector2 point)
    {
        if (!node.IsActive)
            return null;
        var (canvas, group, mask) = Wrapping.Of(node);
        // Rejects the whole subtree, not just this node.
        if (group is { BlocksTouches: false } || canvas is { CatchesTouches: false })
            return null;
        if (canvas is not null && canvas != from && canvas.SortsItself)
            return null;
        // A mask limits children to the node's area; without one they can be hit outside it.
        if (mask is null || node.Contains(point))
        {
            for (var i = node.Children.Count - 1; i >= 0; i--)
            {
                if (Find(node.Children[i], from, point) is { } hit)
                    return hit;
            }
        }
        return Own(node, point);
    }

    static Graphic? Own(Node node, Vector2 point)
    {
        // Later components are drawn over earlier ones, so they are asked first.
        for (var i = node.Components.Count - 1; i >= 0; i--)
        {
            if (node.Components[i] is Graphic { CatchesTouches: true, IsRunning: true } graphic
                && node.Contains(point)
                && graphic.IsHit(FromUpperLeft(node, point)))
            {
                return graphic;
            }
        }
        return null;
    }
}
