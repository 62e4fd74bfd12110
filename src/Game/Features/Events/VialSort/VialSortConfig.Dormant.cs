/*
 * Works out a stage's points, the run that ended last and the active run's bundle name.
 */
namespace Kestrane.Game.Features.Events.VialSort;

/// <content>What the game does not call.</content>
public sealed partial record VialSortConfig
{
    /// <summary>
    /// A defined stage with 5 vials gives 5 - 2 = 3; an undefined stage 6 gives 3 from the table.
    /// </summary>
    public int CalculatePointsForStage(int stageNumber) => GetLevelDefinition(stageNumber) is { } stage
        ? Math.Max(1, stage.vialCount - 2)
        : stageNumber switch { < 2 => 1, < 5 => 2, < 8 => 3, < 12 => 4, _ => 5 };

    public VialSortScheduleEntry? GetMostRecentEndedEvent() =>
        schedule?.Where(entry => entry.HasEnded).MaxBy(entry => entry.EndTicksValue);

    public string? GetEffectiveAssetBundle() => GetActiveEvent()?.assetBundleName is { Length: > 0 } name ? name : null;
}
