using Kestrane.Game.Core.Player.Rewards.Chests;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>
/// A bubble that shows what a chest or a prize holds. It stands above all masks, follows what it points at, stays on the screen,
/// and goes when the list below it scrolls, at the next touch elsewhere, or with the back key.
/// </summary>
public sealed class ChestContentTooltip : Component
{
    const float ItemWidth = 160;
    const float RowHeight = 190;
    const float TextWidth = 720;
    const float Padding = 24;
    const float Margin = 16;
    const int MostColumns = 5;

    static readonly FramedPanel look = new(0xFF5B3FB0, Palette.Night) { Corner = 36, RimWidth = 6 };

    Node anchor = null!;
    Node bubble = null!;
    Node tip = null!;

    /// <summary>Shows rewards at a node; asked a second time for the same node, it closes instead and returns null.</summary>
    public static ChestContentTooltip? Show(Node anchor, IReadOnlyList<RewardItemVis> rewards)
    {
        if (rewards.Count == 0)
            return null;
        var columns = Math.Min(rewards.Count, MostColumns);
        var rows = (rewards.Count + columns - 1) / columns;
        var tooltip = Toggle(anchor, (columns * ItemWidth + 2 * Padding, rows * RowHeight + Padding));
        tooltip?.bubble.Part("Contents", Fill(Padding / 2))
            .Add(new RewardDisplay { MaxRewardsPerRow = columns, ShowsLabels = false })
            .Show(rewards);
        return tooltip;
    }

    /// <summary>The same for a sentence about a prize.</summary>
    public static void Show(Node anchor, string text) =>
        Toggle(anchor, (TextWidth, RowHeight))?.bubble.Text(text, Fill(Padding), 44, Palette.White);

    /// <summary>The same for rewards as configurations name them; chests show their contents.</summary>
    public static ChestContentTooltip? Show(Node anchor, IEnumerable<RewardItem> rewards) =>
        Show(anchor, RewardHelper.ConvertRewards(ChestManager.Expand(rewards)));

    /// <summary>How far something must move to the right to lie between two edges. The left edge wins.</summary>
    public static float ShiftInto(float left, float right, float least, float most) =>
        left < least ? least - left : Math.Min(0, most - right);

    // On a screen it is no window that popups would wait for.
    protected override void OnCreated() => AndroidBackButtonHandler.RegisterDialog(
        this, Node.Destroy, Node.GetAbove<QVModal>() is null ? BackLayer.Screen : BackLayer.Window);

    protected override void OnLateUpdate()
    {
        if (anchor.IsDestroyed || !anchor.IsActive || (Pointer.WentDown && !anchor.Contains(Pointer.Point)))
            Node.Destroy();
        else
            Follow();
    }

    static ChestContentTooltip? Toggle(Node anchor, (float Width, float Height) size)
    {
        var screen = anchor.GetAbove<Canvas>()!.Root.Node;
        var open = screen.GetBelow<ChestContentTooltip>();
        open?.Node.Destroy();
        if (open?.anchor == anchor)
            return null;
        var tooltip = screen.Part("Tooltip", Middle()).Add(new ChestContentTooltip { anchor = anchor });
        tooltip.Build(size);
        anchor.GetAbove<ScrollView>()?.OnScrolled.Add(_ => tooltip.Node.Destroy(), tooltip);
        return tooltip;
    }

    void Build((float Width, float Height) size)
    {
        tip = Node.Plate(Plate.Flat(0xFFF5A82E) with { Corner = 6 }, Middle(), (44, 44)).Node;
        tip.Rotation = 45;
        bubble = Node.Framed(look, Middle(), size).Node;
        Follow();
        Node.PopIn();
        Sound.Play("Flip");
    }

    void Follow()
    {
        var screen = Node.Parent!;
        var (lowerLeft, _, upperRight, _) = anchor.Corners();
        var (low, high) = (screen.ToLocal(lowerLeft), screen.ToLocal(upperRight));
        var isAbove = high.Y + bubble.Height + 60 < screen.Height / 2;
        var (x, side) = ((low.X + high.X) / 2, isAbove ? 1 : -1);
        var edge = screen.Width / 2 - Margin;
        Node.Position = new(x, isAbove ? high.Y : low.Y);
        tip.Position = new(0, side * 24);
        bubble.Position = new(
            ShiftInto(x - bubble.Width / 2, x + bubble.Width / 2, -edge, edge), side * (bubble.Height / 2 + 24));
    }
}
