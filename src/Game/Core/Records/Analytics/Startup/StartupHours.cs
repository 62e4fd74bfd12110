namespace Kestrane.Game.Core.Records.Analytics.Startup;

/// <summary>The UTC hours at which the game was first started on the last seven days that it was played.</summary>
static class StartupHours
{
    const string PREF_LAST_STARTUP = "startup:lastStartupDate";
    const string PREF_LAST_STARTUP_TIMES = "startup:lastSevenFirstStartupHours";
    const int STARTUPS_TO_TRACK = 7;
    const int Empty = -1;
    const int Noon = 12;

    public static int[] Recorded => QVPrefs.GetIntArr(PREF_LAST_STARTUP_TIMES, STARTUPS_TO_TRACK, Empty);

    /// <summary>The same hours in the player's time zone, which may be half an hour off.</summary>
    public static IEnumerable<int> Local =>
        Recorded.Select(hour => hour == Empty ? Empty : Time.ToLocal(GameTime.UtcNow.Date.AddHours(hour + 0.5)).Hour);

    /// <returns>Whether it is the first start of its day.</returns>
    public static bool NoteStart(DateTime start)
    {
        var known = Recorded.Where(hour => hour != Empty);
        if (QVPrefs.GetDate(PREF_LAST_STARTUP, DateTime.UnixEpoch).Date == start.Date)
            return false;
        QVPrefs.SetDate(PREF_LAST_STARTUP, start);
        var hours = known.Append(start.Hour).TakeLast(STARTUPS_TO_TRACK).Concat(Enumerable.Repeat(Empty, STARTUPS_TO_TRACK));
        QVPrefs.SetIntArr(PREF_LAST_STARTUP_TIMES, [.. hours.Take(STARTUPS_TO_TRACK)]);
        return true;
    }

    /// <summary>The most frequent hour, the earliest of several; the mean where none is more frequent than another.</summary>
    public static int Usual(IEnumerable<int> recorded)
    {
        var hours = recorded.Where(hour => hour != Empty).ToList();
        if (hours.Count == 0)
            return Noon;
        var counts = hours.CountBy(hour => hour).ToList();
        var most = counts.Max(each => each.Value);
        var top = counts.FindAll(each => each.Value == most);
        return top.Count == counts.Count ? hours.Sum() / hours.Count : top.Min(each => each.Key);
    }
}
