/*
 * Tells whether the offer is open; the manager derives it on each read.
 */
namespace Kestrane.Game.Features.Events.EndlessTreasure;

public enum EndlessTreasureEventState
{
    Locked,
    Active,
    Completed,
    Expired,
}
