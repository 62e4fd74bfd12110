using System.Numerics;
using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Motion;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Controls;

/// <summary>Shows part of a larger content, which is dragged, flung or scrolled with the wheel.</summary>
public class ScrollView : Graphic, IDragHandler, IWheelHandler
{
    const float Stretch = 0.55f; // How far the content initially follows a finger past its end.
    const float WheelStep = 160;
    const float GoalSeconds = 0.25f;
    const float Epsilon = 0.01f;
    const float Still = 200; // Slower than that, in units per second, a hand or a list seems to rest.
    const float SideRoom = 8; // A button as wide as the list grows under the mouse.

    Touch? finger;
    Vector2 grip;
    Vector2 lastPlace;
    Vector2? goal;
    Vector2 velocity;

    /// <summary>
    /// The scrolled node. By default it is as wide as the view and anchored at the top; in a horizontal view, as high as the view
    /// and anchored at the left.
    /// </summary>
    public Node Content
    {
        get => field ??= new("Content", Node)
        {
            AnchorMin = new(0, Vertical ? 1 : 0),
            AnchorMax = new(Vertical ? 1 : 0, 1),
            Pivot = new(0, 1),
            SizeDelta = default,
        };
        set;
    }

    /// <summary>Whether it scrolls horizontally.</summary>
    public bool Horizontal { get; set; }

    /// <summary>Whether it scrolls vertically.</summary>
    public bool Vertical { get; set; } = true;

    /// <summary>Whether it keeps moving after release.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>Roughly how many seconds it takes to spring back from past its end.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>What happens at the content's ends.</summary>
    public MovementType MovementType { get; set; } = MovementType.Elastic;

    /// <summary>The fraction of its speed that is left after one second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>A factor on how far a turn of the wheel scrolls.</summary>
    public float ScrollSensitivity { get; set; } = 1;

