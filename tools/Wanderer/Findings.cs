using System.Text.RegularExpressions;

namespace Kestrane.Wanderer;

/// <summary>What went wrong on all walks. Findings that differ only in their numbers count as one.</summary>
sealed partial class Findings
{
    readonly SortedDictionary<string, (string First, int Times)> all = [];

    public int Count => all.Count;

    /// <returns>Whether it is the first of its kind.</returns>
    public bool Add(string what, string where)
    {
        var key = Number().Replace(what.Split('\n')[0], "#");
        lock (all)
        {
            var (first, times) = all.GetValueOrDefault(key, ($"{what}\n    {where}", 0));
            all[key] = (first, times + 1);
            return times == 0;
        }
    }

    public override string ToString() => string.Concat(all.Values.Select(finding => $"{finding.Times} x {finding.First}\n"));

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
