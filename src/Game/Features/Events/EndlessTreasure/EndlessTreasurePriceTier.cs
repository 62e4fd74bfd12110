namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>A product of the store that pays for a deal. Its place in the list selects it, not its index.</summary>
public sealed record EndlessTreasurePriceTier(int tierIndex, string productId, string displayPrice);
