namespace Kestrane.Game.Dormant.Foundation.Collections;

/// <summary>Resizing lists and rounding percentages.</summary>
public static class ListExtension
{
    /// <summary>Truncates a list, or pads it with one value.</summary>
    public static void Resize<T>(this List<T> list, int size, T element)
    {
        if (list.Count > size)
            list.RemoveRange(size, list.Count - size);
        else
            list.AddRange(Enumerable.Repeat(element, size - list.Count));
    }

    /// <summary>
    /// Converts fractions to whole percentages that sum to 100: all are rounded down, and the smallest gets the remainder.
    /// </summary>
    /// <param name="raw">The fractions; at least one.</param>
    /// <param name="allowZeroPercentIncrement">Whether an entry that was rounded to 0 can get the remainder.</param>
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
}
