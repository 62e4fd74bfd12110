using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Typography;

/// <summary>Letters of one colour, each in its place. Without a colour they take that of their text.</summary>
readonly record struct LetterGroup(SKTextBlob Letters, SKColor? Color);

/// <summary>A picture among letters.</summary>
readonly record struct LetterPicture(Picture Picture, SKRect Place);

/// <summary>A text in its place, ready to draw.</summary>
sealed class Lettering(LetterGroup[] groups, LetterPicture[] pictures, float left, float right) : IDisposable
{
    public LetterGroup[] Groups => groups;

    public LetterPicture[] Pictures => pictures;

    /// <summary>What the letters cover; sideways their own bounds would be far too wide.</summary>
    public SKRect Bounds => field.IsEmpty && groups.Length > 0
        ? field = groups.Select(group => group.Letters.Bounds).Aggregate(SKRect.Union) with { Left = left, Right = right }
        : field;

    public void Dispose()
    {
        foreach (var group in groups)
            group.Letters.Dispose();
    }
}
