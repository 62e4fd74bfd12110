using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.WordGame.Board;

/// <summary>A row of the board: one answer, letter by letter.</summary>
public sealed partial class LineWord : Component
{
    const double SecondsToNextLetter = 0.1;

    // Fractions of the cell size.
    const float TileShare = 0.94f;
    const float TileStep = 0.995f;
    const float PlateRim = 0.05f;

    static readonly Plate highlight =
        Plate.Flat(Palette.White.Fade(0.3f)) with { Corner = 0.26f, Rim = Skin.Gold.Top, RimWidth = 5 };

    readonly List<Cell> cells = [];
    Node plate = null!;

    /// <summary>The word, in capitals.</summary>
    public required string Answer { get; init; }

    /// <summary>Whether it is the header word, which uses all letters.</summary>
    public required bool IsHeader { get; init; }

    public required GameLook Look { get; init; }

    public required FlyLayer FlyLayer { get; init; }

    /// <summary>Whether the word was found.</summary>
    public bool IsShown { get; private set; }

    /// <summary>The plate under its tiles.</summary>
    public Node Backing => plate;

    public int CellCount => cells.Count;

    /// <summary>The stored form of the row: 1 for each revealed letter, 0 for each hidden one.</summary>
    public string Progress => string.Concat(cells.Select(cell => cell.IsShown ? '1' : '0'));

    public Cell? GetCellAt(int index) => cells.ElementAtOrDefault(index);

    /// <summary>
    /// Sizes the row. The tiles sit slightly closer than the cell pitch, on one plate, so that each word reads as a unit.
    /// </summary>
    public void SetLineWidth(float cellSize, bool isCentred)
    {
        Node.Size = new(BoardLayout.WidthOf(CellCount) * cellSize, cellSize);
        var (tile, step, rim) = (TileShare * cellSize, TileStep * cellSize, PlateRim * cellSize);
        var width = tile + step * (CellCount - 1);
        var left = isCentred ? (Node.Width - width) / 2 : 2 * rim;
        plate.At(0, 0.5f, left - rim).Size = new(width + 2 * rim, tile * 1.06f + 2 * rim);
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].Node.Position = new(left + tile / 2 + step * i, cellSize / 2);
            cells[i].Resize(tile);
        }
    }

    /// <summary>Restores the stored letters. If all are revealed, the word counts as found.</summary>
    public void SetProgress(string progress)
    {
        foreach (var (cell, state) in cells.Zip(progress))
        {
            if (state != '1' || cell.IsShown)
                continue;
            cell.IsShown = true;
            cell.ShowText(isHint: false);
        }
        IsShown = !progress.Contains('0');
    }

    /// <summary>
    /// Marks the word as found and reveals its letters in turn. They fly in from the traced word, unless a hint completed the
    /// word or it is being restored.
    /// </summary>
    public void ShowAnswer()
    {
        HintSaveManager.ClearHintsForWord(Answer);
        IsShown = true;
        var isTraced = FlyLayer.Preview.GetText() == Answer;

        // Not a routine, which would stop if the player left the screen meanwhile.
        foreach (var (place, cell) in cells.Index())
        {
            cell.IsShown = true;
            Node.After(
                place * SecondsToNextLetter, isTraced ? () => cell.Animate(FlyLayer, place, cells.Count) : cell.OnMoveToComplete);
            Node.After((place + 1) * SecondsToNextLetter, cell.LayTile);
        }
    }

    /// <summary>Reveals the first hidden letter.</summary>
    public void ShowHint() => Reveal(cells.Find(cell => !cell.IsShown));

    /// <summary>Reveals a hidden letter. The last one completes the word.</summary>
    /// <param name="cellIndex">Its place in the word.</param>
    /// <param name="delay">When it is seen; it counts from now on.</param>
    /// <returns>False, and nothing happens, where there is none.</returns>
    public bool RevealCellAt(int cellIndex, double delay = 0)
    {
        if (GetCellAt(cellIndex) is not { } cell)
        {
            Log.Error($"[LineWord] RevealCellAt: Invalid cell index {cellIndex}, cells count: {CellCount}");
            return false;
        }
        if (cell.IsShown)
        {
            Log.Info($"[LineWord] RevealCellAt: Cell {cellIndex} already shown");
            return false;
        }
        Reveal(cell, delay);
        Log.Info($"[LineWord] RevealCellAt: Revealed cell {cellIndex} with letter '{cell.Letter}'");
        return true;
    }

    /// <summary>Highlights the row, for example when its word is traced again.</summary>
    public void ShowExists()
    {
        Wave();
        AnimateHighlightColor();
    }

    /// <summary>Makes the cells hop one after the other.</summary>
    public void Wave()
    {
        foreach (var (place, cell) in cells.Index())
            cell.ShowExists(place * 0.04);
    }

    /// <summary>Flashes the row.</summary>
    public void AnimateHighlightColor()
    {
        var wordHighlight = plate.Plate(highlight, Fill(-4));
        wordHighlight.CatchesTouches = false;
        wordHighlight.Color = Palette.White.Fade(0);
        wordHighlight.FadeTo(1, 0.25).Yoyo(2).Then(wordHighlight.Node.Destroy);
    }

    protected override void OnCreated()
    {
        plate = Node.Plate(Look.Row, Middle()).Node;
        foreach (var letter in Answer)
        {
            var image = Node.Plate(IsHeader ? Look.HeaderCell : Look.Cell, node => node.AnchorMin = node.AnchorMax = default);
            cells.Add(image.Node.Add(new Cell
            {
                Letter = $"{letter}",
                CellImage = image,
                IsGold = IsHeader,
                TilePlate = IsHeader ? Look.HeaderTile : Look.Tile,
            }));
        }
    }

    void SaveHintUsed(int cellIndex) => HintSaveManager.SaveRevealedCell(Answer, cellIndex);

    void Reveal(Cell? cell, double delay = 0)
    {
        if (cell is null)
            return;
        SaveHintUsed(cells.IndexOf(cell));
        cell.Node.After(delay, () => FlyLayer.Spark(cell));
        if (cells.Count(other => !other.IsShown) > 1)
            cell.ShowHint(delay + FlyLayer.SparkSeconds);
        else
            WordRegion.Instance.CheckAnswer(Answer);
    }
}
