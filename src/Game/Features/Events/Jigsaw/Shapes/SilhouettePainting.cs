using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

/// <summary>The shape of a piece in white, to be tinted.</summary>
public sealed record SilhouettePainting(PieceEdges Edges) : Painting
{
    public override float Bleed => 44;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var outline = JigsawPieceShapeGenerator.BuildPieceBoundary(Edges, size);
        using var white = Brush.Flat(Palette.White);
        canvas.DrawPath(outline, white);
    }
}
