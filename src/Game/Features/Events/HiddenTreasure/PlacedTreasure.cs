namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>A gem on the board. A turned one has its width and height swapped.</summary>
public readonly record struct PlacedTreasure(int TreasureIndex, int StartRow, int StartCol, int Width, int Height);
