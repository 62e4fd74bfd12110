using Kestrane.Engine.Objects;
using SkiaSharp;

namespace Kestrane.Engine.Layouts;

/// <summary>Places the objects directly below its own.</summary>
public abstract class LayoutGroup : LayoutRule, IMeasured
{
    readonly List<Node> items = [];

    /// <summary>What stays free at the edges.</summary>
    public SKRect Padding
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where the items stand when there is room to spare.</summary>
    public Align Align
    {
        get;
        set => Change(ref field, value);
    } = Align.UpperLeft;

    /// <inheritdoc/>
    public float PreferredWidth => Preferred(0) + Padding.Left + Padding.Right;

    /// <inheritdoc/>
    public float PreferredHeight => Preferred(1) + Padding.Top + Padding.Bottom;

    /// <summary>The objects that take part, in order.</summary>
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

    /// <summary>What the items have along an axis.</summary>
    protected float Room(int axis) =>
        axis == 0 ? Node.Width - Padding.Left - Padding.Right : Node.Height - Padding.Top - Padding.Bottom;

    /// <summary>Gives an item its extent along one axis and its distance from the left or upper edge of the room.</summary>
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

    /// <summary>What lies before items that leave some of the room free.</summary>
    protected float Lead(int axis, float free) => free * (axis == 0 ? Align.Fraction().X : 1 - Align.Fraction().Y);
}
