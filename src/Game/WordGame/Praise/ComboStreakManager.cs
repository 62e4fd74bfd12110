namespace Kestrane.Game.WordGame.Praise;

/// <summary>Reports that combo streaks are disabled in this game.</summary>
public static class ComboStreakManager
{
    public static bool IsFeatureActive => false;

    public static void LoadConfig(ComboStreakConfig config)
    {
    }
}
