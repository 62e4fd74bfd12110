using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

/// <summary>The borders of all pieces of a board, on a ground of one colour.</summary>
public sealed record OutlinePainting(IReadOnlyList<PiecePainting> Pieces, SKColor Ground, SKColor Line, float LineWidth)
    : Painting
{
    public override bool IsOpaque => Ground.Alpha == 255;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        canvas.DrawColor(Ground);
        using var pen = Brush.Line(Line, LineWidth);
        foreach (var piece in Pieces)
        {
            var cell = new SKSize(size.Width / piece.GridSize, size.Height / piece.GridSize);
            using var outline = JigsawPieceShapeGenerator.BuildPieceBoundary(piece.Edges, cell);
            using var restore = new SKAutoCanvasRestore(canvas);
            canvas.Translate(piece.Index % piece.GridSize * cell.Width, piece.Index / piece.GridSize * cell.Height);
            canvas.DrawPath(outline, pen);
        }
    }
}
