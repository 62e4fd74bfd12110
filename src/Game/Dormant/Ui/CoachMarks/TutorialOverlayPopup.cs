/*
 * Shows a coach mark with two canvases of its own: a dimming one, and one above it for the arrow
 * and text. Between them, highlighted nodes are lifted by PromotedTargetState objects, which are
 * kept on a stack until Demote undoes them. ShowInlineAnchored sets the content, sorting orders
 * and highlights, then Follow places the arrow and text, and does so again in each late update.
 * Hide, a new show and destruction all give the highlighted nodes their earlier state back.
 */
using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.CoachMarks;

/// <summary>
/// A coach mark: dims the screen, keeps one or two of its parts bright, and points at one with a bobbing arrow and a short text.
/// <c>TutorialOverlayPopup.CreateOrFind().ShowInline(button.Node, "Tap to open!")</c> The game uses <c>TutorialOverlay</c> in the
/// story and <c>BoostersFtueDialog</c> in levels.
/// </summary>
public sealed class TutorialOverlayPopup : Component
{
    /// <summary>
    /// The order must stay backdrop, targets, foreground, or the dimming would cover the targets or
    /// the targets would cover the arrow.
    /// </summary>
    public const int BackdropSortingOrder = 900;
    public const int PromotedTargetSortingOrder = 910;
    public const int ForegroundSortingOrder = 920;

    const float DefaultArrowWidth = 220;
    const float DefaultArrowHeight = 266;
    const float ArrowBobDistance = 40;
    const double ArrowBobDuration = 0.5;
    /// <summary>
    /// Smaller shifts of the arrow's place are ignored, as each new placement restarts the bobbing.
    /// </summary>
    const float ArrowRetargetThreshold = 3;

    static readonly PerGame<TutorialOverlayConfig> config =
        new(() => new() { ArrowUpSpriteName = "arrowUp", ArrowDownSpriteName = "arrowDown" });

    readonly Stack<PromotedTargetState> promotedTargets = [];
    Canvas backdropCanvas = null!;
    Canvas foregroundCanvas = null!;
    Image backdrop = null!;
    Image arrow = null!;
    Node textBox = null!;
    Label inlineText = null!;
    bool isSharedInstance;
    Node? anchor;
    /// <summary>
    /// The placement last applied; null makes the next Follow place everything anew and pop the
    /// text in.
    /// </summary>
    CoachMarkPlacement? shown;
    Action? backdropTapHandler;

    public static float ArrowWidth => config.Value.ArrowWidth ?? DefaultArrowWidth;

    public static float ArrowHeight => config.Value.ArrowHeight ?? DefaultArrowHeight;

    /// <summary>Changes the look of the overlays that are built from now on.</summary>
    public static void Configure(TutorialOverlayConfig overrideConfig) => config.Value = overrideConfig.Over(config.Value);

    /// <summary>The overlay that all tutorials share. It covers its parent, or the screen when it has none.</summary>
    public static TutorialOverlayPopup CreateOrFind(Node? parent = null)
    {
        // A hidden overlay is inactive, so inactive ones must be searched too. Private overlays
        // are skipped by their flag, and the parent is ignored when a shared overlay already
        // exists.
        var overlay = Find.All<TutorialOverlayPopup>(inactiveToo: true).FirstOrDefault(known => known.isSharedInstance)
            ?? CreatePrivate(parent, nameof(TutorialOverlayPopup));
        overlay.isSharedInstance = true;
        return overlay;
    }

    public static TutorialOverlayPopup CreatePrivate(Node? parent, string objectName)
    {
        // The node starts inactive, so nothing is seen until ShowInlineAnchored shows it.
        var overlay = new Node(objectName, parent) { ActiveSelf = false }.Fill().Add<TutorialOverlayPopup>();
        overlay.Build();
        return overlay;
    }

    public void ShowInline(Node? target, string message, Node? contextTarget = null, bool contextTargetInteractive = true) =>
        ShowInlineAnchored(target, target, message, true, contextTarget, contextTargetInteractive);

    /// <summary>Points at one node and highlights others.</summary>
    public void ShowInlineAnchored(
        Node? anchorTarget, Node? target, string message, bool targetInteractive,
        Node? contextTarget, bool contextTargetInteractive)
    {
        if (!anchorTarget.IsAlive())
        {
            Hide();
            return;
        }
        // Showing the same text at the same anchor again keeps the placement, so the text does not
        // pop in a second time.
        if (anchor != anchorTarget || inlineText.Text != message)
            shown = null;
        (anchor, inlineText.Text) = (anchorTarget, message);
        Node.Show();
        // A handler must therefore be set after the show call, not before it.
        SetBackdropTapToDismiss(null);
        // Earlier highlights must be undone before new ones are made, or a node highlighted twice
        // in a row would remember its lifted state as its normal one.
        Demote();

        // Nodes in a window have higher sorting orders, and the mark must be above them.
        var raise = Math.Max(0, (anchor.GetAbove<Canvas>()?.Root.SortingOrder ?? 0) + 1 - BackdropSortingOrder);
        // For an anchor under a root canvas of order 1000, raise is 101, which gives 1001 for the
        // backdrop, 1011 for targets and 1021 for the foreground. Orders below 900 give a raise of
        // 0.
        backdropCanvas.SortingOrder = BackdropSortingOrder + raise;
        foregroundCanvas.SortingOrder = ForegroundSortingOrder + raise;
        PromoteTarget(target, raise, targetInteractive);
        // A context node equal to the target is dropped, so that its own interactive flag does not
        // override the target's.
        PromoteTarget(contextTarget == target ? null : contextTarget, raise, contextTargetInteractive);
        Layout.Now();
        Follow();
    }

