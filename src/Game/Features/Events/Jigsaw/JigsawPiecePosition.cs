namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>Where in the picture a piece lies. Pieces are offered in this order.</summary>
public enum JigsawPiecePosition
{
    Corner,
    Edge,
    Interior,
}
