namespace Kestrane.Game.Core.Hooks;

/// <summary>The fields of a level's analytics event that depend on how it is played.</summary>
public sealed record LevelReport(LevelMoment Moment)
{
    public required string Mode { get; set; }

    public string? Detail { get; set; }

    public int DaysCompleted { get; set; }
}
