using System.Numerics;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>The grid of tiles above a stage's gems, with the pick counter on its upper edge.</summary>
public sealed class HiddenBoardUI(Action<int> onTileTapped) : Component
{
    const int BaseGridSize = 6;
    const float Spare = 60;
    const int CoverCount = 6;
    const string DefaultCovers = "cover_1";

    /// <summary>Tiles that only touched would let a gem shine through where their edges fall between two pixels.</summary>
    const float TileOverlap = 5;

    /// <summary>Small grids would be lost in the window if their tiles were only as large as those of the base grid.</summary>
    const float MinBoardScaleRatio = 0.92f;

    readonly List<HiddenTileUI> tiles = [];
    readonly Dictionary<int, Image> gems = [];
    Node? pit;
    Node effects = null!;

    public PickCounter Counter { get; private set; } = null!;

    public IReadOnlyList<HiddenTileUI> Tiles => tiles;

    public float CellSize { get; private set; }

    /// <summary>Null for a gem that is not on the board.</summary>
    public Image? GetGemImage(int treasureIndex) => gems.GetValueOrDefault(treasureIndex).OrNull();

    public void SetupBoard(
        HiddenBoardLayout layout, HashSet<int> revealedTiles, TreasureDefinition[] treasures, string? coverPrefix)
    {
        ClearBoard();
        var side = (Math.Min(Node.Width, Node.Height) - 2 * Spare) * GetBoardScaleRatio(layout.GridSize);
        (CellSize, pit) = (side / layout.GridSize, BuildPit(side));
        foreach (var gem in layout.Placements.Where(gem => gem.TreasureIndex < treasures.Length))
            gems[gem.TreasureIndex] = PlaceGem(gem, treasures[gem.TreasureIndex], layout.GridSize);

        CreateTileGrid(layout.GridSize, revealedTiles, coverPrefix);
        Counter.Node.Position = new(0, pit.Height / 2 + 18);
        Counter.Hint.Position = new(0, -pit.Height / 2 + 6);
    }

    /// <summary>Calls back when the tile has burst; at once for one that does not exist.</summary>
    /// <param name="index">The tile.</param>
    /// <param name="gemShare">How much of the gem below it is uncovered now, up to 1; 0 when it hides none.</param>
    /// <param name="onComplete">What follows.</param>
    public void RevealTileAt(int index, float gemShare, Action onComplete)
    {
        if (tiles.ElementAtOrDefault(index) is not { } tile)
        {
            onComplete();
            return;
        }

        tile.AnimateReveal(Counter.Icon, effects, () =>
        {
            pit!.PunchPosition(new(0, -9), 0.18, vibrato: 16, elasticity: 0.5f);
            if (gemShare > 0)
                Glint(tile.Node, gemShare);

            onComplete();
        });
    }

    public void PlayTreasureFoundAnimation(int treasureIndex)
    {
        if (GetGemImage(treasureIndex)?.Node is not { } gem)
            return;
        var flash = gem.Part("Flash", Middle(), (gem.Width * 1.4f, gem.Width * 1.4f));
        flash.Add(new Image { Painting = new Halo(Palette.White), Color = Palette.White.Fade(0), CatchesTouches = false })
            .FadeTo(0.9f, 0.2).Yoyo(2).Then(flash.Destroy);
        gem.Glitter();
        Sound.Play("Sparkle");
    }

    /// <summary>Shakes the board and the counter, unless that is going on already.</summary>
    public void PlayNoPicksFeedback()
    {
        if (Counter.PlayNoPicksFeedback())
            pit?.PunchPosition(new(12, 0), 0.4, vibrato: 12, elasticity: 0.5f);
    }

    protected override void OnCreated()
    {
        Counter = Node.Part("Picks", Middle(), (250, 88)).Add<PickCounter>();
        effects = Node.Part("Effects", Fill());
    }

    static float GetBoardScaleRatio(int gridSize) => Math.Clamp((float)gridSize / BaseGridSize, MinBoardScaleRatio, 1);

    // The sound climbs as more of the gem comes to light.
    void Glint(Node tile, float gemShare)
    {
        Sound.Play("GemGlint", pitch: Sound.Climb((int)(3 * gemShare)));
        tile.BringToFront();
        tile.Burst(0xFFFFF3C4, CellSize * 1.8f);
    }

    void CreateTileGrid(int gridSize, HashSet<int> revealedTiles, string? coverPrefix)
    {
        // The carvings are the same for every board of a stage, so they give nothing away.
        var carvings = new Rng((ulong)HiddenPuzzleManager.CurrentStageNumber);
        for (var index = 0; index < gridSize * gridSize; index++)
        {
            var node = OnCells($"Tile_{index}", new(0, index / gridSize, index % gridSize, 1, 1), gridSize);
            node.SizeDelta += new Vector2(TileOverlap);
            tiles.Add(node.Add(new HiddenTileUI
            {
                TileIndex = index,
                CoverPicture = HiddenPuzzleManager.LoadSprite($"{coverPrefix ?? DefaultCovers}_{carvings.Range(0, CoverCount)}"),
                IsRevealed = revealedTiles.Contains(index),
                OnTileTapped = onTileTapped,
            }));
        }
    }

    void ClearBoard()
    {
        pit?.Destroy();
        effects.DestroyChildren();
        tiles.Clear();
        gems.Clear();
    }

    Node BuildPit(float side)
    {
        var outside = side + 2 * Pit.Rim + 12;
        var node = Node.Part("Pit", Middle(), (outside, outside));
        node.Add(new Image { Painting = new Pit() });
        node.SendToBack();
        foreach (var corner in new[] { TopLeft(-32, -32), TopRight(-32, -32), BottomLeft(-32, -32), BottomRight(-32, -32) })
            node.Icon(HiddenPuzzleManager.LoadSprite("stud"), corner, 68);
        return node;
    }

    // A turned gem keeps its upright picture.
    Image PlaceGem(PlacedTreasure placed, TreasureDefinition gem, int gridSize)
    {
        var node = OnCells($"Gem_{placed.TreasureIndex}", placed, gridSize);
        if (gem.width != gem.height && (placed.Width, placed.Height) == (gem.height, gem.width))
            (node.SizeDelta, node.Rotation) = (new(node.Height, node.Width), -90);
        var image = node.Add(new Image { KeepsAspect = true, CatchesTouches = false });
        image.SetPicture(HiddenPuzzleManager.LoadSprite(gem.spriteName));
        return image;
    }

    /// <summary>A part of the pit that lies exactly on some of its cells.</summary>
    Node OnCells(string name, PlacedTreasure cells, int gridSize)
    {
        var middle = new Vector2(
            cells.StartCol + (cells.Width - gridSize) / 2f, (gridSize - cells.Height) / 2f - cells.StartRow) * CellSize;
        return pit!.Part(name, Middle(middle.X, middle.Y), (cells.Width * CellSize, cells.Height * CellSize));
    }
}
