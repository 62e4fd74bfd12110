using System.Numerics;
using Kestrane.Engine.Controls;
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Interaction;

/// <summary>The state of one finger or the mouse. The same object is passed with all of its events.</summary>
public sealed class Touch
{
    /// <summary>The longest drag that still counts as a tap, in canvas units.</summary>
    public const float DragThreshold = 50;

    /// <summary>The <see cref="Id"/> of the touch that stands for the keys.</summary>
    internal const int KeyId = int.MaxValue;

    // As far as a finger slips in a tap.
    const float SlipInches = 0.06f;

    // Three frames: one alone may get no event, or two.
    const double SecondsOfSpeed = 0.045;

    // Where it was, and when, since it went down.
    readonly List<(double At, Vector2 Point)> trail = [];

    IPressHandler? pressed;
    IClickHandler? clicked;
    IHoverHandler? hovered;
    IDragHandler? dragged;
    float pixelsPerUnit;

    internal Touch(int id) => Id = id;

    /// <summary>Fingers count from 0; the mouse is negative.</summary>
    public int Id { get; }

    /// <summary>Whether it is the mouse, which does not cover what it points at.</summary>
    public bool IsMouse => Id < 0;

    /// <summary>Whether the finger, or the main button, is down.</summary>
    public bool IsDown { get; private set; }

    /// <summary>Where it is, in pixels from the screen's lower left corner.</summary>
    public Vector2 Point { get; private set; }

    /// <summary>The movement since the previous event.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>How fast the hand is at this moment, in pixels per second.</summary>
    public Vector2 Velocity =>
        (Point - trail.FindLast(static past => past.At < Time.UnscaledNow - SecondsOfSpeed).Point) / (float)SecondsOfSpeed;

    /// <summary>Where it last went down.</summary>
    public Vector2 Start { get; private set; }

    /// <summary>How far the wheel turned; upwards and rightwards are positive.</summary>
    public Vector2 Wheel { get; private set; }

    /// <summary>The topmost element at <see cref="Point"/>.</summary>
    public Node? Over { get; private set; }

    /// <summary>The topmost element at <see cref="Start"/>, while it is down.</summary>
    public Node? Pressed { get; private set; }

    /// <summary>What is being dragged.</summary>
    public Component? Dragged => IsDragging ? dragged as Component : null;

    /// <summary>Whether it has passed the drag threshold.</summary>
    public bool IsDragging { get; private set; }

    /// <summary>The distance travelled since the drag began, in canvas units.</summary>
    public float DragDistance { get; private set; }

    /// <summary>Whether something can be pressed there. What fills the window, as around a dialog, does not count.</summary>
    internal bool IsOverButton =>
        Nearest<IClickHandler>(Over) is IHoverHandler and Component button and not Control { IsUsable: false }
        && button.Node.Height < CanvasOf(button.Node)?.Node.Height;

    /// <summary>Whether its press was not meant for what it hit, as the second click of a double click.</summary>
    internal bool IsStray { get; private set; }

    /// <summary>Passes the drag to another component, or to none. The previous one gets no further events.</summary>
    public void HandDragTo(IDragHandler? other)
    {
        dragged = other;
        if (IsDragging)
            other.Tell(this, static (handler, touch) => handler.OnBeginDrag(touch));
    }

    internal void Press(Vector2 point)
    {
        Cancel();
        Advance(point);
        IsDown = true;
        Start = point;
        trail.Clear();
        trail.Add((double.NegativeInfinity, point));
        Look();
        Pressed = Over;
        pressed = Nearest<IPressHandler>(Over);
        clicked = Nearest<IClickHandler>(Over);
        IsStray = !TapRun.Take(Id == KeyId ? TapRun.PlaceOfKeys : point, clicked);
        if (IsStray && clicked is Button button)
            button.OnStrayTap.Raise();
        if (IsStray)
            (pressed, clicked) = (null, null);
        else
            KeyFocus.Target = Nearest<IKeyHandler>(Over);
        dragged = Nearest<IDragHandler>(Over);
        pixelsPerUnit = CanvasOf(Over)?.PixelsPerUnit ?? 1;
        DragDistance = 0;
        pressed.Tell(this, static (handler, touch) => handler.OnPress(touch));
        dragged.Tell(this, static (handler, touch) => handler.OnInitializePotentialDrag(touch));
    }

