/*
 * Visits the canvases in draw order and keeps a list of the areas drawn so far, so that each new
 * label or control is compared with what already lies beneath it. Images that catch touches are
 * only recorded as covers: they hide older entries but are never reported themselves. The order of
 * the walk stands for the order of drawing, and the result depends on it.
 */
using System.Numerics;
using Kestrane.Engine.Controls;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Typography;

/// <summary>Walks everything that is drawn, bottom first, and records texts and controls that overlap.</summary>
sealed class OverlapSearch
{
    readonly List<(Node Node, SKRect Area, bool IsCover)> drawn = [];
    readonly List<string> overlaps = [];

    public static IReadOnlyList<string> Run()
    {
        var search = new OverlapSearch();
        foreach (var canvas in Canvases.InDrawOrder.ToArray())
            search.Visit(canvas.Node, canvas, new(float.MinValue, float.MinValue, float.MaxValue, float.MaxValue));
        return search.overlaps;
    }

    void Visit(Node node, Canvas canvas, SKRect window)
    {
        var (own, group, mask) = Wrapping.Of(node);
        // A canvas that sorts itself is entered only where it is the one being walked, so its
        // nodes are not placed in another canvas's order.
        if (!node.IsActive || group is { Alpha: 0 } || (own is not null && own != canvas && own.SortsItself))
            return;
        var whole = OnScreen(node, new(0, 0, node.Width, node.Height));
        if (node.Get<Label>() is { } label)
            Add(node, SKRect.Intersect(OnScreen(node, label.Area), window));
        else if (node.Get<Image>() is { CatchesTouches: true })
            drawn.Add((node, whole, IsCover: true));
        // A mask narrows the window for the children only; the node's own label and control are
        // still clipped by the outer one.
        var inside = mask is null ? window : SKRect.Intersect(whole, window);
        foreach (var child in node.Children)
            Visit(child, canvas, inside);
        if (node.Get<Control>() is not null)
            Add(node, SKRect.Intersect(whole, window));
    }

    void Add(Node node, SKRect area)
    {
        // Goes from the topmost entry down, so a cover that contains the whole area ends the
        // search: what is older lies hidden behind it. A cover over just a part does not.
        for (var i = drawn.Count - 1; i >= 0; i--)
        {
            var (other, place, isCover) = drawn[i];
            if (isCover && place.Contains(area))
                break;

            // What lies within a control belongs there: the dimmed back of a window is one, too.
            var isOutside = other.Get<Label>() is not null || !place.Contains(area);
            if (!isCover && isOutside && place.IntersectsWith(area) && !IsPart(node, other) && !IsPart(other, node))
                overlaps.Add($"{Describe(node)} runs over {Describe(other)}");
        }
        drawn.Add((node, area, IsCover: false));
    }

    static string Describe(Node node) => node.Get<Label>() is { } label ? $"{node} '{label.ReadableText}'" : $"{node}";

    /// <summary>
    /// Climbs the parents until it meets the whole or runs out at null. A node counts as part of
    /// itself.
    /// </summary>
    static bool IsPart(Node? node, Node whole)
    {
        while (node is not null && node != whole)
            node = node.Parent;
        return node is not null;
    }

    // The areas count from the upper left corner on, downwards.
    static SKRect OnScreen(Node node, SKRect area)
    {
        var corner = node.Min + new Vector2(0, node.Height);
        var a = node.ToWorld(corner + new Vector2(area.Left, -area.Top));
        var b = node.ToWorld(corner + new Vector2(area.Right, -area.Bottom));
        // World heights grow upwards, so the edges swap: in a node 40 high at 0, an area from 10
        // to 30 gives 30 and 10, sorted here to 10 and 30.
        return new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
    }
}
