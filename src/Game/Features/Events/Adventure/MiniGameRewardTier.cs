/*
 * Ranks rewards in three tiers, rising from Bronze to Gold.
 */
namespace Kestrane.Game.Features.Events.Adventure;

public enum MiniGameRewardTier
{
    Bronze,
    Silver,
    Gold,
}
