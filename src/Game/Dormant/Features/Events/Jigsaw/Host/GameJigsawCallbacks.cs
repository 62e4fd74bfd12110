using Kestrane.Game.Features.Events.Jigsaw.Host;

namespace Kestrane.Game.Dormant.Features.Events.Jigsaw.Host;

/// <summary>
/// Loads the jigsaw's pictures for callers that want an object to ask. The game uses <c>KestraneJigsawCallbacks</c>.
/// </summary>
public sealed class GameJigsawCallbacks
{
    public void LoadPuzzleImage(string? imageName, Action<Picture?> onComplete) =>
        KestraneJigsawEvent.LoadPuzzleImage(imageName, onComplete);
}
