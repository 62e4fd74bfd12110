using Kestrane.Game.Core.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Host;

/// <summary>This game's hidden treasure where its bundle says nothing: Monday to Thursday, from level 18, ten doors.</summary>
public static class KestraneHiddenPuzzleConfig
{
    const string EventId = "kestrane_hidden_puzzle_1";
    const int UnlockLevel = 18;
    const int Stages = 10;
    const int Never = 999;

    public static HiddenPuzzleConfig CreateDefault() => Normalize(new()
    {
        unlockLevel = UnlockLevel,
        bonusCategoryThreshold = Never,
        bonusCategoryPicks = 0,
        extraBonusThreshold = Never,
        extraBonusPicks = 0,
        repeatStartingPicks = 2,
    });

    /// <summary>Fills the gaps of a configuration, in place. Bonuses and starting picks are taken as they are.</summary>
    public static HiddenPuzzleConfig Normalize(HiddenPuzzleConfig config)
    {
        config.schedule?.RemoveAll(window => window is null);
        config.autoSchedule?.RemoveAll(rule => rule is null);
        if (string.IsNullOrEmpty(config.eventId))
            config.eventId = EventId;
        if (config.unlockLevel < 1)
            config.unlockLevel = UnlockLevel;
        if (config.totalStages < 1)
            config.totalStages = config.stages is [_, ..] ? config.stages.Count : Stages;
        config.basePicksPerWin = Math.Max(1, config.basePicksPerWin);
        if (!config.HasSchedule())
            config.autoSchedule = [new AutoScheduleRule("Monday", "Thursday", "kestrane_hidden_puzzle")];
        if (config.stages is not [_, ..] && config.schedule?.Exists(window => window.stages is [_, ..]) != true)
            config.stages = BuildStages();
        return config;
    }

    static List<HiddenStageDefinition> BuildStages() =>
        HiddenStageDefinition.Doors(
            new("spatula", 1), new("hand", 1), new("wand", 1), new("chest", 1, "hp_stage_4"),
            new("coins", 480), new("chest", 1, "hp_stage_6"), new("spatula", 1), new("chest", 1, "hp_stage_8"),
            new("hand", 1), new("chest", 1, "hp_stage_10"));
}
