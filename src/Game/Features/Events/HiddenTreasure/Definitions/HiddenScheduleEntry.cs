using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

/// <summary>One run of the event, which may have a bundle and stages of its own.</summary>
public sealed record HiddenScheduleEntry : ScheduleEntry
{
    public string? assetBundleName;
    public List<HiddenStageDefinition>? stages;
}
