using Kestrane.Game.Dormant.Ui.Paging;
using SkiaSharp;

namespace Kestrane.Game.Ui.Paging;

/// <summary>Builds pagers and their dots.</summary>
public static class Pagers
{
    /// <summary>A row of pages; add them to the content of the snapper's view.</summary>
    public static T Pager<T>(this Node parent, T snapper, Place place, (float Width, float Height) size = default)
        where T : PageSnapper
    {
        var node = parent.Part("Pages", place, size);
        node.Add(new ScrollView { Horizontal = true, Vertical = false });
        return node.Add(snapper);
    }

    public static PageDots Dots(this Node parent, PageSnapper snapper, Place place, float width, SKColor? color = null) =>
        parent.Part("Dots", place, (width, 44))
            .Add(new PageDots(snapper) { Color = color ?? Palette.White.Fade(0.6f), CatchesTouches = false });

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
            for (var level = 1; level <= 20; level++)
                list.Row($"Icons/{icon}", $"Level {level}").Add<ScrollRectElementCull>();
        }
        page.Dots(carousel, Top(1290), 400);
        page.RoundButton(Sign.Back, "Previous", Top(1260, right: -280), carousel.PreviousScreen, plate: Plates.Token);
        page.RoundButton(Sign.Next, "Following", Top(1260, right: 280), carousel.NextScreen, plate: Plates.Token);
    }
}
