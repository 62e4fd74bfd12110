namespace Kestrane.Game.Features.Events.Jigsaw.Host;

/// <summary>Loads the jigsaw's pictures for callers that want an object to ask.</summary>
public sealed class GameJigsawCallbacks
{
    public void LoadPuzzleImage(string? imageName, Action<Picture?> onComplete) =>
        KestraneJigsawEvent.LoadPuzzleImage(imageName, onComplete);
}
