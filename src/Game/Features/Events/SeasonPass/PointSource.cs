/*
 * Tags where points come from, including purchases and debugging.
 */
namespace Kestrane.Game.Features.Events.SeasonPass;

public enum PointSource
{
    LevelWin,
    LevelFirstClear,
    StarEarned,
    DailyTask,
    SpecialEvent,
    TierSkipPurchase,
    Debug,
}
