namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>A product of the store that pays for a deal, and its price as it is shown.</summary>
public sealed record EndlessTreasurePriceTier(string ProductId, string DisplayPrice);
