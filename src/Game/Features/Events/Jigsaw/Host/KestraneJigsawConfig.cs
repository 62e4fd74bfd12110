/*
 * Builds the default jigsaw and fills the gaps of configurations loaded from elsewhere.
 * NormalizeConfig changes the object it is given and returns it, or returns the defaults for null.
 * It drops null entries and repairs the stage lists before it replaces missing values, since the
 * later checks count the stages that are left.
 */
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.Jigsaw.Host;

/// <summary>This game's built-in jigsaw, and the repair of configurations that have gaps.</summary>
public static class KestraneJigsawConfig
{
    const int LargestGrid = 10;

    public static JigsawPuzzleConfig CreateDefaultConfig() =>
        new()
        {
            eventId = "kestrane_jigsaw_1",
            unlockLevel = 20,
            schedule = [],
            autoSchedule = [new("Friday", "Sunday", "kestrane_jigsaw")],
            stages = JigsawPuzzleConfig.StoryScenes(
                new("spatula", 1), new("hand", 1), new("wand", 1), new("spatula", 2), new("hand", 2)),
            basePointsPerWin = 1,
            bonusCategoryThreshold = 999,
            bonusCategoryPoints = 0,
            extraBonusThreshold = 999,
            extraBonusPoints = 0,
        };

    public static string CreateDefaultRemoteConfigJson() => Json.Write(CreateDefaultConfig(), skipNulls: true);

    public static JigsawPuzzleConfig NormalizeConfig(JigsawPuzzleConfig? config)
    {
        var builtIn = CreateDefaultConfig();
        if (config is null)
            return builtIn;
        config.schedule?.RemoveAll(entry => entry is null);
        config.autoSchedule?.RemoveAll(rule => rule is null);
        // Gathers the stage lists of the schedule's entries and the general one, without nulls.
        // They are the configuration's own lists, so Repair changes them in place.
        var lists = (config.schedule ?? []).Select(entry => entry.stages).Append(config.stages)
            .OfType<List<JigsawStageDefinition>>().ToList();
        lists.ForEach(Repair);
        if (string.IsNullOrEmpty(config.eventId))
            config.eventId = builtIn.eventId;
        if (config.unlockLevel < 1)
            config.unlockLevel = builtIn.unlockLevel;
        // Counted after Repair, so null stages are left out; with no general stages, the built-in
        // total is taken.
        if (config.totalStages < 1)
            config.totalStages = config.stages is { Count: > 0 and var count } ? count : builtIn.totalStages;
        config.basePointsPerWin = Math.Max(config.basePointsPerWin, 1);
        if (config.startingPoints < 0)
            config.startingPoints = builtIn.startingPoints;
        if (!config.HasSchedule())
            config.autoSchedule = builtIn.autoSchedule;
        // True also when there are no lists at all. A single schedule entry with stages is enough
        // to keep the built-in ones out.
        if (lists.All(stages => stages.Count == 0))
            config.stages = builtIn.stages;
        return config;
    }

    // A stage without pieces would pay at once.
    static void Repair(List<JigsawStageDefinition> stages)
    {
        stages.RemoveAll(stage => stage is null);
        foreach (var stage in stages)
        {
            // A size of 0 becomes 3, and 12 becomes 10.
            stage.gridSize = stage.gridSize < 1 ? 3 : Math.Min(stage.gridSize, LargestGrid);
            stage.rewards = [.. (stage.rewards ?? []).OfType<RewardItem>()];
        }
    }
}
