/*
 * Shows one step of the tutorial at a time: a dark shade with a hole, a ring round it, a speech
 * bubble and perhaps a hand. Both ShowHighlight methods go through Show, which clears the last
 * step, builds new parts and keeps a function that measures the lit area. OnLateUpdate calls that
 * function each frame and moves the parts. A step ends through Finish, which runs the callback, or
 * through Hide, which does not.
 */
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Shell.Tutorial;

/// <summary>Dims all but one control, and says what to do with it. The hole follows the control wherever that goes.</summary>
sealed class TutorialOverlay : Component
{
    const double FadeInDuration = 0.4;
    const float SpotlightPadding = 14;

    static readonly PerGame<Func<Picture?>?> fingerPoint = new(() => static () => Resources.Picture("Icons/Hand"));

    FadeGroup fade = null!;
    SpotlightShade shade = null!;
    PromptBubble bubble = null!;
    Node blocker = null!, ring = null!, hand = null!;
    HighlightOptions options = new();
    Func<(Vector2 Low, Vector2 High)>? bounds;
    Button? target;
    Action? onClicked;

    public static TutorialOverlay? Instance => Find.First<TutorialOverlay>();

    /// <summary>Supplies the picture of the hand that points at the control; without one there is no hand.</summary>
    public static Func<Picture?>? GetFingerPointSpriteFunc { get => fingerPoint.Value; set => fingerPoint.Value = value; }

    /// <summary>
    /// False as soon as Hide is called, though the parts are still fading out.
    /// </summary>
    public bool IsShowing => bounds is not null;

    public static TutorialOverlay Build(Node parent) =>
        parent.Canvas("Tutorial", Layers.Windows + 10, turns: true).Add<TutorialOverlay>();

    /// <summary>Swallows all touches while a step is about to show.</summary>
    public void BlockInputWhileLoading() => blocker.Show();

    public void ReleaseInputBlock() => blocker.Hide();

    /// <summary>Leaves only a button to be touched, which does what it always does and then ends the step.</summary>
    public void ShowHighlight(Button button, string prompt, Action? onClicked, HighlightOptions? options = null)
    {
        var node = button.Node;
        Log.Info($"[Tutorial] Showing highlight for '{node.Name}': {prompt}");
        // Measured anew at each call, so that a control that scrolls or slides keeps its hole.
        Show(() => (node.ToScreen(node.Min), node.ToScreen(node.Min + node.Size)), prompt, onClicked, options ?? new());
        // Set only after Show, which calls Hide and would clear it.
        target = button;
        button.OnClick.Add(Finish, this);
        Selection.Current = button;
    }

    /// <summary>Lights up a part of the window, given in pixels, that takes no touches; a tap anywhere ends the step.</summary>
    public void ShowHighlightBounds(
        Vector2 centre, Vector2 size, string prompt, string arrowDirection = "up", Action? onClicked = null)
    {
        Log.Info($"[Tutorial] Showing bounds highlight: {prompt}");
        var tapAnywhere = new HighlightOptions(arrowDirection, ShowHand: false, DismissOnOverlayTap: true);
        Show(() => (centre - size / 2, centre + size / 2), prompt, onClicked, tapAnywhere);
        // Set after Show, which builds a new shade. Solid, it also takes taps inside the hole, so
        // its button ends the step there too.
        shade.IsSolid = true;
    }

    /// <summary>
    /// Ends the step without its callback. It may be called when nothing shows.
    /// </summary>
    public void Hide()
    {
        ReleaseInputBlock();
        target?.OnClick.Remove(Finish);
        (bounds, target, onClicked, fade.BlocksTouches) = (null, null, null, false);
        // The parts stay until they have faded; with bounds gone, they no longer follow the
        // control.
        fade.FadeTo(0, FadeInDuration / 2).Named("fade").Then(fade.Node.DestroyChildren);
    }

    protected override void OnCreated()
    {
        fade = Node.Part("TutorialContainer", Fill()).Add(new FadeGroup { Alpha = 0 });
        blocker = Node.Part("TutorialLoadingBlocker", Fill());
        blocker.Add<Touchable>();
        blocker.Hide();
    }

