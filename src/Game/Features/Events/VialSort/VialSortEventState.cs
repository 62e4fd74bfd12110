/*
 * Names the states that VialSortManager.CurrentState chooses between.
 */
namespace Kestrane.Game.Features.Events.VialSort;

public enum VialSortEventState
{
    Locked,
    Active,
    Completed,
    Expired,
    BetweenEvents,
}
