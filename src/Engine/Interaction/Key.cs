namespace Kestrane.Engine.Interaction;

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
