namespace Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

/// <summary>A door: the size of its picture, which has the same name, and its gems in the order of their slots.</summary>
public sealed record HiddenDoorDefinition(float width, float height, DoorGemSlot[]? gems)
{
    /// <summary>The pictures of its stage's tiles are named this, "_" and a number from 0.</summary>
    public string? coverPrefix { get; init; }

    /// <summary>Where the door opens when it is full; null for one that stays shut.</summary>
    public SlotRectangle? vault { get; init; }

    /// <summary>The picture of what lies behind it.</summary>
    public string? vaultPicture { get; init; }

    public TreasureDefinition[] ResolveTreasures() =>
        [.. (gems ?? []).Select(gem => new TreasureDefinition(gem.gemId, gem.width, gem.height, $"gems/{gem.gemId}"))];
}
