using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>One run of the jigsaw, which may bring pictures of its own.</summary>
public sealed record JigsawScheduleEntry : ScheduleEntry
{
    /// <summary>Empty for the host's default bundle.</summary>
    public string? assetBundleName;

    /// <summary>Empty for the stages of the configuration.</summary>
    public List<JigsawStageDefinition>? stages;
}
