using System.Numerics;
using Kestrane.Game.Features.Events.Jigsaw.Shapes;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>A piece of the tray. While it is dragged it lies above everything, a little larger than a slot.</summary>
/// <param name="painting">How it looks.</param>
/// <param name="board">Gives it the size of a slot.</param>
/// <param name="dragLayer">Its parent while it is away from the tray.</param>
public sealed class JigsawPieceUI(PiecePainting painting, JigsawBoardUI board, Node dragLayer)
    : Component, IDragHandler, IHoverHandler, IClickHandler
{
    /// <summary>The side of its square in the tray.</summary>
    public const float TraySide = 158;

    const float HoverScale = 1.1f;
    const float DragScale = 1.1f;
    const float DragAlpha = 0.85f;
    const float TouchDragLiftFactor = 0.65f;
    const float MinTouchDragLiftPixels = 90;

    /// <summary>How far it leans into a movement: degrees for each unit that it is moved sideways, and at most.</summary>
    const float LeanPerUnit = 0.12f;
    const float MaxLean = 14;

    static readonly SKColor dimmed = new(150, 140, 170, 200);

    Image image = null!;
    Touchable touchable = null!;
    Node home = null!;

    /// <summary>Raised when it is picked up and whenever it moves.</summary>
    public Listeners<JigsawPieceUI> OnDragMoved { get; } = new();

    /// <summary>Raised when it was let go, and no slot has taken it.</summary>
    public Listeners OnDragMissed { get; } = new();

    /// <summary>Raised when it is touched and may not be moved.</summary>
    public Listeners OnRefused { get; } = new();

    public int PieceIndex => painting.Index;

    public bool IsDragging { get; private set; }

    /// <summary>Where the finger or the mouse that drags it is on the screen.</summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>Whether the finger is back at its place in the tray, whatever the piece floats above.</summary>
    public bool IsBack => Vector2.Distance(home.FromScreen(Pointer), home.Middle) < TraySide / 2;

    /// <summary>Without points it is dimmed and stays in the tray.</summary>
    public bool IsInteractable
    {
        get;
        set
        {
            field = value;
            if (IsHome)
                image.Color = value ? Palette.White : dimmed;
        }
    }

    bool IsHome => Node.Parent == home;

    /// <summary>The scale in the drag layer at which it is as large as a slot.</summary>
    float SlotScale => board.SlotWorldSize / TraySide / dragLayer.WorldScale.X;

    public void OnEnter(Touch touch) => Lift(IsInteractable ? HoverScale : 1);

    public void OnLeave(Touch touch) => Lift(1);

    /// <summary>A tap is no drag: the piece hops towards the board.</summary>
    public void OnClick(Touch touch)
    {
        if (IsHome && IsInteractable)
            Node.PunchPosition(new(0, 44), 0.4, vibrato: 7, elasticity: 0);
    }

    public void OnInitializePotentialDrag(Touch touch)
    {
        if (!IsHome)
            return;

        if (IsInteractable)
            Sound.Play("Press");
        else
            OnRefused.Raise();
    }

    public void OnBeginDrag(Touch touch)
    {
        if (!IsInteractable || !IsHome)
            return;

        IsDragging = true;
        Node.StopTweens();
        Lift(1);
        Node.SetParent(dragLayer, keepPlace: true);
        (image.Color, touchable.Enabled) = (Palette.White.Fade(DragAlpha), false);
        Resize(SlotScale * DragScale, 0.14).Ease(Ease.OutBack);
        OnDrag(touch);
    }

    public void OnDrag(Touch touch)
    {
        if (!IsDragging)
            return;

        Pointer = touch.Point;

        // A finger would hide the piece, a mouse does not.
        var height = Node.ToScreen(new(0, TraySide)).Y - Node.ToScreen().Y;
        var lift = touch.IsMouse ? 0 : Math.Max(MinTouchDragLiftPixels, height * TouchDragLiftFactor);
        var before = Node.Position.X;
        Node.WorldPosition = dragLayer.ToWorld(dragLayer.FromScreen(touch.Point + new Vector2(0, lift)));
        Node.Rotation = Math.Clamp(Node.Rotation - (Node.Position.X - before) * LeanPerUnit, -MaxLean, MaxLean);
        Turn(0, 0.25);
        OnDragMoved.Raise(this);
    }

    public void OnEndDrag(Touch touch)
    {
        if (!IsDragging)
            return;

        AnimateReturnToTray(0.25, Ease.OutQuad).Then(() => Sound.Play("Land"));
        OnDragMissed.Raise();
    }

    public void AnimateAppearance(double delay)
    {
        Node.Scale = Vector2.Zero;
        Resize(1, 0.25).Ease(Ease.OutBack).Delay(delay);
    }

    public void AnimateBounceBack(Action onComplete)
    {
        AnimateReturnToTray(0.3, Ease.OutBack).Then(onComplete);
        image.Node.ShakeRotation(15, 0.3);
    }

    /// <summary>Glides into a slot, and is destroyed when it is there.</summary>
    public void AnimateSnapToSlot(Node slot, Action onComplete)
    {
        const double seconds = 0.2;
        (IsDragging, image.Color) = (false, Palette.White);
        Resize(SlotScale, seconds).Ease(Ease.InQuad);
        Turn(0, seconds);
        Node.FlyTo(slot, seconds, bend: 0).Ease(Ease.OutQuad).Then(() =>
        {
            Node.Destroy();
            onComplete();
        });
    }

    protected override void OnCreated()
    {
        (home, touchable, Node.Rotation) = (Node.Parent!, Node.Add<Touchable>(), painting.Tilt);
        image = (painting with { IsLoose = true }).ShowIn(Node, "Face", TraySide);
    }

    Tween AnimateReturnToTray(double seconds, Ease ease)
    {
        IsDragging = false;
        Resize(home.WorldScale.X / dragLayer.WorldScale.X, seconds);
        Turn(painting.Tilt, seconds);
        return Node.FlyTo(home, seconds, bend: 0).Ease(ease).Then(() =>
        {
            Node.SetParent(home);
            (Node.Position, Node.Scale, touchable.Enabled) = (Vector2.Zero, Vector2.One, true);
            image.Color = IsInteractable ? Palette.White : dimmed;
        });
    }

    Tween Resize(float scale, double seconds) => Node.ScaleTo(scale, seconds).Named("size");

    void Turn(float degrees, double seconds) => Node.TurnTo(degrees, seconds).Named("turn");

    void Lift(float scale) => image.Node.ScaleTo(scale, 0.1).Named("lift");
}
