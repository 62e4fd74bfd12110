using System.Numerics;

namespace Kestrane.Game.Foundation.Formats;

/// <summary>Shared extension methods for dictionaries, lists, JSON strings and time spans.</summary>
public static partial class ExtensionMethods
{
    /// <summary>Whether a string is null, white space, or an empty JSON object or array.</summary>
    public static bool IsNullWhiteSpaceOrEmptyJson(this string? text) => string.IsNullOrWhiteSpace(text) || text is "{}" or "[]";

    /// <summary>Adds to the number under a key; a missing key counts as 0.</summary>
    public static void Increment<TKey, TNumber>(this IDictionary<TKey, TNumber> map, TKey key, TNumber amount)
        where TNumber : INumber<TNumber> =>
        map[key] = (map.TryGetValue(key, out var value) ? value : TNumber.Zero) + amount;

    /// <inheritdoc cref="Increment{TKey,TNumber}(IDictionary{TKey,TNumber},TKey,TNumber)"/>
    public static void Increment<TKey>(this IDictionary<TKey, int> map, TKey key) => map.Increment(key, 1);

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
}
