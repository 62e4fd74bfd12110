namespace Kestrane.Game.WordGame.Praise;

/// <summary>Combo streaks do not exist in this game; who asks is told so.</summary>
public static class ComboStreakManager
{
    public static bool IsFeatureActive => false;

    public static void LoadConfig(ComboStreakConfig config)
    {
    }
}
