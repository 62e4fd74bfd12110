using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>When the jigsaw runs, its stages, and what a won level pays.</summary>
public sealed partial record JigsawPuzzleConfig : ScheduledConfig<JigsawScheduleEntry>
{
    public int unlockLevel = 5;

    /// <summary>The stage of this number is the grand prize.</summary>
    public int totalStages = 10;

    public List<JigsawStageDefinition>? stages = [];
    public int basePointsPerWin = 3;
    public int bonusCategoryThreshold = 3;
    public int bonusCategoryPoints = 1;
    public int extraBonusThreshold = 4;

    /// <summary>Takes the place of the small bonus.</summary>
    public int extraBonusPoints = 1;

    public int startingPoints = 1;

    protected override string DefaultPrefix => "jigsaw_auto";

    protected override string RuleName => "JigsawAutoScheduleRule";

    /// <summary>The ten built-in stages. The odd ones pay the five given boosters, the even ones card packs.</summary>
    public static List<JigsawStageDefinition> StoryScenes(params RewardItem[] boosters)
    {
        (int Grid, string Image, RewardItem Reward)[] rows =
        [
            (3, "emma_discovers_letters", boosters[0]),
            (3, "cliff_confrontation", new("cardpack", 1, "basic_pack")),
            (3, "rose_and_william_moonlight", boosters[1]),
            (4, "margarets_confession", new("cardpack", 1, "premium_pack")),
            (4, "victorias_dark_discovery", boosters[2]),
            (4, "secret_garden_reveal", new("cardpack", 1, "deluxe_pack")),
            (5, "library_hidden_passage", boosters[3]),
            (5, "midnight_masquerade", new("cardpack", 1, "premier_pack")),
            (5, "tower_revelation", boosters[4]),
            (5, "grand_finale", new("cardpack", 1, "premier_pack")),
        ];
        return
        [
            .. rows.Select((row, i) => new JigsawStageDefinition
            {
                stageNumber = i + 1,
                gridSize = row.Grid,
                imageName = row.Image,
                rewards = [row.Reward],
            }),
        ];
    }

    public string? GetEffectiveAssetBundle() => GetActiveEvent()?.assetBundleName is { Length: > 0 } name ? name : null;

    /// <summary>A running window with stages of its own never falls back to the common ones.</summary>
    public JigsawStageDefinition? GetStage(int stageNumber) => GetStage(stageNumber, GetEffectiveEventId());

    public JigsawStageDefinition? GetStage(int stageNumber, string? runId) =>
        (GetEvent(runId)?.stages is { Count: > 0 } own ? own : stages)?.Find(stage => stage.stageNumber == stageNumber);

    public int CalculatePointsForLevel(int categoryCount) =>
        categoryCount >= extraBonusThreshold ? basePointsPerWin + extraBonusPoints
        : categoryCount >= bonusCategoryThreshold ? basePointsPerWin + bonusCategoryPoints
        : basePointsPerWin;
}
