using System.Numerics;
using Kestrane.Game.Features.Events.Jigsaw.Shapes;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>A piece of the tray. While it is dragged it lies above everything, a little larger than a slot.</summary>
/// <param name="painting">How it looks.</param>
/// <param name="board">What it is as large as a slot of.</param>
/// <param name="dragLayer">Where it lies while it is away from the tray.</param>
public sealed class JigsawPieceUI(PiecePainting painting, JigsawBoardUI board, Node dragLayer) : Component, IDragHandler
{
    const float TrayScale = 0.85f;
    const float DragScale = 1.1f;
    const float DragAlpha = 0.85f;
    const float TouchDragLiftFactor = 0.65f;
    const float MinTouchDragLiftPixels = 90;

    static readonly SKColor dimmed = new(128, 128, 128, 128);

    Image image = null!;
    Node home = null!;
    bool isDragging;

    /// <summary>Raised when it is picked up and whenever it moves.</summary>
    public Listeners<JigsawPieceUI> OnDragMoved { get; } = new();

    /// <summary>Raised when it was let go, and nobody has taken it.</summary>
    public Listeners OnDragMissed { get; } = new();

    /// <summary>Raised when it is touched and may not be moved.</summary>
    public Listeners OnRefused { get; } = new();

    public int PieceIndex => painting.Index;

    public bool IsDragging => isDragging;

    /// <summary>A piece that is not is dimmed while it lies in the tray.</summary>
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

    float SlotScale => board.Node.WorldScale.X / dragLayer.WorldScale.X;

    // Loose pieces lie a little askew.
    float Tilt => (PieceIndex * 5 % 7 - 3) * 2.5f;

    public void OnInitializePotentialDrag(Touch touch)
    {
        if (IsHome && !IsInteractable)
            OnRefused.Raise();
    }

    public void OnBeginDrag(Touch touch)
    {
        if (!IsInteractable || !IsHome)
            return;
        isDragging = true;
        Node.StopTweens();
        Node.SetParent(dragLayer, keepPlace: true);
        (image.Color, Node.Get<Touchable>()!.Enabled) = (Palette.White.Fade(DragAlpha), false);
        Node.ScaleTo(SlotScale * DragScale, 0.1).Named("size");
        Node.TurnTo(0, 0.1);
        Sound.Play("Press");
        OnDrag(touch);
    }

    public void OnDrag(Touch touch)
    {
        if (!isDragging)
            return;

        // A finger would hide the piece, a mouse does not.
        var height = Node.ToScreen(new(0, Node.Height)).Y - Node.ToScreen().Y;
        var lift = touch.IsMouse ? 0 : Math.Max(MinTouchDragLiftPixels, height * TouchDragLiftFactor);
        Node.WorldPosition = dragLayer.ToWorld(dragLayer.FromScreen(touch.Point + new Vector2(0, lift)));
        OnDragMoved.Raise(this);
    }

    public void OnEndDrag(Touch touch)
    {
        if (!isDragging)
            return;
        GoHome(0.25, Ease.OutQuad);
        OnDragMissed.Raise();
    }

    public void AnimateBounceBack(Action onComplete)
    {
        GoHome(0.3, Ease.OutBack).Then(onComplete);
        image.Node.ShakeRotation(15, 0.3);
    }

    /// <summary>Glides into a slot, and is gone when it is there.</summary>
    public void AnimateSnapToSlot(Node slot, Action onComplete)
    {
        (isDragging, image.Color) = (false, Palette.White);
        Node.ScaleTo(SlotScale, 0.2).Named("size");
        Node.FlyTo(slot, 0.2, bend: 0).Ease(Ease.OutQuad).Then(() =>
        {
            Node.Destroy();
            onComplete();
        });
    }

    protected override void OnCreated()
    {
        home = Node.Parent!;
        Node.Add<Touchable>();
        image = Node.Part("Face", Middle(), (board.CellSize, board.CellSize))
            .Add(new Image { Painting = painting with { IsLoose = true }, CatchesTouches = false });
        (Node.Scale, Node.Rotation) = (Vector2.Zero, Tilt);
        Node.ScaleTo(TrayScale, 0.25).Ease(Ease.OutBack);
    }

    Tween GoHome(double seconds, Ease ease)
    {
        isDragging = false;
        Node.ScaleTo(SlotScale * TrayScale, seconds).Named("size");
        Node.TurnTo(Tilt, seconds);
        return Node.FlyTo(home, seconds, bend: 0).Ease(ease).Then(() =>
        {
            Node.SetParent(home);
            (Node.Position, Node.Scale, Node.Get<Touchable>()!.Enabled) = (Vector2.Zero, new(TrayScale), true);
            image.Color = IsInteractable ? Palette.White : dimmed;
        });
    }
}
