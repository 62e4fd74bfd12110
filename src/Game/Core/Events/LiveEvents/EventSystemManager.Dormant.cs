/*
 * Lets a caller mark events as disabled and writes the state of the host's events to the log. Both
 * work on the state that the manager's other methods use.
 */
namespace Kestrane.Game.Core.Events.LiveEvents;

/// <content>For other games and for testers; this game does not call it.</content>
public static partial class EventSystemManager
{
    /// <summary>
    /// Changes only the flag, which the manager's queries read; an event that already runs is not
    /// stopped here.
    /// </summary>
    public static void SetEventDisabled(EventType type, bool disabled) => state.Value.Disabled[type] = disabled;

    public static void LogAllEventStatus()
    {
        // The cup's level includes the host's replacement if the host lists a cup; the other
        // levels logged below are the configured ones.
        var cupLevel = Find(EventType.CupMode) is { } cup ? MinLevelOf(cup) : Config.cupModeMinLevel;
        // Asks each event directly, so a disabled event still shows its own state.
        var lines = Host.Events.OrderBy(known => known.Type).Select(known => $"  {known.Type}:".PadRight(20) + (
            known.Type == EventType.CupMode
                ? $"Available={known.IsInitialized()}, Active={known.IsActive()}"
                : $"Init={known.IsInitialized()}, Active={known.IsActive()}, Unlocked={known.IsUnlocked()}"));
        Say($"All Event Status (Player Level: {GetPlayerLevel()}):\n"
            + $"  Config: BattlePass>={Config.battlePassMinLevel}, Jigsaw>={Config.jigsawPuzzleMinLevel}, "
            + $"Stamps>={Config.stampCollectionMinLevel}, Cup>={cupLevel}, VialSort>={Config.vialSortMinLevel}\n"
            + string.Join('\n', lines));
    }
}
