namespace Kestrane.Engine.Typography.Shaping;

/// <summary>A line of a text. Lengths are fractions of the font size.</summary>
/// <param name="Start">Its first glyph.</param>
/// <param name="End">The glyph after its last one.</param>
/// <param name="Width">How wide it is, without spaces at its end.</param>
/// <param name="Scale">The size of its largest letters, as a part of the text's.</param>
/// <param name="Middle">How far the middle of its capital letters is below the upper edge of the text.</param>
/// <param name="Dots">The ellipsis, if the line was truncated.</param>
readonly record struct Line(int Start, int End, float Width, float Scale, float Middle, Glyph? Dots = null)
{
    public float Lower => Middle + Scale / 2;
}
