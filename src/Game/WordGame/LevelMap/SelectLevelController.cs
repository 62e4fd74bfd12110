using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>The map of levels. It opens at the level that the player has reached, or at the start of another world.</summary>
sealed class SelectLevelController : BaseController<SelectLevelController>
{
    static readonly PerGame<int?> firstShown = new(() => null);

    Node page = null!;
    Node? map;

    static int FirstShown => firstShown.Value ?? Prefs.UnlockedLevel;

    public static void Build(Node root) => new Node("Levels", root).Add<SelectLevelController>();

    /// <summary>Opens the map at the first level of a world, or at the player's own level if it lies in that world.</summary>
    public static void Open(int firstOfWorld)
    {
        firstShown.Value = firstOfWorld == Worlds.LevelsOf(Worlds.Unlocked).First ? null : firstOfWorld;
        CUtils.LoadScene(SceneIndex.LevelMap);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        var landscape = Worlds.LandscapeOf(Worlds.Of(FirstShown));
        page = MapScreen.Build(this, "Levels", back: () => CUtils.LoadScene(SceneIndex.Worlds), landscape);
        ScreenOrientationSwitcher.OnOrientationChange.Add(_ => this.Schedule(0, BuildMap), this);
    }

    protected override void OnStart()
    {
        base.OnStart();
        BuildMap();
    }

    void BuildMap()
    {
        map?.Destroy();
        var glass = Plates.Panel with { Rim = Palette.White.Fade(0.3f), RimWidth = 4 };
        map = page.Plate(glass, at => at.Fill(20, 190, 20, 24)).Node;
        map.Part("Map", Fill(6)).Add(new LevelRoad(Screen.IsLandscape ? 8 : 4, Play)).ScrollTo(FirstShown);
    }

    static void Play(int level)
    {
        MainController.SkipHomeScreenOnLoad = true;
        if (level < Prefs.UnlockedLevel)
            ReplayedLevel.StartInNextScene(level);
        Fader.Load(SceneNames.Game);
    }
}
