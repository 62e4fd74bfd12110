using System.Numerics;

namespace Kestrane.Game.Foundation.Formats;

/// <summary>Shared extension methods for dictionaries, lists, JSON strings and time spans.</summary>
public static partial class ExtensionMethods
{
    /// <summary>Adds to the number under a key; a missing key counts as 0.</summary>
    public static void Increment<TKey, TNumber>(this IDictionary<TKey, TNumber> map, TKey key, TNumber amount)
        where TNumber : INumber<TNumber> =>
        map[key] = (map.TryGetValue(key, out var value) ? value : TNumber.Zero) + amount;

    /// <inheritdoc cref="Increment{TKey,TNumber}(IDictionary{TKey,TNumber},TKey,TNumber)"/>
    public static void Increment<TKey>(this IDictionary<TKey, int> map, TKey key) => map.Increment(key, 1);

    public static void Set<TKey, TValue>(this IDictionary<TKey, TValue> map, TKey key, TValue value) => map[key] = value;

    /// <summary>Sets a toggle without notifying its listeners.</summary>
    public static void Set(this Toggle toggle, bool newValue) => toggle.SetQuietly(newValue);

    /// <summary>Replaces the element at an index, or appends it if the index equals the count.</summary>
    public static void Set<T>(this IList<T> list, int index, T value)
    {
        if (index < 0 || index > list.Count)
            Log.Error($"Tried to set non-sequential index {index}. Index should be <= {list.Count} and >= 0.");
        else if (index == list.Count)
            list.Add(value);
        else
            list[index] = value;
    }

    /// <summary>A random element; the type's default for an empty sequence.</summary>
    public static T? RandomElement<T>(this IEnumerable<T> items)
    {
        var list = items.ToList();
        return list.Count == 0 ? default : list[QVRandom.Range(0, list.Count)];
    }

    /// <summary>A number that is deterministic for the given seeds, or random without any.</summary>
    public static int Range(this Rng random, int minInclusive, int maxExclusive, params ReadOnlySpan<object?> seeds) =>
        (seeds.IsEmpty ? random : new Rng((uint)QvMethods.Hash(seeds))).Range(minInclusive, maxExclusive);

    /// <inheritdoc cref="Range(Rng,int,int,ReadOnlySpan{object})"/>
    public static float Range(this Rng random, float minInclusive, float maxExclusive, params ReadOnlySpan<object?> seeds) =>
        (seeds.IsEmpty ? random : new Rng((uint)QvMethods.Hash(seeds))).Range(minInclusive, maxExclusive);
}
