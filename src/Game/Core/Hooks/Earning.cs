namespace Kestrane.Game.Core.Hooks;

/// <summary>What a won level brings an event, and the story hands over to the room.</summary>
public enum Earning
{
    None,
    Keys,
    JigsawPoints,
    VialSortPoints,
    Picks,
}
