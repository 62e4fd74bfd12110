namespace Kestrane.Game.Foundation.Collections;

/// <summary>Lists of one size or one sum.</summary>
public static class ListExtension
{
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
}
