namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>A door: the size of its picture, which has the same name, and its gems in the order of their slots.</summary>
public sealed record HiddenDoorDefinition(float width, float height, DoorGemSlot[]? gems)
{
    public TreasureDefinition[] ResolveTreasures() =>
        [.. (gems ?? []).Select(gem => new TreasureDefinition(gem.gemId, gem.width, gem.height, $"gems/{gem.gemId}"))];
}

/// <summary>A gem of a door, measured in tiles, and where it belongs.</summary>
public readonly record struct DoorGemSlot(string gemId, int width, int height, SlotRectangle? slot);

/// <summary>Its middle is measured from that of the door; it is turned counter-clockwise by degrees.</summary>
public sealed record SlotRectangle(float x, float y, float width, float height, float rotation);
