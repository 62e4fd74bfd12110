namespace Kestrane.Game.Features.Events.SurvivalRun.Host;

/// <summary>The way by which won levels reach the survival run.</summary>
public static class KestraneSurvivalRunProgress
{
    public static void OnLevelCompleted(int completedLevel, int categoryCount) =>
        SurvivalRunManager.OnWordLevelCompleted(completedLevel, categoryCount);
}
