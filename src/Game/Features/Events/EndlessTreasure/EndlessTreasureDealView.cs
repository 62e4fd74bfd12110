namespace Kestrane.Game.Features.Events.EndlessTreasure;

public enum EndlessTreasureDealState
{
    Locked,
    Available,

    /// <summary>Taken, for free or for money.</summary>
    Claimed,
}

/// <summary>A deal as the player's progress leaves it.</summary>
public readonly record struct EndlessTreasureDealView(
    int Index, EndlessTreasureDealState State, EndlessTreasureDealDefinition Definition);
