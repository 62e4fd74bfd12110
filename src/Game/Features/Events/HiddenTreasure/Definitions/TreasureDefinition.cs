namespace Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

/// <summary>A gem, measured in tiles as its picture stands.</summary>
public readonly record struct TreasureDefinition(string? treasureId, int width, int height, string? spriteName = null)
{
    internal int Area => width * height;
}
