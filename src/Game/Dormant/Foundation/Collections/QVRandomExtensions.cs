namespace Kestrane.Game.Dormant.Foundation.Collections;

/// <summary>Seeds the shared generator, and draws what the game never does.</summary>
public static class QVRandomExtensions
{
    static readonly PerGame<int> globalSeed = new(() => Environment.TickCount);
    static readonly PerGame<bool> isUseRequested = new(() => false);

    extension(QVRandom)
    {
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

        public static float NextFloat() => (float)QVRandom.NextDouble();

        public static decimal NextDecimal() => (decimal)QVRandom.NextDouble();

        public static int NextInt() => Rng.Shared.Range(0, int.MaxValue);
    }
}
