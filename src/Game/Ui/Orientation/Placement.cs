using System.Numerics;

namespace Kestrane.Game.Ui.Orientation;

/// <summary>The anchors and offsets of a node in its parent.</summary>
public readonly record struct Placement(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 SizeDelta)
{
    public static Placement Of(Node node) => new(node.AnchorMin, node.AnchorMax, node.Pivot, node.Position, node.SizeDelta);

    /// <summary>The placement that a <see cref="Place"/> would give a node, without moving it.</summary>
    public static Placement Of(Node node, Place place)
    {
        var before = Of(node);
        place(node);
        var after = Of(node);
        before.ApplyTo(node);
        return after;
    }

    public Placement Towards(Placement goal, float part) => new(
        Vector2.Lerp(AnchorMin, goal.AnchorMin, part),
        Vector2.Lerp(AnchorMax, goal.AnchorMax, part),
        Vector2.Lerp(Pivot, goal.Pivot, part),
        Vector2.Lerp(Position, goal.Position, part),
        Vector2.Lerp(SizeDelta, goal.SizeDelta, part));

    public void ApplyTo(Node node) => (node.AnchorMin, node.AnchorMax, node.Pivot, node.Position, node.SizeDelta) = this;
}
