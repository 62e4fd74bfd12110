namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>What lies under the tiles of a stage.</summary>
/// <param name="GridSize">The tiles of a side.</param>
/// <param name="TileContents">Row by row from the top: the index of a gem, or <see cref="Empty"/>.</param>
/// <param name="Placements">The gems.</param>
public sealed record HiddenBoardLayout(int GridSize, int[] TileContents, PlacedTreasure[] Placements)
{
    public const int Empty = -1;

    /// <summary>The layout of stored tiles: each gem is the smallest rectangle around its tiles.</summary>
    public static HiddenBoardLayout RebuildLayoutFromCache(int gridSize, int[] tiles) =>
        new(gridSize, tiles,
        [
            .. from tile in tiles.Index()
               where tile.Item >= 0
               group (Row: tile.Index / gridSize, Column: tile.Index % gridSize) by tile.Item into gem
               let top = gem.Min(cell => cell.Row)
               let left = gem.Min(cell => cell.Column)
               select new PlacedTreasure(
                   gem.Key, top, left, gem.Max(cell => cell.Column) - left + 1, gem.Max(cell => cell.Row) - top + 1),
        ]);

    /// <summary>The tiles whose content fits a condition.</summary>
    public IEnumerable<int> TilesWhere(Func<int, bool> fits) =>
        Enumerable.Range(0, TileContents.Length).Where(i => fits(TileContents[i]));
}
