using SkiaSharp;

namespace Kestrane.Engine.Typography;

/// <summary>A line around letters, whose colours run from pale to rich within it.</summary>
/// <param name="Color">Its colour.</param>
/// <param name="Width">How far it reaches beyond them, as a fraction of the font size.</param>
/// <param name="Lip">How much further it reaches below them, which makes them look thick.</param>
public readonly record struct TextOutline(SKColor Color, float Width, float Lip = 0.07f);
