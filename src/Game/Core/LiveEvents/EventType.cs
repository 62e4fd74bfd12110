/*
 * Tells the live events apart, numbered by their order here from 0 to 7.
 */
namespace Kestrane.Game.Core.LiveEvents;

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
