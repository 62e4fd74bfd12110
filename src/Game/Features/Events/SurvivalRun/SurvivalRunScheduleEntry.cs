using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>One window of the survival run.</summary>
public sealed record SurvivalRunScheduleEntry : ScheduleEntry
{
    /// <summary>Null for the event's usual name.</summary>
    public string? displayName;
}
