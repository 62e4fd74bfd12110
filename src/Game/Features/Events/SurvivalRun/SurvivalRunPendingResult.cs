namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>A level result that the path has not shown yet. Stored by number.</summary>
public enum SurvivalRunPendingResult
{
    None,
    LevelWon,
    LevelLost,
}
