using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>The style of a text from one character up to the next mark. Lengths are fractions of the font size.</summary>
readonly record struct Mark()
{
    /// <summary>The character that stands in the text for a picture or a gap.</summary>
    public const char Placeholder = '\uFFFC';

    public int Start { get; init; }

    public bool Bold { get; init; }

    public float Size { get; init; } = 1;

    /// <summary>The offset above the baseline.</summary>
    public float Rise { get; init; }

    public SKColor? Color { get; init; }

    public string? Link { get; init; }

    /// <summary>The picture that the placeholder stands for.</summary>
    public string? Sprite { get; init; }

    /// <summary>The width of the gap that the placeholder stands for.</summary>
    public float Gap { get; init; }
}
