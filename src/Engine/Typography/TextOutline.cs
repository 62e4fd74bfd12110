using SkiaSharp;

namespace Kestrane.Engine.Typography;

/// <summary>A line around letters.</summary>
/// <param name="Color">Its colour.</param>
/// <param name="Width">How far it reaches beyond them, as a fraction of the font size.</param>
public readonly record struct TextOutline(SKColor Color, float Width);
