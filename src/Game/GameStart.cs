using Kestrane.Game.Gallery;

namespace Kestrane.Game;

/// <summary>Where the program hands over: makes every scene known and opens the first one.</summary>
public static class GameStart
{
    public static void Open(string? scene = null)
    {
        Scenes.Register(GalleryScene.Name, GalleryScene.Build);
        Scenes.Load(scene ?? GalleryScene.Name);
    }
}
