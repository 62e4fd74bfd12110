/*
 * Paints the empty jigsaw board: a glowing ground, then the pieces' outlines in three passes.
 * Paint makes one brush for each pass and hands it to Trace, which finds a piece's place from its
 * index, counted row by row.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

/// <summary>The empty board: the borders of all pieces, with every second place a little lighter.</summary>
public sealed record OutlinePainting(IReadOnlyList<PiecePainting> Pieces, SKColor Ground, SKColor Line, float LineWidth)
    : Painting
{
    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var middle = new SKPoint(size.Width / 2, size.Height / 2);
        using (var ground = Brush.Ball(middle, size.Width * 0.75f, Ground.Mix(0xFFB060F0, 0.4f), Ground))
            canvas.DrawPaint(ground);

        using var light = Brush.Flat(Palette.White.Fade(0.06f));
        using var groove = Brush.Line(Palette.DeepNight.Fade(0.4f), LineWidth * 3);
        using var pen = Brush.Line(Line, LineWidth);
        // Filled where row and column add up to an even number: in a grid of 4, index 5 (row 1,
        // column 1) is lightened and index 6 is not.
        Trace(canvas, size, light, Pieces.Where(piece => (piece.Index / piece.GridSize + piece.Index % piece.GridSize) % 2 == 0));
        // Three times as wide as the pen, so it has to come first or it would hide the line.
        Trace(canvas, size, groove, Pieces);
        Trace(canvas, size, pen, Pieces);
    }

    static void Trace(SKCanvas canvas, SKSize size, SKPaint paint, IEnumerable<PiecePainting> pieces)
    {
        foreach (var piece in pieces)
        {
            var cell = new SKSize(size.Width / piece.GridSize, size.Height / piece.GridSize);
            using var outline = JigsawPieceShapeGenerator.BuildPieceBoundary(piece.Edges, cell);
            using var restore = new SKAutoCanvasRestore(canvas);
            // Undone by the restore at the end of each turn, so every shift starts from the
            // board's corner.
            canvas.Translate(piece.Index % piece.GridSize * cell.Width, piece.Index / piece.GridSize * cell.Height);
            canvas.DrawPath(outline, paint);
        }
    }
}
