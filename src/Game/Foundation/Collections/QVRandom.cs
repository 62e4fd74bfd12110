using System.Numerics;

namespace Kestrane.Game.Foundation.Collections;

/// <summary>The random number generator that the game's features share. Thread-safe.</summary>
public static class QVRandom
{
    static readonly PerGame<int> globalSeed = new(() => Environment.TickCount);
    static readonly PerGame<bool> isUseRequested = new(() => false);

    /// <summary>Asks code that would create its own generator to use the shared one.</summary>
    public static bool TestRequestsUse => isUseRequested.Value;

    /// <summary>Seeds the shared generator.</summary>
    public static void SetGlobalSeed(int seed, bool testRequestsUse = false)
    {
        (globalSeed.Value, isUseRequested.Value) = (seed, testRequestsUse);
        Rng.Shared.Seed((uint)seed);
    }

    public static Rng GetCurrentRandomInstance() => Rng.Shared;

    /// <summary>A generator that replays the shared sequence from its start.</summary>
    public static Rng GetFreshRandomInstance() => new((uint)globalSeed.Value);

    public static float NextFloat() => (float)NextDouble();

    public static double NextDouble() => Rng.Shared.Unit();

    public static decimal NextDecimal() => (decimal)NextDouble();

    public static int NextInt() => Rng.Shared.Range(0, int.MaxValue);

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
