using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Levels;
using Kestrane.Game.Core.Profile.Screens;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.WordGame.Home;

/// <summary>Where the player rests between levels: the way into the next one, and an entry for every event and offer.</summary>
sealed class HomeScreen2026 : Component
{
    readonly List<EntryButton> entries = [];
    PushButton playButton = null!;

    public static Node Build(Node root) => root.Canvas("Home", order: 1, turns: true).Add<HomeScreen2026>().Node;

    public void RefreshUI()
    {
        playButton.Label.Text = $"Level {GameState.CurrentLevel + 1}";
        entries.ForEach(entry => entry.Refresh());
    }

    protected override void OnCreated()
    {
        var ground = Node.Landscape(MainController.Background);
        MainController.OnBackgroundChanged.Add(number => ground.Painting = Background.Numbered(number) ?? ground.Painting, this);

        var safe = Node.Part("Safe", Fill());
        safe.Add<SafeFrame>();
        var logo = safe.Logo(Top()).Parent!;
        BuildTopBar(safe);
        BuildPlay(safe.Part("Next level", Bottom(), (620, 420)));
        foreach (var entry in Feature.All.Select(feature => feature.HomeEntry).OfType<HomeEntry>())
            entries.Add(entry.Side == Side.Top ? EntryButton.Banner(safe, entry) : EntryButton.Medallion(safe, entry));
        safe.Add(new HomeLayout(entries, logo));
        MainController.OnHomeRefreshed.Add(RefreshUI, this);
        DialogController.Instance.OnDialogsClosed.Add(RefreshUI, this);
    }

    protected override void OnEnabled()
    {
        RefreshUI();
        foreach (var (place, entry) in entries.Where(entry => entry.Node.ActiveSelf).Index())
            entry.Look.PopIn(place * 0.04);
    }

    static void BuildTopBar(Node safe)
    {
        safe.ProfileHomeButton(TopLeft(32, 32), 150);
        safe.CoinCounter(TopRight(170, 50), ExperimentHelper.OpenShop);
        safe.RoundButton("Icons/Gear", TopRight(32, 50), OpenSettings, plate: Plates.Token with { RimWidth = 4 });
    }

    void BuildPlay(Node part)
    {
        part.Part("Glow", Bottom(-260), (900, 900)).Add(new Image { Painting = new Halo(0x55FFB040), CatchesTouches = false });
        var bar = part.ProgressBar(Top(20, right: -34), 500, height: 68);
        bar.Node.Get<Image>()!.Painting = Plates.Groove;
        bar.Node.Picture("Icons/Gift", Right(-78, up: 10), 122).Node.Rotation = -6;
        bar.Node.Add(new PackProgressBar2026(bar));
        playButton = part.Button(Skin.Gold, "", Bottom(70), Play, 620, 206);
        playButton.Node.Name = "Play";
        playButton.Label.Outline = new(Skin.Gold.Lip, 0.11f);
    }

    static void Play()
    {
        Log.Info("[HomeScreen2026] Play clicked");
        if (!LevelDownloadManager.Instance.IsLevelAvailable(GameState.CurrentLevel))
            Log.Info("[HomeScreen2026] Extended levels required but not downloaded, showing dialog");
        MainController.Instance.OnPlayFromHomeScreen();
    }

    static void OpenSettings() => DialogController.Instance.ShowDialog(DialogType.Settings);
}
