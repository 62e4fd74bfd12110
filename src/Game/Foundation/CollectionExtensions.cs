using System.Numerics;

namespace Kestrane.Game.Foundation;

/// <summary>Operations on maps and lists that the game's features share.</summary>
public static class CollectionExtensions
{
    /// <summary>Adds to the number under a key; one that is not there counts as 0.</summary>
    public static void Increment<TKey, TNumber>(this IDictionary<TKey, TNumber> map, TKey key, TNumber amount)
        where TNumber : INumber<TNumber> =>
        map[key] = (map.TryGetValue(key, out var value) ? value : TNumber.Zero) + amount;

    /// <inheritdoc cref="Increment{TKey,TNumber}(IDictionary{TKey,TNumber},TKey,TNumber)"/>
    public static void Increment<TKey>(this IDictionary<TKey, int> map, TKey key) => map.Increment(key, 1);

    /// <summary>Replaces the element at an index, or appends it right behind the last.</summary>
    public static void Set<T>(this IList<T> list, int index, T value)
    {
        if (index < 0 || index > list.Count)
            Log.Error($"Tried to set non-sequential index {index}. Index should be <= {list.Count} and >= 0.");
        else if (index == list.Count)
            list.Add(value);
        else
            list[index] = value;
    }

    /// <summary>Any element; the type's default for an empty sequence.</summary>
    public static T? RandomElement<T>(this IEnumerable<T> items)
    {
        var list = items.ToList();
        return list.Count == 0 ? default : list[QVRandom.Range(0, list.Count)];
    }

    public static void Shuffle<T>(this IList<T> list) => Rng.Shared.Shuffle(list);

    /// <summary>Takes the element at an index out of the list; the type's default when there is none.</summary>
    public static T? PopAt<T>(this IList<T> list, int index)
    {
        if (index < 0 || index >= list.Count)
            return default;
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }

    /// <summary>Takes the last element out of the list.</summary>
    public static T? Pop<T>(this IList<T> list) => list.PopAt(list.Count - 1);

    /// <summary>Appends what the list does not hold yet.</summary>
    public static void AddUnique<T>(this ICollection<T> list, IEnumerable<T> items)
    {
        foreach (var item in items)
        {
            if (!list.Contains(item))
                list.Add(item);
        }
    }

    /// <summary>Removes one occurrence for each of the items.</summary>
    public static void ExceptWith<T>(this ICollection<T> list, IEnumerable<T> items)
    {
        foreach (var item in items)
            list.Remove(item);
    }

    /// <summary>Cuts a list off, or fills it up with one value.</summary>
    public static void Resize<T>(this List<T> list, int size, T element)
    {
        if (list.Count > size)
            list.RemoveRange(size, list.Count - size);
        else
            list.AddRange(Enumerable.Repeat(element, size - list.Count));
    }

    /// <summary>
    /// Fractions as whole percents that make 100 together: all are rounded down, and the smallest gets what is missing.
    /// </summary>
    /// <param name="raw">The fractions; at least one.</param>
    /// <param name="allowZeroPercentIncrement">Whether one that has come to 0 can be the smallest.</param>
    public static List<int> FloorAsPercentsWithoutDeficit(this IEnumerable<float> raw, bool allowZeroPercentIncrement = false)
    {
        var percents = raw.Select(static part => (int)MathF.Floor(part * 100)).ToList();
        var smallest = 0;
        for (var i = 1; i < percents.Count; i++)
        {
            if (percents[i] < percents[smallest] && (percents[i] > 0 || allowZeroPercentIncrement))
                smallest = i;
        }
        percents[smallest] += 100 - percents.Sum();
        return percents;
    }

    /// <summary>A number that is always the same for the same seeds, and a random one without any.</summary>
    public static int Range(this Rng random, int minInclusive, int maxExclusive, params ReadOnlySpan<object?> seeds) =>
        (seeds.IsEmpty ? random : new Rng((uint)QvMethods.Hash(seeds))).Range(minInclusive, maxExclusive);

    /// <inheritdoc cref="Range(Rng,int,int,ReadOnlySpan{object})"/>
    public static float Range(this Rng random, float minInclusive, float maxExclusive, params ReadOnlySpan<object?> seeds) =>
        (seeds.IsEmpty ? random : new Rng((uint)QvMethods.Hash(seeds))).Range(minInclusive, maxExclusive);
}
