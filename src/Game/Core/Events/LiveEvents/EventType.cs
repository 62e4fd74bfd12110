/*
 * Names the live events; their order here sorts those outside the manager's fixed list.
 */
namespace Kestrane.Game.Core.Events.LiveEvents;

public enum EventType
{
    BattlePass,
    StampCollection,
    JigsawPuzzle,
    CupMode,
    VialSort,
    SurvivalRun,
    HiddenPuzzle,
    EndlessTreasure,
}
