using System.Numerics;

namespace Kestrane.Engine.Interaction;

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
