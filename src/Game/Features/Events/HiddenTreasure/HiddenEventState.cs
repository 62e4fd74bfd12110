/*
 * Lists what HiddenPuzzleManager.CurrentState can answer; it tests for Locked first and falls
 * through to Active last.
 */
namespace Kestrane.Game.Features.Events.HiddenTreasure;

public enum HiddenEventState
{
    Locked,
    Active,
    Completed,
    Expired,
    BetweenEvents,
}
