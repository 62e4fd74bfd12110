/*
 * Builds the loading scene and, the first time, the node that carries the game's long-lived
 * components. Build looks for that node by name, calls BuildApp if it is missing, and then draws
 * the loading screen in either case. BuildLoadingScreen makes the logo, tip, bar and mascot and
 * hands those that change to a LoadingDisplay, which runs them from there.
 */
using Kestrane.Game.Core.Online;
using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Records.Statistics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Ui.Mascots;
using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.App.Preload;

/// <summary>The scene that starts the game. It creates the components that live for the whole run.</summary>
static class PreloadScene
{
    /// <summary>
    /// DevPreLoad.Guard looks for this name too: as long as no such node is found, guarded scenes
    /// open the loading scene instead of themselves.
    /// </summary>
    public const string AppName = "__app";
    const float BarWidth = 964;

    static readonly FramedPanel barFrame = new(Palette.DeepNight, Palette.Night) { Corner = 56 };

    public static void Build(Node root)
    {
        // The scene can be built more than once in a run; this check keeps a second set of the
        // components from being created.
        if (Find.Named(AppName) is null)
            BuildApp(root);
        BuildLoadingScreen(root.Canvas("Loading", turns: true));
    }

    static void BuildLoadingScreen(Node canvas)
    {
        canvas.Landscape();
        var page = canvas.Frame();
        page.Logo().TurnTo(12, 0.9).Ease(Ease.InOutSine).Yoyo().Restless();
        var foot = page.Part("Foot", Bottom(), default).Turns(Bottom(110).Sized(980, 440), Bottom(40).Sized(1680, 330));
        // Upright, the foot of 980 by 440 leaves the bubble 630 by 250; sideways, 1680 by 330
        // leaves it 980 by 142.
        var bubble = foot.Part("Tip", Fill())
            .Turns(at => at.Fill(left: 350, top: 40, bottom: 150), at => at.Fill(left: 350, top: 68, right: 350, bottom: 120));
        var perch = foot.Part("Perch", Fill()).Turns(at => at.Fill(bottom: 104), Fill());
        var paper = bubble.Part("Paper", Fill());
        paper.Add(new Image { Painting = new SpeechBubble() });
        var tip = paper.Text("", at => at.Fill(32, 12, 32, 22), 52, lines: 4);
        (tip.MinSize, tip.LineHeight) = (30, 1.05f);
        // The frame is 980 by 112 around a bar of 964 by 96, which leaves a rim of 8 on every
        // side.
        var bar = foot.Framed(barFrame, Bottom(), (BarWidth + 16, 112)).Node.ProgressBar(Middle(), BarWidth, height: 96);
        bar.Label.FontSize = 44;
        var display = page.Add(new LoadingDisplay
        {
            TipText = tip,
            LoadingText = bar.Label,
            VersionText = page.Text("", BottomRight(24, 20), 36, Palette.White.Fade(0.6f), width: 140),
            ProgressBar = bar,
            Mascot = Mascot.Build(perch, Mood.Hello, BottomLeft(-10), 340),
        });
        // This comes last because a press on the bubble calls the display, which needs the tip's
        // label first.
        Buttons.Pressable(bubble, paper, display.NextTip);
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
