namespace Kestrane.Game.SurvivalRun;

/// <summary>Tells the survival run how levels go. There is no run yet.</summary>
public static class KestraneSurvivalRunProgress
{
    public static void OnLevelCompleted(int completedLevel, int categoryCount) =>
        Log.Info($"[SurvivalRun] There is no run for level {completedLevel}.");
}
