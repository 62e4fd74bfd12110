using System.Numerics;

namespace Kestrane.Engine.Layouts;

/// <summary>Places items of one size in rows and columns, from the upper left corner on.</summary>
public class GridLayout : LayoutGroup
{
    /// <summary>The size that every item gets.</summary>
    public Vector2 CellSize
    {
        get;
        set => Change(ref field, value);
    } = new(100);

    /// <summary>The distance between two items.</summary>
    public Vector2 Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How many columns there are; 0 for as many as fit.</summary>
    public int Columns
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Fills column by column rather than row by row.</summary>
    public bool ByColumns
    {
        get;
        set => Change(ref field, value);
    }

    /// <inheritdoc/>
    protected internal override void Arrange()
    {
        var items = Items;
        var (columns, rows) = Count(items.Count);
        var (left, top) = (Lead(0, Room(0) - Extent(0, columns)), Lead(1, Room(1) - Extent(1, rows)));
        for (var i = 0; i < items.Count; i++)
        {
            var (column, row) = ByColumns ? (i / rows, i % rows) : (i % columns, i / columns);
            Place(items[i], 0, left + column * (CellSize.X + Spacing.X), CellSize.X);
            Place(items[i], 1, top + row * (CellSize.Y + Spacing.Y), CellSize.Y);
        }
    }

    /// <inheritdoc/>
    protected override float Preferred(int axis)
    {
        var (columns, rows) = Count(Items.Count);
        return Extent(axis, axis == 0 ? columns : rows);
    }

    (int Columns, int Rows) Count(int items)
    {
        var fitting = Columns > 0 ? Columns : (int)((Room(0) + Spacing.X) / (CellSize.X + Spacing.X));
        var columns = Math.Clamp(fitting, 1, Math.Max(1, items));
        return (columns, (items + columns - 1) / columns);
    }

    float Extent(int axis, int cells) => cells * CellSize[axis] + Math.Max(0, cells - 1) * Spacing[axis];
}
