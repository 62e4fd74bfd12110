using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

/// <summary>The shape of a piece in white, to be tinted. Its element is the piece's square and the padding around it.</summary>
public record PieceShape(PieceEdges Edges) : Painting
{
    /// <summary>The room for the tabs on each side, as a part of the square's side.</summary>
    public virtual float PaddingRatio => 0.22f;

    /// <summary>Shows it in the middle of a part, with a square of the given side.</summary>
    public Image ShowIn(Node parent, string name, float cellSize)
    {
        var side = cellSize * (1 + 2 * PaddingRatio);
        return parent.Part(name, Middle(), (side, side)).Decorate(this);
    }

    public sealed override void Paint(SKCanvas canvas, SKSize size)
    {
        var side = size.Width / (1 + 2 * PaddingRatio);
        using var outline = JigsawPieceShapeGenerator.BuildPieceBoundary(Edges, new(side, side));
        canvas.Translate(side * PaddingRatio, side * PaddingRatio);
        Paint(canvas, outline, new(side, side));
    }

    /// <summary>Paints it with the upper left corner of its square at the origin.</summary>
    protected virtual void Paint(SKCanvas canvas, SKPath outline, SKSize cell)
    {
        using var white = Brush.Flat(Palette.White);
        canvas.DrawPath(outline, white);
    }
}
