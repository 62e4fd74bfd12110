namespace Kestrane.Game.Ads;

/// <summary>Shows ads. This version of the game has none.</summary>
public static class GameAdManager
{
    /// <summary>Begins to load ads; called a while after the start, which they would slow down.</summary>
    public static void WakeUp() => Log.Info("[Ads] This version of the game has no ads.");
}
