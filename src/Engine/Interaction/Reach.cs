using System.Numerics;
using Kestrane.Engine.Controls;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Interaction;

/// <summary>Finds the targets of keyboard navigation: everything that a finger could touch now or after scrolling.</summary>
static class Reach
{
    /// <summary>All targets, in tree order.</summary>
    public static IEnumerable<ISelectHandler> All => Find.All<ISelectHandler>().Where(Has);

    /// <summary>Whether a component is a target.</summary>
    public static bool Has(ISelectHandler handler)
    {
        if (handler is not Component { IsRunning: true } || !handler.TakesSelection)
            return false;
        return IsInSight(ShownFor(handler.Node));
    }

    /// <summary>Whether an element's middle is in the window, and nothing lies over it.</summary>
    public static bool IsInSight(Node shown)
    {
        var point = shown.ToScreen(shown.Middle);
        if (point.X < 0 || point.Y < 0 || point.X > Screen.Width || point.Y > Screen.Height)
            return false;
        return IsWithin(HitTest.At(point)?.Node, shown);
    }

    /// <summary>
    /// The target that a key leads to from a component; the component itself if there is no other. Arrows go where one looks: to
    /// the nearest edge, sideways first within the row, and out of a list only at its end.
    /// </summary>
    public static ISelectHandler Next(ISelectHandler current, in InputEvent key)
    {
        var all = All.ToList();
        if (all.Count == 0)
            return current;
        if (key.Key == Key.Tab)
            return all[(all.IndexOf(current) + (key.Shift ? all.Count - 1 : 1)) % all.Count];
        var way = key.Key switch
        {
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            Key.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        var (along, across) = (Vector2.Abs(way), Vector2.One - Vector2.Abs(way));
        var (list, half) = (ViewOf(current.Node), HalfOf(current.Node));
        return (
            from other in all
            where IsSeenFrom(current.Node, other.Node)
            let delta = MiddleOf(other.Node) - MiddleOf(current.Node)
            let gap = Vector2.Max(Vector2.Abs(delta) - half - HalfOf(other.Node), default)
            let ahead = Vector2.Dot(delta, way)
            let beside = Vector2.Dot(gap, across)
            where ahead > Vector2.Dot(half, along) && ahead >= beside
            orderby list is not null && ViewOf(other.Node) != list, way.Y == 0 && beside > 0,
                gap.Length() + (delta * across).Length() / 10 // Of two that are as near, the one straight ahead.
            select other).FirstOrDefault() ?? current;
    }

    /// <summary>The scroll view that contains an element.</summary>
    public static ScrollView? ViewOf(Node node) => node.Parent?.GetAbove<ScrollView>();

    // The element, or the scroll view that hides it.
    static Node ShownFor(Node node) => ViewOf(node) is { } view && !view.Shows(node) ? ShownFor(view.Node) : node;

    static bool IsWithin(Node? node, Node frame)
    {
        while (node is not null && node != frame)
            node = node.Parent;
        return node is not null;
    }

    // Whether it is visible, or in the same scroll view.
    static bool IsSeenFrom(Node from, Node node) => ShownFor(node) is var shown && (shown == node || IsWithin(from, shown));

    static Vector2 MiddleOf(Node node) => node.ToScreen(node.Middle);

    static Vector2 HalfOf(Node node) => Vector2.Abs(node.ToScreen(node.Min + node.Size) - node.ToScreen(node.Min)) / 2;
}
