using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Interaction;

// Any component can implement these. A touch goes to the nearest component that handles it, from the topmost element under the
// finger up through its parents.

/// <summary>Notified when a touch begins on the element and when it ends, wherever the finger is by then.</summary>
public interface IPressHandler
{
    /// <summary>The finger went down.</summary>
    void OnPress(Touch touch);

    /// <summary>The finger went up, began to drag something else, or the touch was cancelled.</summary>
    void OnRelease(Touch touch);
}

/// <summary>Notified when the element is pressed and released without a drag.</summary>
public interface IClickHandler
{
    /// <summary>Whether it takes a tap that begins now. If not, it is not notified of the press.</summary>
    bool TakesTaps => true;

    /// <summary>Whether the second click of a double click counts as another one, as on an arrow that turns pages.</summary>
    bool TakesQuickTaps => false;

    /// <summary>The finger went up over the element on which it went down.</summary>
    void OnClick(Touch touch);
}

/// <summary>Notified when the mouse, or a finger that is down, enters or leaves the element.</summary>
public interface IHoverHandler
{
    /// <summary>The pointer entered.</summary>
    void OnEnter(Touch touch);

    /// <summary>The pointer left.</summary>
    void OnLeave(Touch touch);
}

/// <summary>Can be dragged. A drag goes on wherever the element is moved in the tree.</summary>
public interface IDragHandler
{
    /// <summary>Whether it follows from the first pixel on, since nothing on it can be tapped.</summary>
    bool FollowsAtOnce => false;

    /// <summary>The finger went down and may begin a drag.</summary>
    void OnInitializePotentialDrag(Touch touch)
    {
    }

    /// <summary>The finger passed the drag threshold; <see cref="Touch.HandDragTo"/> can still redirect the drag.</summary>
    void OnBeginDrag(Touch touch)
    {
    }

    /// <summary>The finger moved.</summary>
    void OnDrag(Touch touch);

    /// <summary>The drag is over; the drop target is notified first.</summary>
    void OnEndDrag(Touch touch)
    {
    }
}

/// <summary>Receives what is dropped on it.</summary>
public interface IDropHandler
{
    /// <summary><see cref="Touch.Dragged"/> was dropped here.</summary>
    void OnDrop(Touch touch);
}

/// <summary>Receives wheel events.</summary>
public interface IWheelHandler
{
    /// <summary>The wheel turned by <see cref="Touch.Wheel"/>.</summary>
    void OnWheel(Touch touch);
}

/// <summary>
/// Can be selected with the keyboard, see <see cref="Selection"/>. Submitting it simulates a touch at its centre.
/// </summary>
public interface ISelectHandler
{
    /// <summary>The node that is selected.</summary>
    Node Node { get; }

    /// <summary>Whether keyboard navigation can select it.</summary>
    bool TakesSelection => true;

    /// <summary>
    /// Where navigation begins: at the highest. Above 0 it is a main action, which Enter presses right away; below 0 it is
    /// selected only by the player.
    /// </summary>
    int Precedence => 0;

    /// <summary>It was selected.</summary>
    void OnSelect()
    {
    }

    /// <summary>It was deselected.</summary>
    void OnDeselect()
    {
    }
}

/// <summary>
/// Receives keys and text while it has the <see cref="KeyFocus"/>. It gains focus by a touch or selection on its node or a
/// descendant, and loses it by one elsewhere.
/// </summary>
public interface IKeyHandler
{
    /// <summary>It gained keyboard focus.</summary>
    void OnFocusGained()
    {
    }

    /// <summary>It lost keyboard focus.</summary>
    void OnFocusLost()
    {
    }

    /// <summary>A key went down or repeats. Returns whether it was handled; if not, the game gets it.</summary>
    bool OnKey(in InputEvent key);

    /// <summary>Text was entered.</summary>
    void OnText(string text)
    {
    }
}
