/*
 * Holds one minimum level per live event, with defaults that apply when no remote configuration
 * could be read. EventSystemManager looks a level up through MinLevelOf and lets the host replace
 * it.
 */
namespace Kestrane.Game.Core.Events.LiveEvents;

/// <summary>The lowest levels at which the events are tried. Most have a higher gate of their own.</summary>
public sealed record EventSystemConfig
{
    /// <summary>
    /// The level itself is enough: the manager skips the battle pass at 7 and tries it at 8.
    /// </summary>
    public int battlePassMinLevel = 8;
    public int jigsawPuzzleMinLevel = 10;
    public int stampCollectionMinLevel = 12;
    public int cupModeMinLevel = 15;
    public int vialSortMinLevel = 14;
    public int survivalRunMinLevel = 16;
    public int hiddenPuzzleMinLevel = 18;
    public int endlessTreasureMinLevel = 15;

    public static EventSystemConfig CreateDefault() => new();

    /// <summary>
    /// A type without an arm here gets 0, which holds back no player of level 0 or above, so a new
    /// gated event needs both a field and an arm.
    /// </summary>
    public int MinLevelOf(EventType type) => type switch
    {
        EventType.BattlePass => battlePassMinLevel,
        EventType.StampCollection => stampCollectionMinLevel,
        EventType.JigsawPuzzle => jigsawPuzzleMinLevel,
        EventType.CupMode => cupModeMinLevel,
        EventType.VialSort => vialSortMinLevel,
        EventType.SurvivalRun => survivalRunMinLevel,
        EventType.HiddenPuzzle => hiddenPuzzleMinLevel,
        EventType.EndlessTreasure => endlessTreasureMinLevel,
        _ => 0,
    };
}
