using System.Numerics;

namespace Kestrane.Engine.Core;

/// <summary>Random numbers that are the same on every device for the same seed (PCG32). Thread-safe.</summary>
public sealed class Rng(ulong seed)
{
    static readonly PerGame<Rng> shared = new(() => new((ulong)GameInstance.Current.Clock.Source.GetUtcNow().Ticks));

    static readonly PerGame<Rng> effects = new(() => new(1));

    readonly Lock gate = new();
    ulong state = Scramble(seed);

    /// <summary>The running game's generator; seeded from the clock until <see cref="Seed"/> is called.</summary>
    public static Rng Shared => shared.Value;

    /// <summary>The generator for visual effects, so that a shake or a spark never changes the game's own sequence.</summary>
    public static Rng Effects => effects.Value;

    /// <summary>The generator's state, which can be stored and restored.</summary>
    public ulong State
    {
        get
        {
            lock (gate)
                return state;
        }

        set
        {
            lock (gate)
                state = value;
        }
    }

    /// <summary>Starts the sequence of <paramref name="seed"/>.</summary>
    public void Seed(ulong seed) => State = Scramble(seed);

    /// <summary>32 random bits.</summary>
    public uint Bits()
    {
        ulong before;
        lock (gate)
        {
            before = state;
            state = before * 6364136223846793005 + 1442695040888963407;
        }
        return BitOperations.RotateRight((uint)(((before >> 18) ^ before) >> 27), (int)(before >> 59));
    }

    /// <summary>An integer from <paramref name="from"/> up to, not including, <paramref name="to"/>.</summary>
    public int Range(int from, int to) =>
        to <= from ? from : (int)(from + (long)(((ulong)Bits() * (ulong)((long)to - from)) >> 32));

    /// <summary>A number from 0 up to, not including, 1.</summary>
    public double Unit() => (((ulong)Bits() << 21) ^ (Bits() >> 11)) * (1.0 / (1UL << 53));

    /// <summary>A number between both ends.</summary>
    public float Range(float from, float to) => from + (to - from) * (float)Unit();

    /// <summary>A point within the circle of radius 1.</summary>
    public Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(Range(0, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt((float)Unit());
    }

    /// <summary>One of the items.</summary>
    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    /// <summary>Brings the items into a random order.</summary>
    public void Shuffle<T>(IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            var other = Range(0, i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }

    static ulong Scramble(ulong seed) => (seed + 1442695040888963407) * 6364136223846793005 + 1442695040888963407;
}
