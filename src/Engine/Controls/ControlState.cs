namespace Kestrane.Engine.Controls;

/// <summary>The interaction state of a control.</summary>
public enum ControlState
{
    /// <summary>At rest.</summary>
    Normal,

    /// <summary>Under the mouse.</summary>
    Hovered,

    /// <summary>Selected with the keyboard.</summary>
    Selected,

    /// <summary>Held down.</summary>
    Pressed,

    /// <summary>Not interactable.</summary>
    Disabled,
}
