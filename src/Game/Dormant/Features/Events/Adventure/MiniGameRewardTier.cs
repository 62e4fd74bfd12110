/*
 * The values index miniGameMultipliers, so their order decides the pay.
 */
namespace Kestrane.Game.Dormant.Features.Events.Adventure;

public enum MiniGameRewardTier
{
    Bronze,
    Silver,
    Gold,
}
