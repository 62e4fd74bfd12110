/*
 * Builds the scene from which the game starts. Build makes the long-lived app node through
 * BuildApp if there is none, then lays out the loading page and hands its labels and bar to a
 * LoadingDisplay, which fills them.
 */
using Kestrane.Game.Bundles;
using Kestrane.Game.Foundation;
using Kestrane.Game.Foundation.Saves;

namespace Kestrane.Game.Startup;

/// <summary>The scene that starts the game. What lives for the whole run is made here.</summary>
static class PreloadScene
{
    public const string Name = "_preload";
    public const string AppName = "__app";

    public static void Build(Node root)
    {
        // Building the scene again finds the node by its name, so the managers are not added a
        // second time.
        if (Find.Named(AppName) is null)
            BuildApp(root);
        var page = root.Canvas("Loading");
        page.Landscape();
        page = page.Frame();
        page.Logo();
        var tip = page.Panel(Bottom(420), (860, 260)).Text("", Fill(30), 46, Palette.White);
        var loading = page.Text("", Bottom(270), 48, Palette.White);
        var bar = page.ProgressBar(Bottom(170), 760);
        var version = page.Text("", Bottom(50), 36, Palette.White.Fade(0.7f));
        page.Add(new LoadingDisplay { Tip = tip, Loading = loading, Bar = bar, Version = version });
    }

    static void BuildApp(Node root) =>
        Node.Build(AppName, root, app =>
        {
            app.Add<QVGameManager>();
            app.Add<AssetManager>();
            app.Add<SaveFileManager>();
            app.Add<FrameRateController>();
        });
}
