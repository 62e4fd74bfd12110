using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>A laid-out text, ready to draw.</summary>
sealed class Lettering(LetterGroup[] groups, LetterPicture[] pictures, float left, float right) : IDisposable
{
    public LetterGroup[] Groups => groups;

    public LetterPicture[] Pictures => pictures;

    /// <summary>The area that the glyphs cover; a text blob's own bounds are far too wide.</summary>
    public SKRect Bounds => field.IsEmpty && groups.Length > 0
        ? field = groups.Select(group => group.Letters.Bounds).Aggregate(SKRect.Union) with { Left = left, Right = right }
        : field;

    public void Dispose()
    {
        foreach (var group in groups)
            group.Letters.Dispose();
    }
}
