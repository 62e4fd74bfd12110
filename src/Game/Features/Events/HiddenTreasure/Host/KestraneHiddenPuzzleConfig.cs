/*
 * Supplies the settings the event runs on. CreateDefaultConfig makes a configuration from nothing
 * and passes it through NormalizeConfig, which can also complete one from elsewhere.
 * NormalizeConfig changes the object it is given and returns the same one, replacing only values
 * that are missing or below 1, so running it on its own result fills nothing twice.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Host;

/// <summary>This game's hidden treasure where its bundle says nothing: Monday to Thursday, from level 18, ten doors.</summary>
public static class KestraneHiddenPuzzleConfig
{
    const string EventId = "kestrane_hidden_puzzle_1";
    const int DefaultUnlockLevel = 18;
    const int Stages = 10;
    const int NoBonus = 999;

    public static HiddenPuzzleConfig CreateDefaultConfig() => NormalizeConfig(new()
    {
        unlockLevel = DefaultUnlockLevel,
        bonusCategoryThreshold = NoBonus,
        bonusCategoryPicks = 0,
        extraBonusThreshold = NoBonus,
        extraBonusPicks = 0,
        repeatStartingPicks = 2,
    });

    /// <summary>Fills the gaps of a configuration, in place. Bonuses and starting picks are taken as they are.</summary>
    public static HiddenPuzzleConfig NormalizeConfig(HiddenPuzzleConfig config)
    {
        // Null entries go first, because HasConfiguredStages reads the stages of each window it
        // visits.
        config.schedule?.RemoveAll(window => window is null);
        config.autoSchedule?.RemoveAll(rule => rule is null);
        if (string.IsNullOrEmpty(config.eventId))
            config.eventId = EventId;
        if (config.unlockLevel < 1)
            config.unlockLevel = DefaultUnlockLevel;
        // An own list of stages sets the total: four stages and no total give 4. Without a list it
        // is ten, the number of doors in BuildStages.
        if (config.totalStages < 1)
            config.totalStages = config.stages is [_, ..] ? config.stages.Count : Stages;
        config.basePicksPerWin = Math.Max(1, config.basePicksPerWin);
        if (!config.HasSchedule())
            config.autoSchedule = BuildWeeklyAutoSchedule();
        if (!HasConfiguredStages(config))
            config.stages = BuildStages();
        return config;
    }

    /// <summary>
    /// Stages inside a single schedule window are enough to keep the built-in doors out.
    /// </summary>
    static bool HasConfiguredStages(HiddenPuzzleConfig config) =>
        config.stages is [_, ..] || config.schedule?.Exists(window => window.stages is [_, ..]) == true;

    static List<AutoScheduleRule> BuildWeeklyAutoSchedule() => [new("Monday", "Thursday", "kestrane_hidden_puzzle")];

    static List<HiddenStageDefinition> BuildStages() =>
        HiddenStageDefinition.Doors(
            new("spatula", 1), new("hand", 1), new("wand", 1), new("chest", 1, "hp_stage_4"),
            new("coins", 480), new("chest", 1, "hp_stage_6"), new("spatula", 1), new("chest", 1, "hp_stage_8"),
            new("hand", 1), new("chest", 1, "hp_stage_10"));
}
