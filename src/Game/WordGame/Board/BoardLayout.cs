using System.Numerics;

namespace Kestrane.Game.WordGame.Board;

/// <summary>What a board's layout depends on beside its words.</summary>
/// <param name="Size">The room there is.</param>
/// <param name="RowGap">The least gap between rows, as a part of a cell.</param>
/// <param name="MostColumns">How many columns it may have at most.</param>
public readonly record struct BoardRoom(Vector2 Size, float RowGap = 0.12f, int MostColumns = 3);

/// <summary>
/// Sizes the cells of a board and places its rows: the answers in columns, from top to bottom, and above them the header
/// with the word that takes all letters. Places are those of the rows' lower left corners.
/// </summary>
public sealed class BoardLayout
{
    /// <summary>From cell to cell, as a part of a cell.</summary>
    public const float LetterGap = 0.08f;

    const float ColumnGap = 0.32f;
    const float FootRoom = 0.8f;

    readonly int[] lengths;
    readonly int header;
    readonly Vector2 size;
    readonly Vector2[] places;
    float left;
    bool isWidthFull;

    /// <param name="lengths">How many letters the answers have, without the header.</param>
    /// <param name="header">How many letters the header has; 0 for none.</param>
    /// <param name="room">Where the board stands.</param>
    public BoardLayout(int[] lengths, int header, BoardRoom room)
    {
        this.lengths = lengths;
        this.header = header;
        size = room.Size;
        Columns = Math.Min(lengths.Length < 5 ? 1 : lengths.Length < 11 ? 2 : 3, room.MostColumns);
        Rows = (lengths.Length + Columns - 1) / Columns;
        places = new Vector2[lengths.Length + (header > 0 ? 1 : 0)];
        if (Columns == 1)
            SizeColumn(room.RowGap);
        else
            SizeColumns(room.RowGap);
        Place();
    }

    public int Columns { get; }

    /// <summary>The rows of a column, without the header.</summary>
    public int Rows { get; }

    /// <summary>The rows from top to bottom, with the header.</summary>
    public int AllRows => Rows + (header > 0 ? 1 : 0);

    public float CellSize { get; private set; }

    /// <summary>What is free between two rows.</summary>
    public float Gap => (size.Y - CellSize * AllRows) / (AllRows + 1);

    /// <summary>Where the rows stand, the header last.</summary>
    public IReadOnlyList<Vector2> Places => places;

    IEnumerable<int> ColumnLengths => lengths.Chunk(Math.Max(1, Rows)).Select(column => column.Max());

    /// <summary>How wide a word is, as a multiple of a cell.</summary>
    public static float WidthOf(int letters) => letters + LetterGap * (letters - 1);

    void SizeColumn(float rowGap)
    {
        var longest = lengths.Append(header).Max();
        var byHeight = size.Y / (rowGap * (AllRows - 1) + AllRows + FootRoom);
        var byWidth = size.X / WidthOf(longest);
        isWidthFull = byWidth < byHeight;
        CellSize = Math.Min(byWidth, byHeight);
    }

    void SizeColumns(float rowGap)
    {
        var width = ColumnLengths.Sum(WidthOf) + ColumnGap * (Columns - 1);
        var byHeight = size.Y / (rowGap * (AllRows + 1) + AllRows);
        CellSize = Math.Min(size.X / Math.Max(width, WidthOf(header)), byHeight);
        left = (size.X - width * CellSize) / 2;
    }

    void Place()
    {
        var columnLeft = left;
        foreach (var (column, longest) in ColumnLengths.Index())
        {
            for (var i = column * Rows; i < Math.Min(lengths.Length, (column + 1) * Rows); i++)
                places[i] = new(Columns == 1 ? Centred(lengths[i]) : columnLeft, HeightOf(i % Rows));
            columnLeft += (WidthOf(longest) + ColumnGap) * CellSize;
        }
        if (header > 0)
            places[^1] = new(Centred(header), CellSize * Rows + Gap * AllRows);
    }

    float Centred(int letters) => (size.X - WidthOf(letters) * CellSize) / 2;

    // A single column whose cells fill the height keeps its rows close; all others spread over it.
    float HeightOf(int row)
    {
        var below = Rows - row - 1;
        return Columns == 1 && header == 0 && !isWidthFull
            ? CellSize * (FootRoom / 2 + (1 + LetterGap) * below)
            : Gap + (CellSize + Gap) * below;
    }
}
