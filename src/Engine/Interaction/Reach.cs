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
        var shown = ShownFor(handler.Node);
        var point = shown.ToScreen(shown.Middle);
        if (point.X < 0 || point.Y < 0 || point.X > Screen.Width || point.Y > Screen.Height)
            return false;
        return IsWithin(HitTest.At(point)?.Node, shown);
    }

    /// <summary>The target that a key leads to from a component; the component itself if there is no other.</summary>
    public static ISelectHandler Next(ISelectHandler from, in InputEvent key)
    {
        var all = All.ToList();
        if (all.Count == 0)
            return from;
        if (key.Key == Key.Tab)
            return all[(all.IndexOf(from) + (key.Shift ? all.Count - 1 : 1)) % all.Count];
        var way = key.Key switch
        {
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            Key.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        var others = all
            .Where(other => IsSeenFrom(from.Node, other.Node))
            .ToLookup(other => ViewOf(other.Node) == ViewOf(from.Node));
        return Nearest(from, others[true], way) ?? Nearest(from, others[false], way) ?? from;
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

    static ISelectHandler? Nearest(ISelectHandler from, IEnumerable<ISelectHandler> others, Vector2 way) =>
        others
            .Select(other => (Element: other, Distance: Distance(from.Node, other.Node, way)))
            .Where(static other => other.Distance is not null)
            .OrderBy(static other => other.Distance)
            .FirstOrDefault()
            .Element;

    // The distance to an element in one direction. A sideways offset counts extra; null for an element that is more beside than
    // ahead.
    static float? Distance(Node from, Node to, Vector2 way)
    {
        var delta = to.ToScreen(to.Middle) - from.ToScreen(from.Middle);
        var (halfFrom, halfTo) = (HalfOf(from), HalfOf(to));
        var (along, across) = (Vector2.Abs(way), Vector2.One - Vector2.Abs(way));
        var ahead = Vector2.Dot(delta, way);
        var off = Vector2.Dot(Vector2.Abs(delta), across);
        var beside = Math.Max(0, off - Vector2.Dot(halfFrom + halfTo, across));
        return ahead <= Vector2.Dot(halfFrom, along) || beside > ahead
            ? null
            : ahead - Vector2.Dot(halfTo, along) + 2 * beside + off / 10;
    }

    static Vector2 HalfOf(Node node) => Vector2.Abs(node.ToScreen(node.Min + node.Size) - node.ToScreen(node.Min)) / 2;
}
