/*
 * Builds the home screen as a canvas with the logo, settings, coins, the next level and a column
 * of shortcuts per side. Build runs once and returns the canvas node; what changes later comes
 * through listeners on MainController. The shortcuts take their visibility and badge from such a
 * listener, so they are right only after OnHomeRefreshed has been raised.
 */
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.WordGame.Home;

/// <summary>Where the player rests between levels.</summary>
static class HomePage
{
    public static Node Build(Node root, Action play)
    {
        var canvas = root.Canvas("Home", order: 1, turns: true);
        var ground = canvas.Landscape(MainController.Background);
        MainController.OnBackgroundChanged.Add(number => ground.Painting = Background.Numbered(number), canvas.Get<Canvas>());
        var page = canvas.Frame();
        page.Logo();
        page.RoundButton("Icons/Gear", TopRight(328, 62), () => DialogController.Instance.ShowDialog(DialogType.Settings));
        page.CoinCounter(TopRight(36, 62), static () => ButtonOpenDialog.Open(DialogType.Shop, DialogShow.REPLACE_CURRENT));
        page.Part("Next level", node => node.At(0.5f, 0.205f)).Add(new NextLevel(play));
        foreach (var side in Feature.All.Select(feature => feature.HomeEntry).OfType<HomeEntry>().GroupBy(entry => entry.Side))
        {
            // Places count per side and include hidden entries, so a hidden one leaves its gap:
            // the third always stands at 550 + 2 * 210 = 970.
            foreach (var (place, entry) in side.Index())
                AddEntry(page, entry, 550 + 210 * place);
        }
        return canvas;
    }

    static void AddEntry(Node page, HomeEntry entry, float top)
    {
        var isLeft = entry.Side == Side.Left;
        var button = page.Shortcut(entry.Picture, entry.Title, isLeft ? TopLeft(42, top) : TopRight(42, top), entry.Open).Node;
        var badge = button.Badge();
        button.Add(new UITween { AnimType = isLeft ? AnimType.Side_L : AnimType.Side_R });
        MainController.OnHomeRefreshed.Add(
            () =>
            {
                button.ActiveSelf = entry.IsShown();
                badge.Show(entry.Badge());
            },
            page.GetAbove<Canvas>());
    }
}
