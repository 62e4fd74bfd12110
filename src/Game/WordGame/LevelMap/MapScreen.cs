using Kestrane.Game.Core.Commerce.Ads;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>What the menu, the worlds and the map of levels have in common.</summary>
static class MapScreen
{
    /// <summary>Builds landscape, title and back button, and returns the frame for the rest.</summary>
    public static Node Build(Component controller, string title, Action back, int? landscape = null)
    {
        var canvas = controller.Node.Canvas("Screen", turns: true);
        canvas.Landscape(landscape ?? MainController.Background);
        var page = canvas.Frame();
        page.Title(title, Top(50), 96, width: 720);
        page.RoundButton(Sign.Back, "Back", TopLeft(36, 60), back, plate: Plate.Raised(Skin.Violet));
        GameAdManager.Instance.HideBanner(true);
        BackKey.Add(controller, () =>
        {
            back();
            return true;
        });
        return page;
    }
}
