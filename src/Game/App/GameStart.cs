using Kestrane.Game.App.DevTools;
using Kestrane.Game.App.Gallery;
using Kestrane.Game.App.Preload;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Records.Analytics.Delivery;
using Kestrane.Game.Core.Records.Analytics.Startup;
using Kestrane.Game.Core.Start.Bundles.Packs;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.LevelMap;

namespace Kestrane.Game.App;

/// <summary>Where the program hands over: makes every scene known and opens the first one.</summary>
public static class GameStart
{
    /// <param name="scene">The first one, if it is not that of a normal start.</param>
    /// <param name="hasConsole">Whether there is a developers' console; development builds always have it.</param>
    public static void Open(string? scene = null, bool hasConsole = false)
    {
        _ = Settings.Current; // Without them, nothing may be written.
        SaveTransaction.Recover();
        SaveFileManager.OnDataLoaded(static () => ClockHistory.Mark()); // It learns the date of every start.
        LocalizationManager.Initialize();
        GameServicesBootstrap.Start();
        GameAdjustEventTokenProvider.Initialize();
        FirstSessionTaxonomy.Bootstrap();
        OnDemandPackServiceBridge.Register();
        Feature.Install(FeatureList.Create());
        Scenes.Register(Splash.Name, Splash.Build);
        Scenes.Register(SceneNames.Preload, PreloadScene.Build);
        Scenes.Register(SceneNames.Classic, DevPreLoad.Guard(GameScene.Build));
        Scenes.Register(SceneNames.New, DevPreLoad.Guard(GameScene.Build));
        Scenes.Register(SceneNames.Worlds, DevPreLoad.Guard(WorldController.Build));
        Scenes.Register(SceneNames.Menu, DevPreLoad.Guard(HomeController.Build));
        Scenes.Register(SceneNames.LevelMap, DevPreLoad.Guard(SelectLevelController.Build));
        Scenes.Register(GalleryScene.Name, GalleryScene.Build);
        Scenes.Open(scene ?? Splash.Name);
        ScreenOrientationSwitcher.Start();
        FocusRing.Start();
        if (hasConsole || GameInstance.Current.Options.Development)
            DebugConsole.Start();
    }
}
