using System.Numerics;
using Kestrane.Game.Core.Play.Levels;

namespace Kestrane.Game.WordGame.Board;

/// <summary>
/// Sizes the cells of a board and places its rows: the answers in columns, from top to bottom, and above them the header
/// with the word that takes all letters. Places are those of the rows' lower left corners.
/// </summary>
public sealed class BoardLayout
{
    const float FootRoom = 0.8f;

    readonly int[] lengths;
    readonly int mainWordLength;
    readonly Vector2 size;
    readonly Vector2[] places;
    float startFirstColX;
    bool hasLongLine;

    /// <param name="lengths">How many letters the answers have, without the header.</param>
    /// <param name="mainWordLength">How many letters the header has; 0 for none.</param>
    /// <param name="room">Where the board stands.</param>
    public BoardLayout(int[] lengths, int mainWordLength, BoardRoom room)
    {
        this.lengths = lengths;
        this.mainWordLength = mainWordLength;
        size = room.Size;
        NumCol = Math.Min(room.MostColumns, lengths.Length switch { < 5 => 1, < 11 => 2, < 16 => 3, _ => 4 });
        NumRow = (lengths.Length + NumCol - 1) / NumCol;
        places = new Vector2[lengths.Length + (mainWordLength > 0 ? 1 : 0)];
        SetWordGrid(room.RowGap);
        SetLinesPosition();
    }

    public int NumCol { get; }

    /// <summary>The rows of a column, without the header.</summary>
    public int NumRow { get; }

    /// <summary>The rows from top to bottom, with the header.</summary>
    public int AllRows => NumRow + (mainWordLength > 0 ? 1 : 0);

    public float CellSize { get; private set; }

    /// <summary>The gap between two rows.</summary>
    public float Gap => (size.Y - CellSize * AllRows) / (AllRows + 1);

    /// <summary>The row positions, the header last.</summary>
    public IReadOnlyList<Vector2> Places => places;

    IEnumerable<int> ColumnLengths => Enumerable.Range(0, NumCol).Select(GetMaxWordLength).Where(length => length > 0);

    /// <summary>How wide a word is, as a multiple of a cell.</summary>
    public static float WidthOf(int letters) => letters + Const.CELL_GAP_COEF * (letters - 1);

    int GetMaxWordLength(int column) => lengths.Skip(column * NumRow).Take(NumRow).DefaultIfEmpty().Max();

    void SetWordGrid(float rowGap) => CellSize = NumCol == 1 ? SizeOneColumn(rowGap) : SizeColumns(rowGap);

    float SizeOneColumn(float rowGap)
    {
        var longest = lengths.Append(mainWordLength).Max();
        var byHeight = size.Y / (rowGap * (AllRows - 1) + AllRows + FootRoom);
        var byWidth = size.X / WidthOf(longest);
        hasLongLine = byWidth < byHeight;
        return Math.Min(byWidth, byHeight);
    }

    float SizeColumns(float rowGap)
    {
        var width = ColumnLengths.Sum(WidthOf) + Const.COL_GAP_COEF * (NumCol - 1);
        var byHeight = size.Y / (rowGap * (AllRows + 1) + AllRows);
        var cellSize = Math.Min(size.X / Math.Max(width, WidthOf(mainWordLength)), byHeight);
        startFirstColX = (size.X - width * cellSize) / 2;
        return cellSize;
    }

    void SetLinesPosition()
    {
        var left = startFirstColX;
        foreach (var (column, longest) in ColumnLengths.Index())
        {
            for (var i = column * NumRow; i < Math.Min(lengths.Length, (column + 1) * NumRow); i++)
                places[i] = new(NumCol == 1 ? Centred(lengths[i]) : left, HeightOf(i % NumRow));
            left += (WidthOf(longest) + Const.COL_GAP_COEF) * CellSize;
        }
        if (mainWordLength > 0)
            places[^1] = new(Centred(mainWordLength), CellSize * NumRow + Gap * AllRows);
    }

    float Centred(int letters) => (size.X - WidthOf(letters) * CellSize) / 2;

    // A single column whose cells fill the height keeps its rows close; all others spread over it.
    float HeightOf(int row)
    {
        var below = NumRow - row - 1;
        return NumCol == 1 && mainWordLength == 0 && !hasLongLine
            ? CellSize * (FootRoom / 2 + (1 + Const.CELL_GAP_COEF) * below)
            : Gap + (CellSize + Gap) * below;
    }
}
