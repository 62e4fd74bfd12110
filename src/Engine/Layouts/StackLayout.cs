/*
 * Lines items up along one axis and aligns each on its own across it. A pass finishes x before y;
 * for each axis it gathers the items' requests, adds them up, then places each item with its share
 * of the room. The same requests yield the preferred size.
 */
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Layouts;

/// <summary>Places items side by side or one below the other.</summary>
public sealed class StackLayout : LayoutGroup
{
    /// <summary>
    /// Refilled for each axis; entry i belongs to item i until the next pass clears the list.
    /// </summary>
    readonly List<SizeRequest> requests = [];

    /// <summary>Whether the items are stacked vertically.</summary>
    public bool IsVertical
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The distance between two items.</summary>
    public float Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How the items' widths are set.</summary>
    public Sizing Widths
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How the items' heights are set.</summary>
    public Sizing Heights
    {
        get;
        set => Change(ref field, value);
    }

    /// <inheritdoc/>
    protected internal override void Arrange()
    {
        var items = Items;

        // The height of a text depends on its width.
        Arrange(items, 0);
        Arrange(items, 1);
    }

    /// <inheritdoc/>
    protected override float Preferred(int axis)
    {
        var items = Items;
        var (sum, largest) = (0f, 0f);
        for (var i = 0; i < items.Count; i++)
        {
            var request = RequestOf(items[i], axis).Preferred;
            sum += request;
            largest = MathF.Max(largest, request);
        }
        return IsAlong(axis) ? sum + Gaps(items) : largest;
    }

    void Arrange(IReadOnlyList<Node> items, int axis)
    {
        requests.Clear();
        var sum = default(SizeRequest);
        for (var i = 0; i < items.Count; i++)
        {
            requests.Add(RequestOf(items[i], axis));
            sum += requests[i];
        }
        var isAlong = IsAlong(axis);
        var room = Room(axis) - (isAlong ? Gaps(items) : 0);
        var start = Lead(axis, room - sum.Share(sum, room));
        for (var i = 0; i < items.Count; i++)
        {
            // Along the stack, minimums 20 and 40 with preferences 50 and 100 in a room of 105
            // both go halfway, to 35 and 70. Across it an item is its own sum, so its neighbours
            // don't matter.
            var extent = requests[i].Share(isAlong ? sum : requests[i], room);
            Place(items[i], axis, isAlong ? start : Lead(axis, room - extent), extent);
            start += extent + Spacing;
        }
    }

    SizeRequest RequestOf(Node item, int axis)
    {
        var sizing = axis == 0 ? Widths : Heights;
        // With minimum and preference equal and nothing flexible, Share returns the current size
        // for any room.
        if (sizing == Sizing.Own)
            return new(item.Size[axis], item.Size[axis], 0);
        var request = SizeRequest.Of(item, axis);
        // Fill adds to the preferred size instead of evening out: 50 and 100 in a room of 250
        // become 100 and 150.
        return sizing == Sizing.Fill && request.Flexible == 0 ? request with { Flexible = 1 } : request;
    }

    bool IsAlong(int axis) => IsVertical == (axis == 1);

    float Gaps(IReadOnlyList<Node> items) => Spacing * Math.Max(0, items.Count - 1);
}
