using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>Positioned glyphs of one colour. Without a colour they take that of their label.</summary>
readonly record struct LetterGroup(SKTextBlob Letters, SKColor? Color);
