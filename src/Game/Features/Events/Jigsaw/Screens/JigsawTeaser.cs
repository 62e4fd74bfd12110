using System.Numerics;
using Kestrane.Game.Features.Events.Jigsaw.Shapes;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>Loose pieces of a picture, as a decoration.</summary>
static class JigsawTeaser
{
    /// <summary>Three pieces in a fan, for the header.</summary>
    public static void ShowFan(Node parent, Picture? picture)
    {
        var pieces = JigsawPieceShapeGenerator.GenerateAllPieces(picture, 4);
        Show(parent, pieces[5], new(-146, 4), 96, 18, delay: 0.3);
        Show(parent, pieces[10], new(146, 4), 96, -20, delay: 0.36);
        Show(parent, pieces[6], new(0, 24), 104, -6, delay: 0.42);
    }

    /// <summary>All nine pieces, pulled a little apart, in place of the board between two events.</summary>
    public static void ShowScattered(Node parent, Picture? picture)
    {
        const float side = 210;
        foreach (var piece in JigsawPieceShapeGenerator.GenerateAllPieces(picture, 3))
        {
            var place = new Vector2(piece.Index % 3 - 1, 1 - piece.Index / 3) * side * 1.3f;
            Show(parent, piece, place, side, (piece.Index * 5 % 7 - 3) * 3.5f, delay: 0.05 * piece.Index);
        }
    }

    static void Show(Node parent, PiecePainting piece, Vector2 place, float side, float turn, double delay) =>
        parent.After(delay, () =>
        {
            var node = (piece with { IsLoose = true }).ShowIn(parent, "Piece", side).Node;
            (node.Position, node.Rotation) = (place, turn);
            node.PopIn();
        });
}
