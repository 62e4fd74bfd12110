namespace Kestrane.Game.Jigsaw;

/// <summary>The event in which levels pay pieces of a picture. There is none yet.</summary>
public static class KestraneJigsawEvent
{
    /// <summary>Begins the event, by the makers' settings for it.</summary>
    public static void Initialize(string json) => Log.Info("[Jigsaw] There is no event yet.");

    public static bool IsAvailable() => false;

    public static void AwardLevelCompletePoints(int levelIndex) => Log.Info($"[Jigsaw] There is no event for level {levelIndex}.");
}
