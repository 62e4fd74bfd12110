/*
 * Builds the parts of a paged view on a parent node. The caller passes one PageSnapper to Pager,
 * which attaches it to the scrolling node, and the same one to Dots and Arrows, so that they
 * belong to those pages.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Paging;

/// <summary>Builds pagers, their dots and their arrows.</summary>
public static class Pagers
{
    /// <summary>A row of pages; add them to the content of the snapper's view.</summary>
    public static T Pager<T>(this Node parent, T snapper, Place place, (float Width, float Height) size = default)
        where T : PageSnapper
    {
        var node = parent.Part("Pages", place, size);
        node.Add(new ScrollView { Horizontal = true, Vertical = false });
        // T is the caller's own type, so a subclass of PageSnapper comes back without a cast.
        return node.Add(snapper);
    }

    /// <summary>
    /// Without a colour the dots are white with alpha 153, which is 255 * 0.6.
    /// </summary>
    public static PageDots Dots(this Node parent, PageSnapper snapper, Place place, float width, SKColor? color = null) =>
        parent.Part("Dots", place, (width, 44))
            .Add(new PageDots(snapper) { Color = color ?? Palette.White.Fade(0.6f), CatchesTouches = false });

    public static (Button Previous, Button Next) Arrows(this Node parent, PageSnapper snapper, Place previous, Place next) => (
        parent.RoundButton(Sign.Back, "Previous", previous, snapper.PreviousScreen, plate: Plates.Token).ForQuickTaps(),
        parent.RoundButton(Sign.Next, "Following", next, snapper.NextScreen, plate: Plates.Token).ForQuickTaps());
}
