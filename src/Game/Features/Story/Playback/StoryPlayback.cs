using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Playback.Dialogue;

namespace Kestrane.Game.Features.Story.Playback;

/// <summary>Puts all that plays episodes into the story's scene.</summary>
public static class StoryPlayback
{
    /// <summary>Above the room's canvas and below windows.</summary>
    public const int CanvasOrder = 500;

    /// <param name="scene">The scene's root.</param>
    /// <param name="castParent">Spans the room's picture; characters stand on it, measured from the middle of its lower
    /// edge.</param>
    /// <param name="room">Null where there is no room, as in the gallery.</param>
    public static void Build(Node scene, Node castParent, IRoomScreen? room)
    {
        castParent.Add(new CharacterSpriteController(room));
        var canvas = scene.Canvas("StoryCanvas", CanvasOrder, turns: true);
        canvas.Add(new StoryTrigger { EnableDebug = GameInstance.Current.Options.Development });
        StoryManager.Instance.Attach(canvas.Part("Dialogue", Fill()).Add<DialogUI>(), room);
    }
}
