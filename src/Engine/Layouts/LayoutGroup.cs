using Kestrane.Engine.Objects;
using SkiaSharp;

namespace Kestrane.Engine.Layouts;

/// <summary>Arranges the children of its node.</summary>
public abstract class LayoutGroup : LayoutRule, IMeasured
{
    readonly List<Node> items = [];

    /// <summary>The space at the edges.</summary>
    public SKRect Padding
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The alignment of the items when there is room to spare.</summary>
    public Align Align
    {
        get;
        set => Change(ref field, value);
    } = Align.UpperLeft;

    /// <inheritdoc/>
    public float PreferredWidth => Preferred(0) + Padding.Left + Padding.Right;

    /// <inheritdoc/>
    public float PreferredHeight => Preferred(1) + Padding.Top + Padding.Bottom;

    /// <summary>The children that take part, in order.</summary>
    protected IReadOnlyList<Node> Items
    {
        get
        {
            items.Clear();
            for (var i = 0; i < Node.Children.Count; i++)
            {
                var child = Node.Children[i];
                if (child.IsActive && child.Get<LayoutItem>() is not { IsIgnored: true })
                    items.Add(child);
            }
            return items;
        }
    }

    /// <summary>What the items need along x (0) or y (1), without the padding.</summary>
    protected abstract float Preferred(int axis);

    /// <summary>The space available to the items along an axis.</summary>
    protected float Room(int axis) =>
        axis == 0 ? Node.Width - Padding.Left - Padding.Right : Node.Height - Padding.Top - Padding.Bottom;

    /// <summary>Sets an item's size along one axis and its offset from the left or upper edge of the available space.</summary>
    protected void Place(Node item, int axis, float start, float extent)
    {
        var size = item.Size;
        size[axis] = extent;
        item.Size = size;
        var place = item.LocalPosition;
        place[axis] = Node.Min[axis] + item.Pivot[axis] * extent
            + (axis == 0 ? Padding.Left + start : Node.Height - Padding.Top - start - extent);
        item.LocalPosition = place;
    }

    /// <summary>The offset of the first item when some space is left free.</summary>
    protected float Lead(int axis, float free) => free * (axis == 0 ? Align.Fraction().X : 1 - Align.Fraction().Y);
}
