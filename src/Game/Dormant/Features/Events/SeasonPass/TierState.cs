/*
 * Names the stages of a tier, from locked to claimed on both tracks.
 */
namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

public enum TierState
{
    Locked,
    Unlocked,
    FreeClaimed,
    PremiumClaimed,
    FullyClaimed,
}
