using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

/// <summary>One piece with bevelled edges. Its element is the piece's square and the padding around it.</summary>
public sealed record PiecePainting(Picture? Picture, int GridSize, int Index, PieceEdges Edges) : PieceShape(Edges)
{
    /// <summary>The side of the piece for which the widths of rim and shadow are given.</summary>
    const float LooseSide = 170;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    /// <summary>Gives it a white rim, a thickness and a shadow, as it has off the board.</summary>
    public bool IsLoose { get; init; }

    /// <summary>By how many degrees it lies askew while it is loose.</summary>
    public float Tilt => (Index * 5 % 7 - 3) * 2.5f;

    public override float PaddingRatio => IsLoose ? 0.34f : base.PaddingRatio;

    protected override void Paint(SKCanvas canvas, SKPath outline, SKSize cell)
    {
        if (IsLoose)
        {
            var unit = cell.Width / LooseSide;
            Trace(canvas, outline, Brush.Line(Palette.DeepNight.Fade(0.3f), 12 * unit), 0, 12 * unit);
            Trace(canvas, outline, Brush.Line(0xFFC9A8E0, 8 * unit), 0, 6 * unit);
            Trace(canvas, outline, Brush.Line(Palette.White, 8 * unit));
        }

        using (var face = FacePaint(cell))
            canvas.DrawPath(outline, face);

        // The bevel lands only on what is painted already, which costs far less than clipping to the outline.
        Trace(canvas, outline, Bevel(Palette.White.Fade(0.5f)), 2, 2);
        Trace(canvas, outline, Bevel(0x50201040), -2, -2);
        Trace(canvas, outline, Brush.Line(0xAA2A124A, 1.5f));
    }

    static SKPaint Bevel(SKColor color)
    {
        var pen = Brush.Line(color, 4);
        pen.BlendMode = SKBlendMode.SrcATop;
        return pen;
    }

    static void Trace(SKCanvas canvas, SKPath outline, SKPaint paint, float right = 0, float down = 0)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(right, down);
        using (paint)
            canvas.DrawPath(outline, paint);
    }

    SKPaint FacePaint(SKSize cell)
    {
        var paint = Brush.Flat(SKColors.Gray);
        if (Picture is not { Area: var area })
            return paint;

        var (row, column) = Math.DivRem(Index, GridSize);
        var place = SKMatrix.CreateTranslation(-area.Left, -area.Top)
            .PostConcat(SKMatrix.CreateScale(GridSize * cell.Width / area.Width, GridSize * cell.Height / area.Height))
            .PostConcat(SKMatrix.CreateTranslation(-column * cell.Width, -row * cell.Height));
        using var shader = Picture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, smooth, place);
        paint.Shader = shader;
        return paint;
    }
}
