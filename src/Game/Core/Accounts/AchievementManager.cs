namespace Kestrane.Game.Core.Accounts;

/// <summary>Keeps the player's achievements where others can see them.</summary>
public static class AchievementManager
{
    /// <summary>Begins to, and tells whether that went well. There are no achievements yet, and so there is no answer.</summary>
    public static void InitAchievements(Action<bool> callback)
    {
    }
}
