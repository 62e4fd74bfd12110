using Kestrane.Game.DevTools;
using Kestrane.Game.Gallery;
using Kestrane.Game.Localization;
using Kestrane.Game.Startup;
using Kestrane.Game.WordGame;

namespace Kestrane.Game;

/// <summary>Where the program hands over: makes every scene known and opens the first one.</summary>
public static class GameStart
{
    /// <param name="scene">The first one, if it is not that of a normal start.</param>
    /// <param name="hasConsole">Whether there is a developers' console; development builds always have it.</param>
    public static void Open(string? scene = null, bool hasConsole = false)
    {
        LocalizationManager.Initialize();
        Scenes.Register(Splash.Name, Splash.Build);
        Scenes.Register(PreloadScene.Name, PreloadScene.Build);
        Scenes.Register(GameScene.Classic, DevPreLoad.Guard(GameScene.Build));
        Scenes.Register(GameScene.New, DevPreLoad.Guard(GameScene.Build));
        Scenes.Register(GalleryScene.Name, GalleryScene.Build);
        Scenes.Load(scene ?? Splash.Name);
        FocusRing.Start();
        if (hasConsole || GameInstance.Current.Options.Development)
            DebugConsole.Start();
    }
}
