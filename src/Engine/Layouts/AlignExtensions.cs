using System.Numerics;

namespace Kestrane.Engine.Layouts;

/// <summary>Turns an <see cref="Align"/> into numbers.</summary>
public static class AlignExtensions
{
    /// <summary>The place as fractions from the lower left corner: (0.5, 1) for the middle of the upper edge.</summary>
    public static Vector2 Fraction(this Align align) => new((int)align % 3 / 2f, (int)align / 3 / 2f);
}