    protected override void OnLateUpdate()
    {
        // A control that is gone can no longer be tapped, so the step ends rather than leave the
        // shade up. Steps without a button have no target and are not affected.
        if (target?.Node is { IsActive: false } or { IsDestroyed: true })
            Hide();
        if (bounds?.Invoke() is var (low, high))
            PositionSpotlight(fade.Node.FromScreen(low), fade.Node.FromScreen(high));
    }

    [DebugOption("Story", "Highlight the Middle")]
    static void HighlightMiddle()
    {
        var window = new Vector2(Screen.Width, Screen.Height);
        Instance?.ShowHighlightBounds(window / 2, window / 4, "Renovate", "down");
    }

    static Plate Rim(SKColor color, float width, float outset) =>
        Plate.Flat(SKColors.Transparent) with { Corner = SpotlightShade.Corner + outset, Rim = color, RimWidth = width };

    void Show(Func<(Vector2, Vector2)> area, string prompt, Action? clicked, HighlightOptions how)
    {
        // Clears the last step's target and callback, and lifts the block set while loading.
        Hide();
        (bounds, onClicked, options, fade.BlocksTouches, fade.Alpha) = (area, clicked, how, true, 0);
        BuildParts(fade.Node, prompt);
        // Bears the same name as the fade in Hide, whose ending would destroy the parts just
        // built.
        fade.FadeTo(1, FadeInDuration).Named("fade");
        Sound.Play("Bubble");
    }

    void BuildParts(Node container, string prompt)
    {
        // The last step's parts may still be fading out here.
        container.DestroyChildren();
        shade = container.Part("Shade", Fill()).Add(new SpotlightShade { Color = Palette.DeepNight.Fade(0.72f) });
        if (options.DismissOnOverlayTap)
        {
            shade.Node.Add<Button>().OnClick.Add(Finish);
            container.Text("Tap to dismiss", Bottom(80), 56, Palette.White.Fade(0.6f));
        }
        ring = container.Part("Spotlight", Middle());
        // The corner grows with the outset, 64 + 14 = 78, so the rim runs parallel to the hole's
        // edge.
        var glow = ring.Plate(Rim(Skin.Gold.Top, 14, 14), Fill(-14));
        // The rims lie over the control and must let touches through to it.
        glow.CatchesTouches = ring.Plate(Rim(Palette.White, 5, 2), Fill(-2)).CatchesTouches = false;
        glow.FadeTo(0.4f, 0.8).Ease(Ease.InOutSine).Yoyo();
        bubble = new(container, prompt);
        // Made even if it stays empty, because PositionSpotlight moves it each frame.
        hand = container.Part("HandPointer", Middle());
        if (options.ShowHand && onClicked is not null)
            BuildHand();
    }

    void BuildHand()
    {
        if (GetFingerPointSpriteFunc?.Invoke() is not { } finger)
        {
            Log.Warning("[TutorialOverlay] FingerPoint sprite not found, hand pointer disabled");
            return;
        }
        var pointer = hand.Hand(140);
        pointer.Get<Image>()!.Picture = finger;
        pointer.Hover(-15, 0.5);
    }

    void PositionSpotlight(Vector2 low, Vector2 high)
    {
        var centre = (low + high) / 2 + new Vector2(0, options.VerticalOffset);
        // A control of 200 by 100 gets a hole of 228 by 128, before any extra height.
        var size = high - low + new Vector2(2 * SpotlightPadding, 2 * SpotlightPadding + options.ExtraVerticalPadding);
        (ring.Position, ring.SizeDelta) = shade.Hole = (centre, size);
        hand.Position = centre + size * new Vector2(0.39f, 0.05f);
        bubble.PositionPrompt(centre, size, options.Direction);
    }

    void Finish()
    {
        // Kept aside because Hide clears it, and called last so that a callback can show the next
        // step without Hide ending that one.
        var clicked = onClicked;
        Hide();
        clicked?.Invoke();
    }
}
