namespace Kestrane.Game.Foundation.Collections;

/// <summary>Takes lists apart and mixes them.</summary>
public static class IListExtensions
{
    public static List<T> Copy<T>(this IList<T> list) => [.. list];

    /// <summary>The last element; the type's default when there is none.</summary>
    // No extension, or every list would lose the Last that throws.
    public static T? Last<T>(IList<T> list) => list.LastOrDefault();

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

    public static void Shuffle<T>(this IList<T> list) => Rng.Shared.Shuffle(list);
}
