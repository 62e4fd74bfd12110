/*
 * Runs one tutorial step at a time above the windows. Both ways to highlight go through the
 * private Show, which ends the step before, builds the parts anew and stores a function that gives
 * the lit area; OnLateUpdate calls it and lets Follow place everything round the result. Finish
 * ends a step on the player's tap and calls back, while Hide ends it without the callback. The
 * loading blocker works apart from the steps, but Hide releases it, and so does each new step.
 */
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>Dims all but one control, and says what to do with it. The hole follows the control wherever that goes.</summary>
sealed class TutorialOverlay : Component
{
    const double FadeInDuration = 0.4;
    const float SpotlightPadding = 14, ScreenMargin = 20, PromptDistance = 130;

    FadeGroup fade = null!;
    SpotlightShade shade = null!;
    Node blocker = null!, ring = null!, bubble = null!, tail = null!, hand = null!;
    Label promptText = null!;
    /// <summary>
    /// Gives the lit area in pixels of the window; null means that no step is running.
    /// </summary>
    Func<(Vector2 Low, Vector2 High)>? bounds;
    Node? target;
    Action? onClicked;

    public static TutorialOverlay? Instance => Find.First<TutorialOverlay>();

    public bool IsShowing => bounds is not null;

    public static TutorialOverlay Build(Node parent) =>
        parent.Canvas("Tutorial", Layers.Windows + 10, turns: true).Add<TutorialOverlay>();

    /// <summary>Swallows all touches while a step is about to show.</summary>
    public void BlockInputWhileLoading() => blocker.Show();

    public void ReleaseInputBlock() => blocker.Hide();

    /// <summary>Leaves only a button to be touched, which does what it always does and then ends the step.</summary>
    public void ShowHighlight(Button button, string prompt, Action onClicked)
    {
        var node = button.Node;
        Show(() => (node.ToScreen(node.Min), node.ToScreen(node.Min + node.Size)), prompt, onClicked, isTapAnywhere: false);
        // Assigned after Show, because Show calls Hide, which clears the target.
        target = node;
        button.OnClick.Add(Finish, this);
    }

    /// <summary>Lights up a part of the window, given in pixels; a tap anywhere ends the step.</summary>
    public void ShowHighlightBounds(Vector2 centre, Vector2 size, string prompt, Action? onClicked = null) =>
        Show(() => (centre - size / 2, centre + size / 2), prompt, onClicked, isTapAnywhere: true);

    public void Hide()
    {
        ReleaseInputBlock();
        // Must come before the target is cleared, or Finish would stay on the button and a later
        // tap could end some other step.
        target?.Get<Button>()?.OnClick.Remove(Finish);
        (bounds, target, onClicked, fade.BlocksTouches) = (null, null, null, false);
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
        // A step whose button is hidden or destroyed ends without its callback. A step without a
        // button has a null target, which matches neither pattern.
        if (target is { IsActive: false } or { IsDestroyed: true })
            Hide();
        if (bounds?.Invoke() is var (low, high))
            Follow(fade.Node.FromScreen(low), fade.Node.FromScreen(high));
    }

    void Show(Func<(Vector2, Vector2)> area, string prompt, Action? clicked, bool isTapAnywhere)
    {
        Hide();
        BuildParts(fade.Node, isTapAnywhere);
        (bounds, onClicked, promptText.Text, fade.BlocksTouches, fade.Alpha) = (area, clicked, prompt, true, 0);
        // The fade-out that Hide has just started would end by destroying the container's
        // children, now the new parts, so both fades share one name.
        fade.FadeTo(1, FadeInDuration).Named("fade");
        Sound.Play("Bubble");
    }

    void BuildParts(Node container, bool isTapAnywhere)
    {
        container.DestroyChildren();
        shade = container.Part("Shade", Fill())
            .Add(new SpotlightShade { Color = Palette.DeepNight.Fade(0.78f), IsSolid = isTapAnywhere });
        if (isTapAnywhere)
        {
            shade.Node.Add<Button>().OnClick.Add(Finish);
            container.Text("Tap to dismiss", Bottom(80), 56, Palette.White.Fade(0.6f));
        }
        ring = container.Part("Spotlight", Middle());
        var glow = ring.Plate(Rim(Skin.Gold.Top, 14, 14), Fill(-14));
        glow.CatchesTouches = ring.Plate(Rim(Palette.White, 5, 2), Fill(-2)).CatchesTouches = false;
        glow.FadeTo(0.4f, 0.8).Ease(Ease.InOutSine).Yoyo();

        bubble = container.Part("PromptBubble", Middle(), (720, 170));
        tail = bubble.Plate(Plate.Flat(Palette.Paper) with { Corner = 8 }, Middle(up: -80), (52, 52)).Node;
        tail.Rotation = 45;
        promptText = bubble.Plate(Plates.Card with { Corner = 48, Shadow = 0 }, Fill()).Node.Text("", Fill(22), 54);

        hand = container.Part("HandPointer", Middle());
        if (!isTapAnywhere)
            hand.Hand(170).MoveBy(new(0, -18), 0.5).Ease(Ease.InOutSine).Yoyo();

        static Plate Rim(SKColor color, float width, float outset) =>
            Plate.Flat(SKColors.Transparent) with { Corner = SpotlightShade.Corner + outset, Rim = color, RimWidth = width };
    }

    void Follow(Vector2 low, Vector2 high)
    {
        // The padding goes on both sides: a control of 100 by 80 gets a hole of 128 by 108.
        var (centre, size) = ((low + high) / 2, high - low + new Vector2(2 * SpotlightPadding));
        (ring.Position, ring.SizeDelta) = (centre, size);
        shade.Hole = (centre, size);
        hand.Position = centre + size * new Vector2(0.32f, 0.05f);

        // The bubble stays inside the window, and its tail with the control.
        var reach = (Node.Width - bubble.Width) / 2 - ScreenMargin;
        // In a width of 1080 the bubble of 720 can move 160 to either side, so for a control at
        // 300 it stops at 160 and the tail sits at 140 within it. The width must be at least 760,
        // the bubble and two margins, for the range to hold.
        bubble.Position = new(Math.Clamp(centre.X, -reach, reach), high.Y + PromptDistance + SpotlightPadding);
        tail.Position = tail.Position with { X = centre.X - bubble.Position.X };
    }

    void Finish()
    {
        // Kept aside because Hide clears the field. The call comes last, so that it can show the
        // next step without Hide removing that again.
        var clicked = onClicked;
        Hide();
        clicked?.Invoke();
    }
}
