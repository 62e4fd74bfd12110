namespace Kestrane.Engine.UI;

/// <summary>How an image that is filled in part grows with its amount.</summary>
public enum FillKind
{
    /// <summary>It is always shown whole.</summary>
    None,

    /// <summary>From left to right.</summary>
    Horizontal,

    /// <summary>From the bottom to the top.</summary>
    Vertical,

    /// <summary>Clockwise from the top.</summary>
    Radial,
}
