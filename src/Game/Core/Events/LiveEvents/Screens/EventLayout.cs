using System.Numerics;

namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>
/// Places the three areas of an <see cref="EventWindow"/> for the window's shape, and fits the backdrop to them.
/// </summary>
sealed class EventLayout(
    Node frame, Image backdrop, Func<Vector2, float, Painting> paint, float headerHeight, float summaryHeight)
    : LayoutRule
{
    /// <summary>How far the header and the body stand from the middle of a wide window.</summary>
    public const float ColumnOffset = 580;

    const float Width = EventWindow.PaneWidth;
    const float WideTopMargin = 150;
    const float SkyShare = 0.6f;

    static readonly Vector2 tallView = new(1080, 1920);
    static readonly Vector2 wideView = new(2400, 1350);

    // The body comes first, so that the timer and what hangs out of the summary lie above it.
    public Node Body { get; } = frame.Part("Body", Middle(), (Width, tallView.Y - headerHeight - summaryHeight));

    public Node Summary { get; } = frame.Part("Summary", Top(), (Width, summaryHeight));

    public Node Header { get; } = frame.Part("Header", Top(), (Width, headerHeight));

    public bool SpansWideWindow { get; init; }

    public void Refresh() => Arrange();

    /// <summary>How high the body need be at most. Much of what a tall window has beyond that goes to the sky.</summary>
    public float GreatestBodyHeight { get; set => Change(ref field, value); } = float.PositiveInfinity;

    protected override void OnCreated()
    {
        Screen.OnResized.Add(ChooseView, this);
        ChooseView();
    }

    protected override void Arrange()
    {
        var isWide = Screen.IsLandscape && !SpansWideWindow;
        var wideHorizon = Math.Min(Node.Height * 0.64f, Node.Height - summaryHeight - 80);
        var horizon = isWide ? Math.Max(headerHeight, wideHorizon) : headerHeight + SpareSky();
        var left = isWide ? -ColumnOffset : 0;
        var bodyTop = isWide ? WideTopMargin : horizon + summaryHeight;
        var bodyHeight = Node.Height - bodyTop - (isWide ? 30 : 0);
        Header.Position = new(left, headerHeight - horizon);
        Summary.Position = new(left, -horizon - (isWide ? (Node.Height - horizon - summaryHeight) / 2 : 0));
        Body.Size = new(Screen.IsLandscape && SpansWideWindow ? Node.Width : Width, bodyHeight);
        Body.Position = new(-left, (Node.Height - bodyHeight) / 2 - bodyTop);

        // A notch moves the frame down, but not the backdrop.
        var notch = Screen.SafeArea.Top * backdrop.Node.Height / Screen.Height;
        backdrop.Painting = paint(new(backdrop.Node.Width / 2 + left, notch + horizon - headerHeight * 0.55f), notch + horizon);
    }

    float SpareSky()
    {
        var spare = Node.Height - Math.Max(tallView.Y, headerHeight + summaryHeight + GreatestBodyHeight);
        return Math.Max(0, spare) * SkyShare;
    }

    void ChooseView() => Node.GetAbove<Canvas>()!.Reference = Screen.IsLandscape ? wideView : tallView;
}
