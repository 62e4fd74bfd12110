namespace Kestrane.Game.Features.Shop.Screens.Offers;

/// <summary>
/// Sets the shop's rows in as many centred columns as there is room for. The coin packs begin a line of their own.
/// </summary>
sealed class ShopShelves : LayoutRule
{
    const float Gap = 36;
    const float Margin = 44;

    protected override void Arrange()
    {
        var columns = Math.Max(1, (int)(Node.Width / (ShopParts.RowWidth + Gap)));
        var lines = Node.Children.GroupBy(row => row.Get<ShopCoinRow2026>() is null).SelectMany(kind => kind.Chunk(columns));
        var top = Margin;
        foreach (var line in lines)
        {
            foreach (var (place, row) in line.Index())
                row.At(0.5f, 1, FromMiddle(place, line.Length) * (ShopParts.RowWidth + Gap), -top);
            top += ShopParts.RowHeight + Gap;
        }

        Node.Size = Node.Size with { Y = top - Gap + Margin };
    }
}
