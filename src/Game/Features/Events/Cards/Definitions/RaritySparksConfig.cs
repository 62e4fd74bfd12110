namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>The card stars that a duplicate of each rarity pays.</summary>
public sealed record RaritySparksConfig(int common = 1, int uncommon = 2, int rare = 5, int epic = 10, int legendary = 20);
