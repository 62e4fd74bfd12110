namespace Kestrane.Game.Jigsaw;

/// <summary>The event in which levels pay pieces of a picture. There is none yet.</summary>
public static class KestraneJigsawEvent
{
    public static bool IsAvailable() => false;

    public static void AwardLevelCompletePoints(int levelIndex) => Log.Info($"[Jigsaw] There is no event for level {levelIndex}.");
}
