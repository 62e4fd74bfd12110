/*
 * Turns picks into uncovered tiles, found gems and a paid stage. EnsureBoardLayout fills
 * CurrentLayout from the save or the generator, and TryRevealTile then spends a pick, stores the
 * tile and reads from the layout what lay there. Which gems are found is not stored: it is worked
 * out from the layout and the revealed tiles whenever it is asked. The last gem pays the stage,
 * but the stage number moves on only in ClaimStageRewardAndAdvance.
 */
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <content>The board of the current stage, and digging in it.</content>
public static partial class HiddenPuzzleManager
{
    public static readonly Signal<int, TileRevealResult> OnTileRevealed = new();
    public static readonly Signal<int> OnTreasureFound = new();

    /// <summary>Raised when the last gem is found, and the stage is paid.</summary>
    public static readonly Signal<int> OnStageCompleted = new();

    public static readonly Signal OnAllStagesCompleted = new();

    /// <summary>Null when there is no current stage.</summary>
    public static HiddenBoardLayout? CurrentLayout { get => state.Value.Layout; private set => state.Value.Layout = value; }

    public static int RevealedTileCount => HiddenPuzzleUserData.RevealedTiles.Length;

    public static HashSet<int> GetRevealedTileSet() => [.. HiddenPuzzleUserData.RevealedTiles];

    public static bool IsTreasureFullyRevealed(int treasureIndex) => AreRevealed(content => content == treasureIndex);

    /// <summary>Also true when a board whose gems are unknown is wholly uncovered.</summary>
    public static bool AreAllTreasuresFound() =>
        CurrentLayout?.TileContents.Any(IsGem) == true && AreRevealed(IsGem);

    public static int GetTotalTreasureCount() => CurrentLayout?.Placements.Length ?? 0;

    public static int GetFoundTreasureCount() =>
        CurrentLayout?.Placements.Count(gem => IsTreasureFullyRevealed(gem.TreasureIndex)) ?? 0;

    /// <summary>Takes the stored board of the current stage, or lays a new one when none can be read.</summary>
    public static void EnsureBoardLayout()
    {
        if (CurrentStage is not { } stage)
        {
            CurrentLayout = null;
            return;
        }
        // The door is asked only when the stage itself lists no gems. This comes before the board
        // is laid, because the generator needs the gems.
        if (stage.treasures is not [_, ..])
            ResolveTreasuresFromDoor(stage);
        CurrentLayout = StoredBoard(stage) ?? LayBoard(stage);
    }

    /// <summary>Spends a pick on a tile. The events of a found gem and a cleared stage are raised before it returns.</summary>
    public static TileRevealResult TryRevealTile(int tileIndex)
    {
        if (!IsEventActive)
            return TileRevealResult.NoPicks;
        // Tested before a pick is spent, so that digging twice in one tile costs nothing.
        if (HiddenPuzzleUserData.IsTileRevealed(tileIndex))
            return TileRevealResult.AlreadyRevealed;
        if (!HiddenPuzzleUserData.SpendPick())
            return TileRevealResult.NoPicks;
        PlayMark.Note();
        // Stored before the result is worked out, since a gem is complete only if this tile counts
        // too.
        HiddenPuzzleUserData.RevealTile(tileIndex);
        EnsureBoardLayout();
        // The cast to uint checks both ends at once: -1 becomes 4294967295, which is not below any
        // length. An index outside the board reads as empty.
        var gem = CurrentLayout?.TileContents is { } tiles && (uint)tileIndex < tiles.Length
            ? tiles[tileIndex]
            : HiddenBoardLayout.Empty;
        // If gem 0 lies on tiles 3 and 4, digging 3 gives TreasurePart, and digging 4 after it
        // gives TreasureComplete.
        var result = gem < 0 ? TileRevealResult.Empty
            : IsTreasureFullyRevealed(gem) ? TileRevealResult.TreasureComplete
            : TileRevealResult.TreasurePart;
        if (result == TileRevealResult.TreasureComplete)
            FindTreasure(gem);
        // Listeners hear of a found gem first, then of its tile, and last of the cleared stage.
        OnTileRevealed.Raise(tileIndex, result);
        if (result == TileRevealResult.TreasureComplete && AreAllTreasuresFound())
            CompleteCurrentStage();
        return result;
    }

    static bool IsGem(int content) => content >= 0;

    static HiddenBoardLayout? StoredBoard(HiddenStageDefinition stage)
    {
        // A stored board is used only if its tile count matches the stage's and it holds a gem.
        // Otherwise null makes EnsureBoardLayout lay a new one.
        var tiles = HiddenTreasurePlacementGenerator.DeserializeLayout(HiddenPuzzleUserData.BoardLayoutCache);
        return tiles?.Length == stage.TotalTiles && tiles.Any(IsGem)
            ? HiddenBoardLayout.RebuildLayoutFromCache(stage.gridSize, tiles)
            : null;
    }

    /// <summary>
    /// False without a layout. If no tile fits, the answer is true, as any set contains the empty
    /// one; AreAllTreasuresFound therefore first makes sure that there is a gem tile.
    /// </summary>
    static bool AreRevealed(Func<int, bool> fits) =>
        CurrentLayout is { } layout && GetRevealedTileSet().IsSupersetOf(layout.TilesWhere(fits));

    static HiddenBoardLayout LayBoard(HiddenStageDefinition stage)
    {
        var seed = HiddenTreasurePlacementGenerator.GenerateSeed(EffectiveEventId, stage.stageNumber);
        var layout = HiddenTreasurePlacementGenerator.Generate(seed, stage.gridSize, stage.treasures);

        // A board without gems is not kept: its door may still arrive.
        if (layout.Placements.Length > 0)
            HiddenPuzzleUserData.BoardLayoutCache = HiddenTreasurePlacementGenerator.SerializeLayout(layout.TileContents);
        return layout;
    }

    static void ResolveTreasuresFromDoor(HiddenStageDefinition stage)
    {
        if (string.IsNullOrEmpty(stage.doorPrefabName))
            return;
        var door = LoadPrefab(stage.doorPrefabName);
        if (door is null)
            Log.Warning($"[HiddenPuzzle] Door prefab '{stage.doorPrefabName}' not found for stage {stage.stageNumber}");
        else if (door.gems is null)
            Log.Warning($"[HiddenPuzzle] Door prefab '{stage.doorPrefabName}' has no HiddenDoorDefinition component");
        else
            stage.treasures = door.ResolveTreasures();
    }

    /// <summary>
    /// The tile is stored by now, so the host's tracking already counts this gem as found.
    /// </summary>
    static void FindTreasure(int treasureIndex)
    {
        HiddenPuzzleUserData.RecordTreasureFound();
        OnTreasureFound.Raise(treasureIndex);
        Callbacks!.TrackGemUncovered(CurrentStageNumber, treasureIndex);
    }

    /// <summary>
    /// The stage number has not moved on yet: with 5 stages, OnAllStagesCompleted is raised while
    /// it still reads 5. Pay does nothing for a stage already claimed, so the later claim can call
    /// it again.
    /// </summary>
    static void CompleteCurrentStage()
    {
        Pay(CurrentStage!);
        OnStageCompleted.Raise(CurrentStageNumber);
        if (CurrentStageNumber >= Config!.totalStages)
            OnAllStagesCompleted.Raise();
    }
}
