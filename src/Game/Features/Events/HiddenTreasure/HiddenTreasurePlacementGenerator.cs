using System.Globalization;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>Hides a stage's gems in its grid. The same event and stage give every player the same board.</summary>
public static class HiddenTreasurePlacementGenerator
{
    const int MaxRetries = 50;

    /// <summary>A hash that is the same on every device, which the platform's own is not.</summary>
    public static int GenerateSeed(string? eventId, int stageNumber) =>
        Hash(FormattableString.Invariant($"{eventId}_{stageNumber}"));

    public static int Hash(string text)
    {
        Span<int> halves = [5381, 5381];
        for (var i = 0; i < text.Length && text[i] != 0; i++)
            halves[i % 2] = unchecked(halves[i % 2] * 33) ^ text[i];
        return unchecked(halves[0] + halves[1] * 1566083941);
    }

    /// <summary>
    /// The first attempt that has room for all gems, or else the fullest. Without gems the whole board counts as one, which is
    /// found by uncovering every tile.
    /// </summary>
    public static HiddenBoardLayout Generate(int seed, int gridSize, TreasureDefinition[]? treasures)
    {
        if (treasures is not [_, ..] || gridSize <= 0)
            return new(gridSize, new int[gridSize * gridSize], []);
        HiddenBoardLayout? best = null;
        for (var attempt = 0; attempt < MaxRetries; attempt++)
        {
            var layout = TryGenerate(new((uint)unchecked(seed + attempt)), gridSize, treasures);
            if (layout.Placements.Length == treasures.Length)
                return layout;
            if (best is null || layout.Placements.Length > best.Placements.Length)
                best = layout;
        }
        Log.Warning($"[HiddenPlacement] Could only place {best!.Placements.Length}/{treasures.Length} treasures "
            + $"on {gridSize}x{gridSize} grid after {MaxRetries} attempts");
        return best;
    }

    public static string SerializeLayout(int[] tiles) =>
        string.Join(',', tiles.Select(tile => tile.ToString(CultureInfo.InvariantCulture)));

    /// <summary>Null for an empty text; a part that is no number reads as an empty tile.</summary>
    public static int[]? DeserializeLayout(string? text) =>
        string.IsNullOrEmpty(text) ? null : [.. text.Split(',').Select(ParseTile)];

    static int ParseTile(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var tile) ? tile : HiddenBoardLayout.Empty;

    static HiddenBoardLayout TryGenerate(Rng random, int gridSize, TreasureDefinition[] treasures)
    {
        var board = new HiddenBoardLayout(gridSize, [.. Enumerable.Repeat(HiddenBoardLayout.Empty, gridSize * gridSize)], []);
        var placements = new List<PlacedTreasure>();
        var largestFirst = treasures.Index().Where(one => one.Item is { width: > 0, height: > 0 })
            .OrderByDescending(one => one.Item.Area);
        foreach (var (index, gem) in largestFirst)
        {
            if (TryPlaceTreasure(random, board, gem, index) is { } placed)
                placements.Add(placed);
        }

        return board with { Placements = [.. placements] };
    }

    /// <summary>Writes a gem into the board's tiles, upright or turned; null when it fits nowhere.</summary>
    static PlacedTreasure? TryPlaceTreasure(Rng random, HiddenBoardLayout board, TreasureDefinition gem, int index)
    {
        var candidates = CollectCandidates(board, index, gem.width, gem.height)
            .Union(CollectCandidates(board, index, gem.height, gem.width))
            .ToList();
        if (candidates.Count == 0)
            return null;

        random.Shuffle(candidates);
        foreach (var tile in TilesOf(candidates[0], board.GridSize))
            board.TileContents[tile] = index;

        return candidates[0];
    }

    static IEnumerable<PlacedTreasure> CollectCandidates(HiddenBoardLayout board, int index, int width, int height) =>
        from row in Enumerable.Range(0, Math.Max(0, board.GridSize - height + 1))
        from column in Enumerable.Range(0, Math.Max(0, board.GridSize - width + 1))
        let spot = new PlacedTreasure(index, row, column, width, height)
        where CanPlace(board, spot)
        select spot;

    static bool CanPlace(HiddenBoardLayout board, PlacedTreasure spot) =>
        TilesOf(spot, board.GridSize).All(tile => board.TileContents[tile] == HiddenBoardLayout.Empty);

    static IEnumerable<int> TilesOf(PlacedTreasure spot, int gridSize) =>
        Enumerable.Range(spot.StartRow, spot.Height)
            .SelectMany(row => Enumerable.Range(row * gridSize + spot.StartCol, spot.Width));
}
