using Kestrane.Game.Gallery;
using Kestrane.Game.Localization;
using Kestrane.Game.Startup;
using Kestrane.Game.WordGame;

namespace Kestrane.Game;

/// <summary>Where the program hands over: makes every scene known and opens the first one.</summary>
public static class GameStart
{
    public static void Open(string? scene = null)
    {
        LocalizationManager.Start();
        Scenes.Register(SplashScene.Name, SplashScene.Build);
        Scenes.Register(PreloadScene.Name, PreloadScene.Build);
        Scenes.Register(GameScene.Classic, DevPreLoad.Guard(GameScene.Build));
        Scenes.Register(GameScene.New, DevPreLoad.Guard(GameScene.Build));
        Scenes.Register(GalleryScene.Name, GalleryScene.Build);
        Scenes.Load(scene ?? SplashScene.Name);
    }
}