    /// <summary>Without a handler, taps on the dimming reach the screen. Every show clears it.</summary>
    public void SetBackdropTapToDismiss(Action? onTap) =>
        (backdropTapHandler, backdrop.CatchesTouches) = (onTap, onTap is not null);

    public void Hide()
    {
        Demote();
        SetBackdropTapToDismiss(null);
        arrow.Node.StopTweens();
        (anchor, shown) = (null, null);
        Node.Hide();
    }

    protected override void OnLateUpdate() => Follow();

    /// <summary>
    /// Without this, highlighted nodes would outlive the overlay with their raised sorting order.
    /// </summary>
    protected override void OnDestroyed() => Demote();

    void Build()
    {
        var look = config.Value;
        (backdropCanvas, foregroundCanvas) = (Layer("BackdropCanvas"), Layer("ForegroundCanvas"));
        backdrop = backdropCanvas.Node.Dim(0.72f);
        // The lambda reads the field at the time of the tap, so the handler can change without
        // rebuilding the button.
        backdrop.Node.Add(new Button { HasNavigation = false }).OnClick.Add(() => backdropTapHandler?.Invoke());
        var box = foregroundCanvas.Node.Plate(Plates.Toast with { Corner = 48 }, Middle());
        (box.Picture, box.CatchesTouches) = (PictureOf(look.InlineTextBackdropSpriteName), false);
        textBox = box.Node;
        textBox.Size = CoachMarkPlacement.InlineTextSize;
        var margin = look.InlineTextMargin ?? new(36, 16, 36, 16);
        inlineText = textBox.Text("", at => at.Fill(margin.Left, margin.Top, margin.Right, margin.Bottom), 64);
        (inlineText.Color, inlineText.MinSize, inlineText.LineHeight) = (look.InlineTextColor ?? Palette.White, 34, 1.05f);
        inlineText.Outline = new(0xFF1E2348, look.InlineTextOutlineWidth ?? 0.06f);
        arrow = foregroundCanvas.Node.Part("Arrow", Middle(), (ArrowWidth, ArrowHeight))
            .Add(new Image { CatchesTouches = false });
        arrow.Node.Scale = new(CoachMarkPlacement.ArrowScale);

        Canvas Layer(string name) =>
            Node.Part(name, Fill()).Add(new Canvas { Match = null, OverridesSorting = true, TurnsWithWindow = true });
    }

    // Every frame, because the target may still be moving and the window may be resized.
    void Follow()
    {
        // Also ends the mark when the anchor is deactivated while it is shown.
        if (anchor is not { IsActive: true })
        {
            Hide();
            return;
        }
        var screen = foregroundCanvas.Node;
        // Two opposite corners go from the anchor's space through the screen's into the
        // foreground's, where the placement is calculated.
        var (low, high) = (screen.FromScreen(anchor.ToScreen(anchor.Min)),
            screen.FromScreen(anchor.ToScreen(anchor.Min + anchor.Size)));
        // Abs keeps the size positive even if the conversion swaps the corners.
        var next = CoachMarkPlacement.Beside((low + high) / 2, Vector2.Abs(high - low), screen.Size,
            new(ArrowWidth, ArrowHeight));
        // Compares with the applied placement, not with the arrow's current position, which the
        // bobbing changes. A flip of direction is applied however small the shift is.
        if (shown is { } last && last.PointsUp == next.PointsUp
            && Vector2.Distance(last.Arrow, next.Arrow) <= ArrowRetargetThreshold)
            return;
        if (shown is null)
            textBox.PopIn().Unscaled();
        shown = next;
        textBox.Position = next.Text;
        Bob(next);
    }

    void Bob(CoachMarkPlacement place)
    {
        // Picture names are read from the config at each placement, whereas the look of the text
        // is fixed in Build.
        arrow.Picture = PictureOf(place.PointsUp ? config.Value.ArrowUpSpriteName : config.Value.ArrowDownSpriteName);
        arrow.Painting = new CoachArrow(place.PointsUp);
        arrow.Node.Position = place.Arrow;
        // The arrow swings towards the target: upwards when it points up, otherwise downwards.
        arrow.Node.MoveYTo(place.Arrow.Y + (place.PointsUp ? ArrowBobDistance : -ArrowBobDistance), ArrowBobDuration)
            .Ease(Ease.InOutSine).Yoyo().Unscaled().Named("bob");
    }

    void PromoteTarget(Node? target, int raise, bool interactive)
    {
        if (target.IsAlive())
            promotedTargets.Push(new(target, PromotedTargetSortingOrder + raise, interactive));
    }

    void Demote()
    {
        // Undoes the latest promotion first and leaves the stack empty, so a repeated call does
        // nothing.
        while (promotedTargets.TryPop(out var target))
            target.Undo();
    }

    static Picture? PictureOf(string? name) => name is null ? null : Resources.Bundle.Picture("Coachmarks/" + name);

    [GalleryPage("Coach marks")]
    static void ShowInGallery(Node page)
    {
        var mark = CreatePrivate(page.Parent, "Coach mark");
        foreach (var (name, place) in new[] { ("High", Top(60)), ("At the edge", Left(20, up: -100)), ("Low", Bottom(60)) })
        {
            // Declared before its assignment because the click action captures the variable, which
            // is set by the time of a tap.
            PushButton button = null!;
            button = page.Button(Skin.Gold, name, place, () =>
            {
                if (mark.anchor == button.Node)
                    mark.Hide();
                else
                    mark.ShowInline(button.Node, "This button stays bright. Tap it again!");
            }, 440, 150);
        }
    }
}