    internal void Move(Vector2 point)
    {
        if (point == Point)
            return;
        Advance(point);
        Look();
        if (!IsDown)
            return;
        trail.Add((Time.UnscaledNow, point));
        if (!IsDragging && (dragged?.FollowsAtOnce == true || Vector2.Distance(point, Start) > SlipInches * Screen.Dpi))
        {
            IsDragging = true;
            dragged.Tell(this, static (handler, touch) => handler.OnBeginDrag(touch));
        }
        if (!IsDragging)
            return;
        DragDistance += Delta.Length() / pixelsPerUnit;
        if (DragDistance > DragThreshold)
        {
            TapRun.End();
            EndTap();
        }
        dragged.Tell(this, static (handler, touch) => handler.OnDrag(touch));
    }

    internal void Release(Vector2 point)
    {
        if (!IsDown)
            return;
        Move(point);
        if (CanvasOf(HitTest.At(point)?.Node) != CanvasOf(Pressed))
            clicked = null; // A window opened under the finger.
        if (Dragged is { IsRunning: true })
            Nearest<IDropHandler>(Over).Tell(this, static (handler, touch) => handler.OnDrop(touch));
        var click = clicked is not null && clicked == Nearest<IClickHandler>(Over) ? clicked : null;
        Cancel();
        click.Tell(this, static (handler, touch) => handler.OnClick(touch));
    }

    internal void Turn(Vector2 point, Vector2 wheel)
    {
        Move(point);
        Look();
        Wheel = wheel;
        (Nearest<IWheelHandler>(Over) ?? ListInSight()).Tell(this, static (handler, touch) => handler.OnWheel(touch));
        Wheel = default;
    }

    /// <summary>Ends a press without effect.</summary>
    internal void Cancel()
    {
        if (!IsDown)
            return;
        IsDown = false;
        pressed.Tell(this, static (handler, touch) => handler.OnRelease(touch));
        if (IsDragging)
            dragged.Tell(this, static (handler, touch) => handler.OnEndDrag(touch));
        IsDragging = false;
        Pressed = null;
        (pressed, clicked, dragged) = (null, null, null);
        Hover(null);
    }

    /// <summary>
    /// Makes it press nothing. A button in a scrolling list is released; an element that is itself dragged stays pressed.
    /// </summary>
    internal void EndTap()
    {
        if (ReferenceEquals(pressed, clicked) || (dragged is not null && pressed != dragged))
        {
            pressed.Tell(this, static (handler, touch) => handler.OnRelease(touch));
            pressed = null;
        }
        clicked = null;
    }

    void Advance(Vector2 point)
    {
        Delta = point - Point;
        Point = point;
    }

    /// <summary>Finds what is at its point by now.</summary>
    internal void Look()
    {
        Over = HitTest.At(Point)?.Node;
        Hover(Nearest<IHoverHandler>(Over));
    }

    void Hover(IHoverHandler? next)
    {
        if (next == hovered)
            return;
        var before = hovered;
        hovered = next;
        before.Tell(this, static (handler, touch) => handler.OnLeave(touch));
        next.Tell(this, static (handler, touch) => handler.OnEnter(touch));
    }

    // Beside a picture or a title there is often a single list, and the wheel can only be meant for that.
    static IWheelHandler? ListInSight() =>
        Find.All<ScrollView>()
            .Where(static list => list.CanScroll && Reach.IsInSight(list.Node))
            .MaxBy(static list => list.Node.Width * list.Node.Height);

    static Canvas? CanvasOf(Node? node) => node?.GetAbove<Canvas>()?.Root;

    static T? Nearest<T>(Node? node)
        where T : class
    {
        for (; node is not null; node = node.Parent)
        {
            for (var i = 0; i < node.Components.Count; i++)
            {
                if (node.Components[i] is T handler && node.Components[i].IsRunning)
                    return handler;
            }
        }
        return null;
    }
}
