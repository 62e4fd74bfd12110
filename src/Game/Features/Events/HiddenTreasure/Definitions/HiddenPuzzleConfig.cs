using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

/// <summary>
/// When the hidden treasure runs, what a won level pays, and the stages. Keys missing from the file keep these values.
/// </summary>
public sealed partial record HiddenPuzzleConfig : ScheduledConfig<HiddenScheduleEntry>
{
    public int unlockLevel = 5;
    public int totalStages = 10;

    /// <summary>For windows that bring no stages of their own.</summary>
    public List<HiddenStageDefinition>? stages = [];

    public int basePicksPerWin = 3;
    public int bonusCategoryThreshold = 3;
    public int bonusCategoryPicks = 1;
    public int extraBonusThreshold = 4;
    public int extraBonusPicks = 1;
    public int startingPicks = 2;
    public int repeatStartingPicks = 1;

    protected override string DefaultPrefix => "hp_auto";

    protected override string RuleName => "HiddenAutoScheduleRule";

    /// <summary>Null unless the active window has a bundle of its own.</summary>
    public string? GetEffectiveAssetBundle() => GetActiveEvent()?.assetBundleName is { Length: > 0 } name ? name : null;

    public HiddenStageDefinition? GetStage(int stageNumber) => GetStage(stageNumber, GetEffectiveEventId());

    public HiddenStageDefinition? GetStage(int stageNumber, string? runId) =>
        (GetEvent(runId)?.stages is [_, ..] own ? own : stages)?.Find(stage => stage?.stageNumber == stageNumber);

    /// <summary>The two bonuses do not add up.</summary>
    public int CalculatePicksForLevel(int categoryCount) =>
        categoryCount >= extraBonusThreshold ? basePicksPerWin + extraBonusPicks
        : categoryCount >= bonusCategoryThreshold ? basePicksPerWin + bonusCategoryPicks
        : basePicksPerWin;

    public int GetStartingPicks(int totalEventsParticipated) =>
        totalEventsParticipated == 0 ? startingPicks : repeatStartingPicks;
}
