using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

/// <summary>Cuts a picture into pieces. The cut is not stored: every board draws a new one.</summary>
public static class JigsawPieceShapeGenerator
{
    /// <summary>The pieces, row by row from the top; grey ones where there is no picture.</summary>
    public static PiecePainting[] GenerateAllPieces(Picture? picture, int gridSize) =>
        [.. GenerateEdgeAssignments(gridSize).Cast<PieceEdges>()
            .Select((edges, index) => new PiecePainting(picture, gridSize, index, edges))];

    /// <summary>The sides of all pieces by row and column: flat at the border, a tab against a blank everywhere else.</summary>
    public static PieceEdges[,] GenerateEdgeAssignments(int gridSize)
    {
        var edges = new PieceEdges[gridSize, gridSize];
        for (var row = 0; row < gridSize; row++)
        {
            for (var column = 0; column < gridSize; column++)
            {
                edges[row, column] = new(
                    Top: row == 0 ? JigsawEdgeType.Flat : Opposite(edges[row - 1, column].Bottom),
                    Left: column == 0 ? JigsawEdgeType.Flat : Opposite(edges[row, column - 1].Right),
                    Bottom: RandomSide(row),
                    Right: RandomSide(column));
            }
        }
        return edges;

        JigsawEdgeType RandomSide(int line) =>
            line == gridSize - 1 ? JigsawEdgeType.Flat : Rng.Shared.Unit() > 0.5 ? JigsawEdgeType.Tab : JigsawEdgeType.Blank;
    }

    /// <summary>The outline of a piece whose square has its upper left corner at the origin, y downwards.</summary>
    public static SKPath BuildPieceBoundary(PieceEdges edges, SKSize cell)
    {
        // Two neighbours trace their common side in the same direction, because the knob is not quite symmetric.
        IEnumerable<Vector2> points =
        [
            .. Side(edges.Top).Select(point => new Vector2(point.X, -point.Y)),
            .. Side(edges.Right).Select(point => new Vector2(1 + point.Y, point.X)),
            .. Side(edges.Bottom).Reverse().Select(point => new Vector2(point.X, 1 + point.Y)),
            .. Side(edges.Left).Reverse().Select(point => new Vector2(-point.Y, point.X)),
        ];
        using var outline = new SKPathBuilder();
        outline.AddPoly([.. points.Select(point => new SKPoint(point.X * cell.Width, point.Y * cell.Height))], close: true);
        return outline.Detach();
    }

    static IEnumerable<Vector2> Side(JigsawEdgeType type) =>
        type == JigsawEdgeType.Flat
            ? [Vector2.Zero, Vector2.UnitX]
            : JigsawBezierCurve.TemplateSamples.Select(point => type == JigsawEdgeType.Tab ? point : point with { Y = -point.Y });

    static JigsawEdgeType Opposite(JigsawEdgeType type) => type == JigsawEdgeType.Tab ? JigsawEdgeType.Blank : JigsawEdgeType.Tab;
}
