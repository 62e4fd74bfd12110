/*
 * Builds a gallery page with a carousel of three cards, each holding its own list of twenty rows,
 * so that dragging a list inside a paged view can be tried out. Dots and arrows are tied to the
 * same carousel.
 */
namespace Kestrane.Game.Dormant.Ui.Paging;

static class PagingPages
{
    [GalleryPage("Paging")]
    static void Show(Node page)
    {
        var carousel = page.Pager(new FAScrollSnapBehaviour { ForcedShare = 0.8f, Spacing = 30, StartingPage = 7 }, Top(20),
            (1080, 1200));
        foreach (var icon in (string[])["Trophy", "Gift", "Crown"])
        {
            var card = carousel.View.Content.Plate(Plates.Card with { Shadow = 0 }, Middle()).Node;
            card.Add<FadeGroup>();
            card.Add(new FAScrollSnapItem { ProgressiveFade = true });
            var list = card.Part("List", Fill(40)).Add<FAScrollRect>().AsColumn();
            // Rows must stand inside the list, because each looks upwards for its scroll view on
            // start.
            for (var level = 1; level <= 20; level++)
                list.Row($"Icons/{icon}", $"Level {level}").Add<ScrollRectElementCull>();
        }
        page.Dots(carousel, Top(1290), 400);
        page.Arrows(carousel, Top(1260, right: -280), Top(1260, right: 280));
    }
}
