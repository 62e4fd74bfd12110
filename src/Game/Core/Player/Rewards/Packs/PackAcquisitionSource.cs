namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>Where a card pack came from. Saves hold the numbers, analytics the names.</summary>
public enum PackAcquisitionSource
{
    LevelComplete,
    EventReward,
    DailyLogin,
    DailyTask,
    Milestone,
    Purchase,
    Trade,
    DuplicatesStore,
    Tutorial,
    WildCard,
    CupMode,
    BattlePass,
    AreaComplete,
    Debug,
    EndlessTreasure,
    HiddenDoor,
}
