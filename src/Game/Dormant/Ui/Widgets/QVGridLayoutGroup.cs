using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>A grid that can stagger an odd number of items: every second one stands half a step aside.</summary>
public sealed class QVGridLayoutGroup : GridLayout
{
    public bool ApplyOddOffset { get; init; }

    protected override void Arrange()
    {
        base.Arrange();
        if (ApplyOddOffset && OddActiveChildren())
            OffsetOddChildren();
    }

    bool OddActiveChildren() => Items.Count % 2 == 1;

    void OffsetOddChildren()
    {
        var shift = (CellSize + Spacing) / 2 * (ByColumns ? Vector2.UnitX : Vector2.UnitY);
        foreach (var item in Items.Where((_, index) => index % 2 == 1))
            item.Position += shift;
    }
}
