namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>A deal as the player's progress leaves it.</summary>
public readonly record struct EndlessTreasureDealView(
    int Index, EndlessTreasureDealState State, EndlessTreasureDealDefinition Definition);
