namespace Kestrane.Engine.Interaction;

/// <summary>The type of an <see cref="InputEvent"/>.</summary>
public enum InputKind
{
    /// <summary>A finger or the main mouse button went down.</summary>
    PointerDown,

    /// <summary>A finger or the mouse moved.</summary>
    PointerMove,

    /// <summary>A finger or the main mouse button went up.</summary>
    PointerUp,

    /// <summary>The wheel turned.</summary>
    Wheel,

    /// <summary>A key went down, or repeats.</summary>
    KeyDown,

    /// <summary>A key went up.</summary>
    KeyUp,

    /// <summary>Text was entered.</summary>
    Text,

    /// <summary>Everything that is held down is released without effect.</summary>
    Cancel,
}
