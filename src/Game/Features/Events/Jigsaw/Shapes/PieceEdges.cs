namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

/// <summary>The four sides of a piece.</summary>
public readonly record struct PieceEdges(JigsawEdgeType Top, JigsawEdgeType Right, JigsawEdgeType Bottom, JigsawEdgeType Left);
