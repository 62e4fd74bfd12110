using System.Numerics;
using SkiaSharp;

namespace Kestrane.Engine.Typography;

/// <summary>A copy of the letters behind them: a shadow or a glow. Lengths are fractions of the font size.</summary>
/// <param name="Color">Its colour.</param>
/// <param name="Offset">The offset from the letters; upwards and rightwards are positive.</param>
/// <param name="Blur">How soft its edge is.</param>
/// <param name="Spread">How much thicker it is than the letters with their outline.</param>
public readonly record struct TextDrop(SKColor Color, Vector2 Offset, float Blur = 0, float Spread = 0);
