/*
 * The states of the day's challenge; Inactive, being zero, is the default.
 */
namespace Kestrane.Game.Dormant.Features.Events.Adventure;

public enum AdventureChallengeState
{
    Inactive,
    Available,
    InProgress,
    Completed,
    Cooldown,
    Eliminated,
}
