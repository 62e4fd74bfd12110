using System.Numerics;
using Kestrane.Game.Features.Events.Jigsaw.Shapes;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>The nine pieces of a picture, pulled a little apart. It stands in place of the board between two events.</summary>
static class JigsawTeaser
{
    const int GridSize = 3;
    const float Side = 206;
    const float Spacing = Side * 1.3f;

    public static void Show(Node parent, Picture? picture)
    {
        foreach (var piece in JigsawPieceShapeGenerator.GenerateAllPieces(picture, GridSize))
        {
            var (row, column) = Math.DivRem(piece.Index, GridSize);
            var node = (piece with { IsLoose = true }).ShowIn(parent, "Piece", Side).Node;
            (node.Position, node.Rotation) = (new Vector2(column - 1, 1 - row) * Spacing, piece.Tilt);
            node.GrowIn(0.05 * piece.Index);
        }
    }
}
