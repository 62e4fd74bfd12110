namespace Kestrane.MonthOfPlay;

/// <summary>Counts what the player has done, a page a day.</summary>
sealed class Diary
{
    readonly SortedDictionary<Deed, int> page = [];
    readonly HashSet<Deed> done = [];

    public Deed[] Missing => [.. Enum.GetValues<Deed>().Except(done)];

    public void Note(Deed deed)
    {
        page[deed] = page.GetValueOrDefault(deed) + 1;
        done.Add(deed);
    }

    /// <summary>Ends the day, and answers what it brought.</summary>
    public string TurnPage()
    {
        var text = string.Join(", ", page.Select(entry => entry.Value > 1 ? $"{entry.Key} x{entry.Value}" : $"{entry.Key}"));
        page.Clear();
        return text;
    }
}
