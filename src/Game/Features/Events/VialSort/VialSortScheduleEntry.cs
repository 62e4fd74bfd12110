using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.VialSort;

/// <summary>One run of the event; stages of its own replace all of the configuration's.</summary>
public sealed record VialSortScheduleEntry : ScheduleEntry
{
    public string? assetBundleName;
    public List<VialSortLevelDefinition>? levels;
}
