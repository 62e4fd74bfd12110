/*
 * Computes where everything on the 2026 home screen stands, from the entries that are active at
 * that moment. Arrange works from the outside in: banners take the top, the side with more rows
 * decides one scale and one first row for both columns, and the logo gets the room that is left.
 * Offsets are measured from the upper edge, so moving down means a more negative y. ChooseView
 * sets the canvas's reference size apart from this, at creation and whenever the screen is
 * resized.
 */
using System.Numerics;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.WordGame.Home;

/// <summary>
/// Places the banner, the logo and the entries that are shown, however many there are and whatever the window's shape.
/// </summary>
sealed class HomeLayout(IReadOnlyList<EntryButton> entries, Node logo) : LayoutRule
{
    const float Edge = 14;
    const float LargestEntry = 1.06f;
    const float LargestWideEntry = 1.16f;
    const int LongestColumn = 6;
    const int LongestWideColumn = 3;
    const float BannerPitch = 150;
    const float BelowTopBar = 220;
    const float BelowLogo = 70;
    const float WideFirstRow = 300;
    const float AbovePlayButton = 290;

    /// <summary>
    /// The distance between neighbouring entries at scale 1: 214 across and 242 down. It must be
    /// multiplied by the scale wherever it is used.
    /// </summary>
    static readonly Vector2 step = new(EntryButton.Width + 14, EntryButton.Height + 6);
    static readonly Vector2 tallView = new(1080, 1920);

    // Given upright; the canvas swaps the sides. A larger reference size shrinks the interface in a low, wide window.
    static readonly Vector2 wideView = new(1260, 2240);

    protected override void OnCreated()
    {
        Screen.OnResized.Add(ChooseView, this);
        ChooseView();
    }

    protected override void Arrange()
    {
        var banners = Shown(Side.Top);
        var top = Screen.IsLandscape ? 36 : BelowTopBar;
        foreach (var (place, banner) in banners.Index())
            banner.At(0.5f, 1, 0, -top - place * BannerPitch);

        var highest = Screen.IsLandscape ? BelowTopBar : top + banners.Count * BannerPitch + 10;
        // Both sides follow the longer one, so their rows stay level with each other.
        var rows = Math.Max(RowsOf(Shown(Side.Left)), RowsOf(Shown(Side.Right)));
        var lowest = Node.Height - (Screen.IsLandscape ? 20 : AbovePlayButton);
        var largest = Screen.IsLandscape ? LargestWideEntry : LargestEntry;
        // Entries shrink only when the rows don't fit. Upright, 1920 high and without banners, the
        // room is 1630 - 230 = 1400: five rows need 1210 and get the limit of 1.06, six need 1452
        // and get about 0.96. The Max avoids a division by zero when no side entry is shown.
        var scale = Math.Min(largest, (lowest - highest) / Math.Max(1, rows * step.Y));
        var logoTop = top + Math.Max(1, banners.Count) * BannerPitch;
        var preferred = Screen.IsLandscape ? WideFirstRow : Math.Max(logoTop + logo.Height + BelowLogo, Node.Height / 3);
        // Starts at the preferred height, moves up if the last row would pass the lowest line, but
        // never above the highest.
        var firstRow = Math.Max(highest, Math.Min(preferred, lowest - rows * step.Y * scale));
        if (banners.Count == 0 && !Screen.IsLandscape) // Then the logo can move up in place of shrinking.
            logoTop = Math.Max(highest, Math.Min(logoTop, firstRow - logo.Height - 40));
        Arrange(Side.Left, firstRow, scale);
        Arrange(Side.Right, firstRow, scale);
        PlaceLogo(logoTop, firstRow, Edge + step.X * scale);
    }

    /// <summary>
    /// A second column opens above 6 entries on an upright screen and above 3 on a wide one.
    /// </summary>
    static int ColumnsOf(List<Node> side) => side.Count > (Screen.IsLandscape ? LongestWideColumn : LongestColumn) ? 2 : 1;

    /// <summary>
    /// Division rounded up: 7 entries upright make 2 columns and 4 rows.
    /// </summary>
    static int RowsOf(List<Node> side) => (side.Count + ColumnsOf(side) - 1) / ColumnsOf(side);

    void ChooseView() => Node.GetAbove<Canvas>()!.Reference = Screen.IsLandscape ? wideView : tallView;

    List<Node> Shown(Side side) =>
        [.. entries.Where(entry => entry.Entry.Side == side && entry.Node.ActiveSelf).Select(entry => entry.Node)];

    void Arrange(Side side, float top, float scale)
    {
        var shown = Shown(side);
        foreach (var (place, entry) in shown.Index())
        {
            // Fills row by row from the screen's edge inward: with two columns, place 3 gives row
            // 1, column 1, the inner spot of the second row.
            var (row, column) = Math.DivRem(place, ColumnsOf(shown));
            var inward = Edge + (Screen.IsLandscape ? 24 : 0) + column * step.X * scale;
            entry.At(side == Side.Left ? 0 : 1, 1, side == Side.Left ? inward : -inward, -top - row * step.Y * scale);
            entry.Scale = new(scale);
        }
    }

    // Where the entries reach up to the logo, it shrinks to the room between them.
    void PlaceLogo(float top, float entriesTop, float columnWidth)
    {
        logo.At(0.5f, 1, 0, -top);
        var isBetween = !Screen.IsLandscape && entriesTop < top + logo.Height;
        // The width between the columns is what both leave free: at width 1080 and scale 1.06 a
        // column takes about 241, which leaves about 598. The Min keeps the logo from growing
        // beyond its own size.
        logo.Scale = new(isBetween ? Math.Min(1, (Node.Width - 2 * columnWidth) / logo.Width) : 1);
    }
}
