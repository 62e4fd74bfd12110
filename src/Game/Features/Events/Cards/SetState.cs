/*
 * Ranks a set's progress; the order matters, as screens test for >= Completed.
 */
namespace Kestrane.Game.Features.Events.Cards;

public enum SetState
{
    Locked,
    Empty,
    InProgress,
    Completed,
    RewardClaimed,
}
