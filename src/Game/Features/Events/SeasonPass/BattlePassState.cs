/*
 * Four stages of a season pass, with Locked as the zero default.
 */
namespace Kestrane.Game.Features.Events.SeasonPass;

public enum BattlePassState
{
    Locked,
    Active,
    Completed,
    Expired,
}
