/*
 * A type separate from its namesake one namespace up, with equal members.
 */
namespace Kestrane.Game.Features.Events.Adventure.Dormant;

public enum MiniGameRewardTier
{
    Bronze,
    Silver,
    Gold,
}
