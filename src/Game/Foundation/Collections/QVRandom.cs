using System.Numerics;

namespace Kestrane.Game.Foundation.Collections;

/// <summary>The random number generator that the game's features share. Thread-safe.</summary>
public static class QVRandom
{
    public static double NextDouble() => Rng.Shared.Unit();

    /// <summary>A number from 0 up to, not including, a bound.</summary>
    public static T Next<T>(T max)
        where T : INumber<T> =>
        Range(T.Zero, max);

    /// <summary>A number between two bounds, the upper one not included.</summary>
    public static T Range<T>(T min, T max)
        where T : INumber<T>
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(min, max);
        return min switch
        {
            int from => T.CreateTruncating(Rng.Shared.Range(from, int.CreateTruncating(max))),
            _ => min + T.CreateTruncating(NextDouble() * double.CreateTruncating(max - min)),
        };
    }
}
