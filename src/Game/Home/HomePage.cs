/*
 * Builds the home canvas and returns it whole, landscape included. The landscape stands on the
 * canvas and the controls in its frame. Buttons open dialogs or call MainController, while play is
 * not run here but handed to NextLevel.
 */
using Kestrane.Game.DailyChallenges;
using Kestrane.Game.Dialogs;
using Kestrane.Game.Economy;
using Kestrane.Game.Kit.Backgrounds;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Home;

/// <summary>Where the player rests between levels.</summary>
static class HomePage
{
    public static Node Build(Node root, Action play)
    {
        var canvas = root.Canvas("Home", order: 1, turns: true);
        var ground = canvas.Landscape(MainController.Background);
        // Changes the painting of the image that already stands there, so a new background needs
        // no rebuild of the page.
        MainController.OnBackgroundChanged.Add(number => ground.Painting = Background.Numbered(number), canvas.Get<Canvas>());
        var page = canvas.Frame();
        page.Logo();
        page.RoundButton("Icons/Gear", TopRight(328, 62), () => DialogController.Instance.ShowDialog(DialogType.Settings));
        page.CoinCounter(TopRight(36, 62), static () => ButtonOpenDialog.Open(DialogType.Shop, DialogShow.REPLACE_CURRENT));
        page.Part("Next level", node => node.At(0.5f, 0.205f)).Add(new NextLevel(play));
        var daily = page.Shortcut("Icons/Calendar", "Daily", TopLeft(42, 550), () => MainController.Instance.OnDailyChallengeIconClick());
        daily.Node.Add(new DailyReminder { Badge = daily.Node.Badge() });
        daily.Node.Add(new UITween { AnimType = AnimType.Side_L });
        return canvas;
    }
}
