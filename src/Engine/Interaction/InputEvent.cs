using System.Numerics;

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

/// <summary>The keys that the game may ask for. Letters and digits that are typed arrive as text.</summary>
public enum Key
{
    /// <summary>No key, or one that is not in this list.</summary>
    None,

    /// <summary>The back key of a phone.</summary>
    Escape,

    /// <summary>Enter, also on the numeric keypad.</summary>
    Enter,

    /// <summary>The space bar.</summary>
    Space,

    /// <summary>The tab key.</summary>
    Tab,

    /// <summary>Erases to the left.</summary>
    Backspace,

    /// <summary>Erases to the right.</summary>
    Delete,

    /// <summary>Arrow left.</summary>
    Left,

    /// <summary>Arrow right.</summary>
    Right,

    /// <summary>Arrow up.</summary>
    Up,

    /// <summary>Arrow down.</summary>
    Down,

    /// <summary>To the start.</summary>
    Home,

    /// <summary>To the end.</summary>
    End,

    /// <summary>A page up.</summary>
    PageUp,

    /// <summary>A page down.</summary>
    PageDown,

    /// <summary>The letter A.</summary>
    A,

    /// <summary>The letter C.</summary>
    C,

    /// <summary>The letter S.</summary>
    S,

    /// <summary>The letter V.</summary>
    V,

    /// <summary>The letter X.</summary>
    X,

    /// <summary>The function key F12.</summary>
    F12,
}

/// <summary>An input event, passed to the game by its host.</summary>
/// <param name="Kind">What happened.</param>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>Which pointer: the mouse is -1, fingers count from 0.</summary>
    public int Pointer { get; init; } = -1;

    /// <summary>Where, in pixels from the screen's lower left corner.</summary>
    public Vector2 Point { get; init; }

    /// <summary>How far the wheel turned; upwards and rightwards are positive.</summary>
    public Vector2 Wheel { get; init; }

    /// <summary>Which key.</summary>
    public Key Key { get; init; }

    /// <summary>Whether the shortcut modifier was held.</summary>
    public bool Control { get; init; }

    /// <summary>Whether shift was held.</summary>
    public bool Shift { get; init; }

    /// <summary>The text that was entered.</summary>
    public string Text { get; init; } = "";
}
