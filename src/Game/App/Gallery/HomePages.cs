/*
 * Shows one sample HomeEntry as a banner and as four medallions that differ in badge and done
 * state, each placed first and then refreshed.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.App.Gallery;

/// <summary>The parts of the home screen.</summary>
static class HomePages
{
    [GalleryPage("Home entries")]
    static void Entries(Node page)
    {
        page.Logo(Top(40));
        var entry = new HomeEntry("Cup", "Icons/Trophy", Side.Left, () => { }) { Timer = () => "2d 5h" };
        Show(EntryButton.Banner(page, entry with { Skin = Skin.Blue }), Top(420));
        string[] badges = ["", "3", "#2", "Full"];
        foreach (var (place, badge) in badges.Index())
        {
            // The loop variable is new in each round, so each button keeps its own badge. "" and
            // "3" count as done, "#2" and "Full" do not.
            var button = EntryButton.Medallion(page, entry with { Badge = () => badge, IsDone = () => badge is "" or "3" });
            Show(button, Top(640, FromMiddle(place, badges.Length) * 240));
        }

        static void Show(EntryButton button, Place place)
        {
            place(button.Node);
            button.Refresh();
        }
    }
}
