using System.Numerics;

namespace Kestrane.Game.Ui.Widgets;

/// <summary>A grid that can stagger an odd number of items: every second one stands half a step aside.</summary>
public sealed class QVGridLayoutGroup : GridLayout
{
    public bool ApplyOddOffset { get; init; }

    protected override void Arrange()
    {
        base.Arrange();
        if (!ApplyOddOffset || Items is not { Count: var count } items || count % 2 == 0)
            return;
        var shift = (CellSize + Spacing) / 2 * (ByColumns ? Vector2.UnitX : Vector2.UnitY);
        for (var i = 1; i < count; i += 2)
            items[i].Position += shift;
    }
}
