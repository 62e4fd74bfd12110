namespace Kestrane.Game.Dormant.Foundation.Collections;

/// <summary>Lists used as sets.</summary>
public static class ListExtensions
{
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
}
