namespace Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

/// <summary>A door: the size of its picture, which has the same name, and its gems in the order of their slots.</summary>
public sealed record HiddenDoorDefinition(float width, float height, DoorGemSlot[]? gems)
{
    public TreasureDefinition[] ResolveTreasures() =>
        [.. (gems ?? []).Select(gem => new TreasureDefinition(gem.gemId, gem.width, gem.height, $"gems/{gem.gemId}"))];
}
