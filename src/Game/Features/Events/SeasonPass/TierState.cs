/*
 * Lists the states of a tier, from locked to fully claimed.
 */
namespace Kestrane.Game.Features.Events.SeasonPass;

public enum TierState
{
    Locked,
    Unlocked,
    FreeClaimed,
    PremiumClaimed,
    FullyClaimed,
}
