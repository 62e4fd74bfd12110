using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

/// <summary>One piece with bevelled edges. Its element is the piece's square; the tabs reach beyond it.</summary>
public sealed record PiecePainting(Picture? Picture, int GridSize, int Index, PieceEdges Edges) : Painting
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    /// <summary>Gives it a white rim, a thickness and a shadow, as it has off the board.</summary>
    public bool IsLoose { get; init; }

    public override float Bleed => IsLoose ? 76 : 44;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var outline = JigsawPieceShapeGenerator.BuildPieceBoundary(Edges, size);
        if (IsLoose)
        {
            Trace(canvas, outline, Brush.Soft(Palette.DeepNight.Fade(0.55f), 7), 0, 15);
            Trace(canvas, outline, Brush.Line(0xFFC9A8E0, 8), 0, 6);
            Trace(canvas, outline, Brush.Line(Palette.White, 8));
        }
        using (new SKAutoCanvasRestore(canvas))
        {
            canvas.ClipPath(outline, antialias: true);
            PaintFace(canvas, size);
            Trace(canvas, outline, Brush.Line(Palette.White.Fade(0.55f), 4), 2, 2);
            Trace(canvas, outline, Brush.Line(0x55201040, 4), -2, -2);
        }
        Trace(canvas, outline, Brush.Line(0xAA2A124A, 1.5f));
    }

    static void Trace(SKCanvas canvas, SKPath outline, SKPaint paint, float right = 0, float down = 0)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(right, down);
        using (paint)
            canvas.DrawPath(outline, paint);
    }

    void PaintFace(SKCanvas canvas, SKSize cell)
    {
        canvas.DrawColor(SKColors.Gray, SKBlendMode.SrcOver);
        var (row, column) = Math.DivRem(Index, GridSize);
        var whole = SKRect.Create(-column * cell.Width, -row * cell.Height, GridSize * cell.Width, GridSize * cell.Height);
        if (Picture is not null)
            canvas.DrawImage(Picture.Image, Picture.Area, whole, smooth);
    }
}
