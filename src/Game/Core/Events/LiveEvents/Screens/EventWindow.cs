using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Commerce.Ads.Placement;

namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>
/// The full-screen window of an event. It has three areas, each <see cref="PaneWidth"/> wide. In a tall window
/// <see cref="Header"/>, <see cref="Summary"/> and <see cref="Body"/> stand below each other; in a wide one the first two stand
/// at the left and the body at the right. It keeps the banner ad away, and showing it again cancels a closing that has begun.
/// </summary>
/// <example><code>
/// protected override void OnCreated()
/// {
///     Build(EventTheme.Jigsaw, "Jigsaw", headerHeight: 400, summaryHeight: 220, onInfo: ShowHelp);
///     Props("Icons/Tent", "Icons/Balloon");
///     ShowTimer(() => EventTimerHelper.FormatTimeSpan(TimeLeft));
///     strip = Summary.StageStrip(Theme, Middle());
///     var board = Board(1080, 1280);
/// }
/// </code></example>
public abstract class EventWindow : Dialog
{
    public const float PaneWidth = 1080;

    EventLayout layout = null!;

    public EventTheme Theme { get; private set; } = null!;

    /// <summary>
    /// Stands on the horizon and ends with the ribbon. Scenery belongs on <see cref="Scenery"/>, behind the ribbon.
    /// </summary>
    protected Node Header => layout.Header;

    protected Node Scenery { get; private set; } = null!;

    /// <summary>For a stage strip or a progress bar.</summary>
    protected Node Summary => layout.Summary;

    /// <summary>As high as the window leaves it: what 1920 leaves when tall, and about 1200 when wide.</summary>
    protected Node Body => layout.Body;

    /// <summary>The title; its parent is the ribbon.</summary>
    protected Label TitleLabel { get; private set; } = null!;

    /// <summary>Keeps the header on top in a wide window too, and gives the body the whole width.</summary>
    protected virtual bool SpansWideWindow => false;

    protected override bool AllowOnlyOneInstance => true;

    protected override bool ClosesWhenTouchedBeside => false;

    protected override float EndBGTransparency => 0;

    protected override float StartScale => 1;

    protected override double WinSeqOpenLength => 0.25;

    protected override double WinSeqCloseLength => 0.2;

    /// <summary>Builds the backdrop, the three areas, the ribbon and the buttons in the upper corners.</summary>
    protected void Build(EventTheme theme, string title, float headerHeight = 520, float summaryHeight = 0, Action? onInfo = null)
    {
        Theme = theme;
        Node.Add<HideBannerWhenEnable>();
        var backdrop = Node.Part("Backdrop", Fill()).Add<Image>();
        backdrop.Node.SendToBack();
        WindowRect.Get<Frame>()!.Enabled = false;
        layout = WindowRect.Add(
            new EventLayout(WindowRect, backdrop, Backdrop, headerHeight, summaryHeight) { SpansWideWindow = SpansWideWindow });
        Scenery = Header.Part("Scenery", Fill());
        TitleLabel = Header.Ribbon(theme.Ribbon, title, Bottom(44), 660);
        TitleLabel.Node.Parent!.PopIn(0.05);
        if (onInfo is not null)
            WindowRect.SignButton(theme.Skin, Sign.Info, "Info", TopLeft(30, 30), onInfo);
        WindowRect.CloseButton(TopRight(30, 30), OnAndroidBackButtonPressed);
    }

    /// <summary>What fills the whole window, given the middle of the header and the height of the horizon from the top.</summary>
    protected virtual Painting Backdrop(Vector2 sun, float horizon) => new EventBackdrop(Theme, sun, horizon);

    /// <summary>Puts a picture of the resources on either side of the ribbon, and perhaps one that rises behind it.</summary>
    protected void Props(string left, string right, string? middle = null)
    {
        if (middle is not null)
        {
            var size = Math.Min(340, Header.Height - 180);
            Crest(size).Picture(middle, Bottom(), size).Node.PopIn(0.1);
        }

        Scenery.Picture(left, BottomLeft(0, 14), 200).Node.PopIn(0.15);
        Scenery.Picture(right, BottomRight(0, 14), 200).Node.PopIn(0.2);
    }

    /// <summary>A place behind the upper edge of the ribbon. It grows where the window has sky to spare.</summary>
    protected Node Crest(float height)
    {
        var crest = Scenery.Part("Crest", Bottom(165), (0, height));
        WindowRect.Add(new CrestFit(crest, Header));
        return crest;
    }

    /// <summary>Asks <see cref="Backdrop"/> again.</summary>
    protected void RepaintBackdrop() => layout.Refresh();

    /// <summary>Hangs the timer below the ribbon.</summary>
    protected TimerPill ShowTimer(Func<string> text) => Header.TimerPill(Theme, Bottom(-28), text);

    /// <summary>Puts a dark panel below the body in a wide window, where its parts would stand against the sky.</summary>
    protected void BodyGround(float bottom = 0) =>
        Body.Framed(Theme.DarkPanel, at => at.Fill(-12, -14, -12, bottom)).Node.OnlyWhenWide().SendToBack();

    /// <summary>An area of a fixed size in the middle of the body, made smaller where there is no room for it.</summary>
    protected Node Board(float width, float height)
    {
        var board = Body.Part("Board", Middle(), (width, height));
        layout.GreatestBodyHeight = height;
        Body.Add(new ShrinkToFit(board));
        ShowBodyLater();
        return board;
    }

    /// <summary>
    /// Gives the body a frame of its own, since backdrop and header are painted in the first, while the window is still faint.
    /// </summary>
    protected void ShowBodyLater() => this.Run(ShowLater(Body.GetOrAdd<FadeGroup>()));

    static IEnumerator ShowLater(FadeGroup body)
    {
        body.Alpha = 0;
        yield return null;
        yield return null;
        body.FadeTo(1, 0.1).Unscaled();
    }

    sealed class ShrinkToFit(Node board) : LayoutRule
    {
        protected override void Arrange() =>
            board.Scale = new(Math.Min(1, Math.Min(Node.Width / board.Width, Node.Height / board.Height)));
    }
}
