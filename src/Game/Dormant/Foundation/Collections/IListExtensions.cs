namespace Kestrane.Game.Dormant.Foundation.Collections;

/// <summary>Pop and shuffle for lists.</summary>
public static class IListExtensions
{
    public static List<T> Copy<T>(this IList<T> list) => [.. list];

    /// <summary>The last element; the type's default when there is none.</summary>
    // Not an extension method, which would hide LINQ's Last on every list.
    public static T? Last<T>(IList<T> list) => list.LastOrDefault();

    /// <summary>Removes and returns the element at an index; the type's default when there is none.</summary>
    public static T? PopAt<T>(this IList<T> list, int index)
    {
        if (index < 0 || index >= list.Count)
            return default;
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }

    /// <summary>Removes and returns the last element.</summary>
    public static T? Pop<T>(this IList<T> list) => list.PopAt(list.Count - 1);

    public static void Shuffle<T>(this IList<T> list) => Rng.Shared.Shuffle(list);
}
