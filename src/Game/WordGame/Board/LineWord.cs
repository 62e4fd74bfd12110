using System.Numerics;
using Kestrane.Game.Progression;

namespace Kestrane.Game.WordGame.Board;

/// <summary>A row of the board: one answer, letter by letter.</summary>
public sealed class LineWord : Component
{
    const double SecondsToNextLetter = 0.1;

    readonly List<Cell> cells = [];

    /// <summary>The word, in capitals.</summary>
    public required string Answer { get; init; }

    /// <summary>Whether it is the word above the others, which takes all letters.</summary>
    public required bool IsHeader { get; init; }

    public required GameLook Look { get; init; }

    /// <summary>Whether the word was found.</summary>
    public bool IsShown { get; private set; }

    public int CellCount => cells.Count;

    public Cell? GetCellAt(int index) => cells.ElementAtOrDefault(index);

    /// <summary>Puts the row to a place given by its lower left corner.</summary>
    public void Arrange(Vector2 corner, float cellSize)
    {
        Node.At(0, 0, corner.X, corner.Y).Size = new(BoardLayout.WidthOf(CellCount) * cellSize, cellSize);
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].Node.Position = new((0.5f + (1 + BoardLayout.LetterGap) * i) * cellSize, cellSize / 2);
            cells[i].Resize(cellSize);
        }
    }

    /// <summary>Counts as found from now on, with all cells; the letters come flying one after the other.</summary>
    public void ShowAnswer(FlyLayer layer)
    {
        IsShown = true;
        foreach (var cell in cells)
            cell.IsShown = true;

        // No routine, which would end if the player left the screen meanwhile.
        foreach (var (place, cell) in cells.Index())
        {
            Node.After(place * SecondsToNextLetter, () => layer.Fly(cell, place, cells.Count));
            Node.After((place + 1) * SecondsToNextLetter, cell.LayTile);
        }
    }

    /// <summary>Shows a hidden letter for good. With the last one the word counts as found.</summary>
    /// <param name="index">Its place in the word.</param>
    /// <param name="delay">When it is seen; it counts from now on.</param>
    public void RevealCellAt(int index, double delay = 0)
    {
        HintSaveManager.SaveRevealedCell(Answer, index);
        if (cells.Count(cell => !cell.IsShown) > 1)
            cells[index].ShowHint(delay);
        else
            WordRegion.Instance.CheckAnswer(Answer);
    }

    /// <summary>Draws the eye to the row: the word was found before, or something like it is looked for.</summary>
    public void ShowExists()
    {
        foreach (var (place, cell) in cells.Index())
            cell.Hop(place * 0.04);
        var light = Node.Plate(Look.Cell, Fill(-8));
        light.CatchesTouches = false;
        light.Color = Palette.White.Fade(0);
        light.FadeTo(1, 0.15).Yoyo(2).Then(light.Node.Destroy);
    }

    protected override void OnCreated()
    {
        foreach (var letter in Answer)
        {
            var ground = Node.Plate(Look.Cell, node => node.AnchorMin = node.AnchorMax = default);
            cells.Add(ground.Node.Add(new Cell
            {
                Letter = $"{letter}",
                Ground = ground,
                IsGold = IsHeader,
                TilePlate = IsHeader ? Look.HeaderTile : Look.Tile,
            }));
        }
    }
}
