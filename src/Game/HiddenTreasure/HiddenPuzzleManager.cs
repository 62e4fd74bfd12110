namespace Kestrane.Game.HiddenTreasure;

/// <summary>The event in which levels pay picks to dig with. There is none yet.</summary>
public static class HiddenPuzzleManager
{
    public static void OnLevelCompleted(int levelIndex, int categoryCount) =>
        Log.Info($"[HiddenTreasure] There is no event for level {levelIndex}.");
}
