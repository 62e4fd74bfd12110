using SkiaSharp;

namespace Kestrane.Engine.Typography;

/// <summary>Letters of one colour, each in its place. Without a colour they take that of their text.</summary>
readonly record struct LetterGroup(SKTextBlob Letters, SKColor? Color);

/// <summary>A text in its place, ready to draw.</summary>
sealed class Lettering(LetterGroup[] groups) : IDisposable
{
    public LetterGroup[] Groups => groups;

    /// <summary>What the letters cover.</summary>
    public SKRect Bounds { get; } = groups.Aggregate(SKRect.Empty, static (all, group) => SKRect.Union(all, group.Letters.Bounds));

    public void Dispose()
    {
        foreach (var group in groups)
            group.Letters.Dispose();
    }
}
