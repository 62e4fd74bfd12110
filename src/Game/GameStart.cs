using Kestrane.Game.Gallery;
using Kestrane.Game.Home;
using Kestrane.Game.Localization;
using Kestrane.Game.Startup;

namespace Kestrane.Game;

/// <summary>Where the program hands over: makes every scene known and opens the first one.</summary>
public static class GameStart
{
    public static void Open(string? scene = null)
    {
        LocalizationManager.Start();
        Scenes.Register(SplashScene.Name, SplashScene.Build);
        Scenes.Register(PreloadScene.Name, PreloadScene.Build);
        Scenes.Register(HomeScene.Classic, DevPreLoad.Guard(HomeScene.BuildClassic));
        Scenes.Register(HomeScene.New, DevPreLoad.Guard(HomeScene.BuildNew));
        Scenes.Register(GalleryScene.Name, GalleryScene.Build);
        Scenes.Load(scene ?? SplashScene.Name);
    }
}
