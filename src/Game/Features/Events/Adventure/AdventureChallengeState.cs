/*
 * Names six states of a challenge, with Inactive as the default.
 */
namespace Kestrane.Game.Features.Events.Adventure;

public enum AdventureChallengeState
{
    Inactive,
    Available,
    InProgress,
    Completed,
    Cooldown,
    Eliminated,
}
