namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

public enum BattlePassState
{
    Locked,
    Active,
    Completed,
    Expired,
}
