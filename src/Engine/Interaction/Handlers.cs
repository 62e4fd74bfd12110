using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Interaction;

// Any component can take these on. A touch goes to the nearest component that handles it, from the uppermost element
// under the finger upwards through its parents.

/// <summary>Learns when a touch begins on the element and when it ends, wherever the finger is by then.</summary>
public interface IPressHandler
{
    /// <summary>The finger went down.</summary>
    void OnPress(Touch touch);

    /// <summary>The finger went up, began to drag something else, or was taken off by other means.</summary>
    void OnRelease(Touch touch);
}

/// <summary>Learns when the element was touched and let go without being dragged.</summary>
public interface IClickHandler
{
    /// <summary>The finger went up over the element on which it went down.</summary>
    void OnClick(Touch touch);
}

/// <summary>Learns when the mouse, or a finger that is down, comes over the element and leaves it.</summary>
public interface IHoverHandler
{
    /// <summary>It came.</summary>
    void OnEnter(Touch touch);

    /// <summary>It left.</summary>
    void OnLeave(Touch touch);
}

/// <summary>Can be dragged. A drag goes on wherever the element is moved in the tree.</summary>
public interface IDragHandler
{
    /// <summary>The finger went down and may begin a drag.</summary>
    void OnInitializePotentialDrag(Touch touch)
    {
    }

    /// <summary>The finger moved so far that this is a drag; <see cref="Touch.HandDragTo"/> can still turn it away.</summary>
    void OnBeginDrag(Touch touch)
    {
    }

    /// <summary>The finger moved.</summary>
    void OnDrag(Touch touch);

    /// <summary>The drag is over; where it was dropped is told before.</summary>
    void OnEndDrag(Touch touch)
    {
    }
}

/// <summary>Takes what is dropped on it.</summary>
public interface IDropHandler
{
    /// <summary><see cref="Touch.Dragged"/> was dropped here.</summary>
    void OnDrop(Touch touch);
}

/// <summary>Follows the wheel.</summary>
public interface IWheelHandler
{
    /// <summary>The wheel turned by <see cref="Touch.Wheel"/>.</summary>
    void OnWheel(Touch touch);
}

/// <summary>
/// Can be selected by keys, see <see cref="Selection"/>. To submit it, they touch its middle: it hears of that as of any touch.
/// </summary>
public interface ISelectHandler
{
    /// <summary>The object that is selected.</summary>
    Node Node { get; }

    /// <summary>Whether keys can lead here.</summary>
    bool TakesSelection => true;

    /// <summary>It was selected.</summary>
    void OnSelect()
    {
    }

    /// <summary>Something else was, or nothing.</summary>
    void OnDeselect()
    {
    }
}

/// <summary>
/// Takes keys and text while it has the <see cref="KeyFocus"/>, which comes with a touch or a selection on or below its object
/// and ends with one elsewhere.
/// </summary>
public interface IKeyHandler
{
    /// <summary>Keys and text come here from now on.</summary>
    void OnFocusGained()
    {
    }

    /// <summary>They no longer do.</summary>
    void OnFocusLost()
    {
    }

    /// <summary>A key went down or repeats. Answers whether it was of use; if not, the game gets it.</summary>
    bool OnKey(in InputEvent key);

    /// <summary>Text was entered.</summary>
    void OnText(string text)
    {
    }
}
