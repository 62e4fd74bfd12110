using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Notifications;
using Kestrane.Game.Core.Online;
using Kestrane.Game.Core.Pages;
using Kestrane.Game.Core.Statistics;
using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.App.Preload;

/// <summary>The scene that starts the game. What lives for the whole run is made here.</summary>
static class PreloadScene
{
    public const string AppName = "__app";

    public static void Build(Node root)
    {
        if (Find.Named(AppName) is null)
            BuildApp(root);
        var page = root.Canvas("Loading", turns: true);
        page.Landscape();
        page = page.Frame();
        page.Logo().TurnTo(12, 0.9).Ease(Ease.InOutSine).Yoyo().Restless();
        var foot = page.Part("Foot", Bottom(), (860, 350)).Turns(Bottom(90), Bottom(24));
        var tip = foot.Panel(Bottom(), default).Turns(Bottom(160).Sized(860, 190), Bottom(144).Sized(1500, 150))
            .Text("", at => at.Fill(30, 20, 30, 20), 46, Palette.White);
        var line = foot.Part("Line", Bottom(76), (800, 64));
        var loading = line.Text("", Fill(), 46, Palette.White);
        var version = line.Text("", Fill(), 36, Palette.White.Fade(0.8f));
        (loading.Align, version.Align) = (Align.Left, Align.Right);
        var bar = foot.ProgressBar(Bottom(), 860);
        bar.Node.Get<Image>()!.Painting = Plates.Groove;
        page.Add(new LoadingDisplay { TipText = tip, LoadingText = loading, VersionText = version, ProgressBar = bar });
    }

    static void BuildApp(Node root) =>
        Node.Build(AppName, root, app =>
        {
            app.Add<QVGameManager>();
            app.Add<AssetManager>();
            app.Add<SaveFileManager>();
            app.Add<FrameRateController>();
            app.Add<AndroidScreenOrientationHandler>();
            app.Add<QVFirebaseDynamicLinks>();
            app.Add<StatManager>();
            app.Add<NotificationsManager>();
            app.Add<ClueReminder>();
            app.Add<QVWeb>();
            new Node("Theme", app).Add<ThemeDetector>();
        });
}
