namespace Kestrane.Engine.Layouts;

/// <summary>An alignment within a larger rectangle.</summary>
public enum Align
{
    /// <summary>In the lower left corner.</summary>
    LowerLeft,

    /// <summary>In the middle of the lower edge.</summary>
    Lower,

    /// <summary>In the lower right corner.</summary>
    LowerRight,

    /// <summary>In the middle of the left edge.</summary>
    Left,

    /// <summary>In the middle.</summary>
    Middle,

    /// <summary>In the middle of the right edge.</summary>
    Right,

    /// <summary>In the upper left corner.</summary>
    UpperLeft,

    /// <summary>In the middle of the upper edge.</summary>
    Upper,

    /// <summary>In the upper right corner.</summary>
    UpperRight,
}
