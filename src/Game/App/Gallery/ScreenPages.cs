/*
 * Puts a whole home screen together from the kit's controls with fixed sample values. Nothing
 * reads the player's data.
 */
namespace Kestrane.Game.App.Gallery;

/// <summary>A whole screen made of the kit, to see how its parts go together.</summary>
static class ScreenPages
{
    [GalleryPage("Screen: home", IsScreen = true)]
    static void Home(Node page)
    {
        page.Landscape();
        // From here on page means the frame, so what follows is placed within the frame while the
        // landscape stays on the outer node.
        page = page.Frame();
        page.Avatar("Avatars/Fox", TopLeft(36, 62), Nothing);
        page.RoundButton("Icons/Gear", TopRight(328, 62), Nothing);
        page.Counter("Icons/Coin", TopRight(36, 62), 1240, Nothing);
        page.Logo();
        page.Shortcut("Icons/Calendar", "Daily", TopLeft(42, 550), Nothing).Node.Badge(1);
        page.Shortcut("Icons/Trophy", "Cup", TopLeft(42, 760), Nothing);
        page.Shortcut("Icons/Crown", "Pass", TopLeft(42, 970), Nothing);
        page.Shortcut("Icons/Puzzle", "Jigsaw", TopRight(42, 550), Nothing);
        page.Shortcut("Icons/Cards", "Cards", TopRight(42, 760), Nothing);
        page.Shortcut("Shop/Pig", "Bank", TopRight(42, 970), Nothing);
        page.ProgressBar(Bottom(574), 620, 0.6f, "3 / 5").Node.Picture("Icons/Gift", Right(-50, up: 6), 116);
        page.Button(Skin.Gold, "Level 12", Bottom(290), Nothing, 640, 210);
    }

    /// <summary>
    /// Stands in wherever a control wants an action, so the controls can be pressed without leaving
    /// the page.
    /// </summary>
    static void Nothing()
    {
    }
}