    /// <summary>The content's velocity, in units per second.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set => velocity = value;
    }

    /// <summary>
    /// The normalised scroll position: from 0 at the left to 1 at the right, from 0 at the bottom to 1 at the top.
    /// </summary>
    public Vector2 Scrolled
    {
        get => new(Spare.X < -Epsilon ? Place.X / Spare.X : 0, Spare.Y < -Epsilon ? Place.Y / Spare.Y : 1);
        set
        {
            StopMovement();
            Place = Within(value * Spare);
        }
    }

    /// <summary>Raised with <see cref="Scrolled"/> in frames in which the content moved.</summary>
    public Listeners<Vector2> OnScrolled { get; } = new();

    /// <summary>Raised when a finger begins to move the content.</summary>
    public Listeners OnGrabbed { get; } = new();

    /// <summary>Raised when that finger is released.</summary>
    public Listeners OnLetGo { get; } = new();

    /// <summary>Handles the wheel instead of the view, for example to turn pages.</summary>
    public Action<Vector2>? WheelOverride { get; set; }

    /// <summary>Whether the content is larger than the view along a scrolling axis.</summary>
    public bool CanScroll => (Horizontal && Spare.X < -Epsilon) || (Vertical && Spare.Y < -Epsilon);

    // The view's size minus the content's; negative where there is something to scroll.
    Vector2 Spare => Node.Size - Content.Size * Content.Scale;

    // The content's lower left corner, relative to the view's.
    Vector2 Place
    {
        get => Content.LocalPosition - Content.Pivot * Content.Size * Content.Scale - Node.Min;
        set => Content.Position += (value - Place) * Ways;
    }

    Vector2 Ways => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>Ends all movement.</summary>
    public void StopMovement()
    {
        velocity = default;
        goal = null;
    }

    /// <summary>Moves the content to a position, along the axes that it moves on.</summary>
    public void SetContentAnchoredPosition(Vector2 position) => Content.Position += (position - Content.Position) * Ways;

    /// <summary>Scrolls an item as close to the middle as possible.</summary>
    public void Centre(Node item, bool glide = true)
    {
        var middle = Node.ToLocal(item.ToWorld(item.Middle)) - Node.Min;
        var place = Within(Place + Node.Size / 2 - middle);
        StopMovement();
        if (glide)
            goal = place;
        else
            Place = place;
    }

    /// <summary>Scrolls an item into view if it is not.</summary>
    public void Reveal(Node item)
    {
        var (low, high) = (Node.ToLocal(item.ToWorld(item.Min)), Node.ToLocal(item.ToWorld(item.Min + item.Size)));
        if (Vector2.Clamp(low, Node.Min, Node.Min + Node.Size) != low
            || Vector2.Clamp(high, Node.Min, Node.Min + Node.Size) != high)
            Centre(item);
    }

    /// <summary>Whether the middle of an item is in view.</summary>
    public bool Shows(Node item) => Node.Contains(item.ToWorld(item.Middle));

    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
    }

    /// <inheritdoc/>
    public void OnInitializePotentialDrag(Touch touch)
    {
        if (goal is null && velocity.Length() > Still)
            touch.EndTap(); // It was meant to stop the list.
        StopMovement();
    }

    /// <inheritdoc/>
    public virtual void OnBeginDrag(Touch touch)
    {
        var way = Vector2.Abs(touch.Point - touch.Start);
        if (finger is not null)
        {
            touch.HandDragTo(null);
        }
        else if (!(way.X > way.Y ? Horizontal : Vertical) && Node.Parent?.GetAbove<ScrollView>() is { } outer)
        {
            touch.HandDragTo(outer);
        }
        else
        {
            Grab(touch);
        }
    }

    /// <summary>Starts following a finger, whichever direction it has moved in so far.</summary>
    public void Grab(Touch touch)
    {
        finger = touch;
        grip = Node.FromScreen(touch.Point) - Place;
        goal = null;
        OnGrabbed.Raise();
    }

    /// <inheritdoc/>
    public virtual void OnDrag(Touch touch)
    {
        var place = Node.FromScreen(touch.Point) - grip;
        var beyond = MovementType == MovementType.Elastic ? (place - Within(place)) * Stretch : default;
        Place = Within(place) + beyond / (Vector2.One + Vector2.Abs(beyond) / Vector2.Max(Node.Size, Vector2.One));
    }

    /// <inheritdoc/>
    public void OnEndDrag(Touch touch)
    {
        finger = null;
        var speed = (Node.FromScreen(touch.Point) - Node.FromScreen(touch.Point - touch.Velocity)) * Ways;
        velocity = HasInertia && speed.Length() > Still ? speed : default;
        OnLetGo.Raise();
    }

    /// <inheritdoc/>
    public virtual void OnWheel(Touch touch)
    {
        var turn = Vertical ? -touch.Wheel : new Vector2(touch.Wheel.Y - touch.Wheel.X, 0);
        if (WheelOverride is { } take)
            take(touch.Wheel);
        else if (!CanScroll && Node.Parent?.GetAbove<ScrollView>() is { } outer)
            outer.OnWheel(touch);
        else
            goal = Within((goal ?? Place) + turn * WheelStep * ScrollSensitivity);
    }

    /// <inheritdoc/>
    protected internal override void OnCreated() => Node.GetOrAdd<Mask>().SideRoom = Horizontal ? 0 : SideRoom;

    /// <inheritdoc/>
    protected internal override void OnLateUpdate()
    {
        var seconds = Time.UnscaledDelta;
        if (finger is null)
            Move(seconds);

        // Further down, the rows above would show there.
        var mask = Node.Get<Mask>()!;
        mask.TopRoom = Place.Y < Spare.Y + 1 ? mask.SideRoom : 0;
        if (Vector2.Distance(Place, lastPlace) < Epsilon)
            return;
        lastPlace = Place;
        OnScrolled.Raise(Scrolled);
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        finger = null;
        StopMovement();
    }

    void Move(float seconds)
    {
        var place = Place;
        var end = goal ?? Within(place);
        if (velocity == default && Vector2.Distance(place, end) < Epsilon)
            return;
        for (var axis = 0; axis < 2; axis++)
        {
            var speed = velocity[axis];
            if (goal is null && MathF.Abs(place[axis] - end[axis]) < Epsilon)
            {
                place[axis] += speed * seconds;
                speed = MathF.Abs(speed) < 1 ? 0 : speed * MathF.Pow(DecelerationRate, seconds);
            }
            else
            {
                place[axis] = Glide.Damp(place[axis], end[axis], ref speed, goal is null ? Elasticity : GoalSeconds, seconds);
                if (MathF.Abs(place[axis] - end[axis]) < 0.5f && MathF.Abs(speed) < 20)
                    (place[axis], speed) = (end[axis], 0);
            }
            velocity[axis] = speed;
        }
        Place = MovementType == MovementType.Clamped ? Within(place) : place;
        if (velocity == default)
            goal = null;
    }

    // The nearest position without a gap; content smaller than the view is aligned by its pivot.
    Vector2 Within(Vector2 place)
    {
        if (MovementType == MovementType.Unrestricted)
            return place;

        var rest = Vector2.Max(Spare, default) * Content.Pivot;
        return Vector2.Lerp(place, Vector2.Clamp(place, Vector2.Min(Spare, default) + rest, rest), Ways);
    }
}
