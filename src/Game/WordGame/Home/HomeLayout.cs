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
    const int LongestColumn = 6;

    static readonly Vector2 tallView = new(1080, 1920);

    // The canvas turns it. A wide window is low, so all is a little smaller there and leaves the landscape room.
    static readonly Vector2 wideView = new(1260, 2240);

    protected override void OnCreated()
    {
        Screen.OnResized.Add(ChooseView, this);
        ChooseView();
    }

    protected override void Arrange()
    {
        var banners = Shown(Side.Top);
        var top = Screen.IsLandscape ? 36f : 220f;
        foreach (var (place, banner) in banners.Index())
            banner.At(0.5f, 1, 0, -top - place * 150);

        var highest = Screen.IsLandscape ? 220 : top + banners.Count * 150 + 10;
        var reach = Math.Min(Arrange(Side.Left, highest), Arrange(Side.Right, highest));
        PlaceLogo(top + Math.Max(1, banners.Count) * 150, reach);

    }

    void ChooseView() => Node.GetAbove<Canvas>()!.Reference = Screen.IsLandscape ? wideView : tallView;

    List<Node> Shown(Side side) =>
        [.. entries.Where(entry => entry.Entry.Side == side && entry.Node.ActiveSelf).Select(entry => entry.Node)];

    // Returns how far up the side reaches.
    float Arrange(Side side, float highest)
    {
        var shown = Shown(side);
        var columns = Screen.IsLandscape || shown.Count > LongestColumn ? 2 : 1;
        var rows = (shown.Count + columns - 1) / columns;
        var lowest = Node.Height - (Screen.IsLandscape ? 20 : 250);
        var scale = Math.Min(LargestEntry, (lowest - highest) / Math.Max(1, rows * EntryButton.Height));
        var step = new Vector2(EntryButton.Width + 14, EntryButton.Height + 6) * scale;
        var top = Math.Max(highest, Math.Min(Screen.IsLandscape ? 300 : 640, lowest - rows * step.Y));
        foreach (var (place, entry) in shown.Index())
        {
            var inward = Edge + (Screen.IsLandscape ? 24 : 0) + place % columns * step.X;
            entry.At(side == Side.Left ? 0 : 1, 1, side == Side.Left ? inward : -inward, -top - place / columns * step.Y);
            entry.Scale = new(scale);
        }
        return shown.Count == 0 ? float.MaxValue : top;
    }

    // Between two columns the logo is a little smaller.
    void PlaceLogo(float top, float entriesTop)
    {
        logo.At(0.5f, 1, 0, -top);
        logo.Scale = new(!Screen.IsLandscape && entriesTop < top + logo.Height ? 0.8f : 1);
    }
}
