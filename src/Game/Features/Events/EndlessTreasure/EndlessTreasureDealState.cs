namespace Kestrane.Game.Features.Events.EndlessTreasure;

public enum EndlessTreasureDealState
{
    Locked,
    Available,

    /// <summary>Taken, for free or for money.</summary>
    Claimed,
}
