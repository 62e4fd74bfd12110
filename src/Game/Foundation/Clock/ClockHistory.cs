namespace Kestrane.Game.Foundation.Clock;

/// <summary>
/// Tells how long ago something was, also when the player's clock was wrong then, is wrong now, or was so in between.
/// </summary>
/// <remarks>
/// <para>
/// What lasts or comes again stores a <see cref="Mark"/> when it begins, and asks for the time <see cref="Since"/> it. Marks are
/// dates in ticks that never go back: where the clock does, they go on from where they were.
/// </para>
/// <para>
/// The history is a row of <see cref="ClockStretch"/>es. Between two of them the clock leapt: the player was away, or the clock was
/// set. <see cref="ClockStretch.FindRightDrifts"/> tells which.
/// </para>
/// </remarks>
public static class ClockHistory
{
    const string FileName = "clock";
    const int MostStretches = 16;
    const long Second = TimeSpan.TicksPerSecond;
    const long Day = TimeSpan.TicksPerDay;

    /// <summary>What nobody knows the age of: it was stored under a date that has not come yet.</summary>
    static readonly TimeSpan longAgo = TimeSpan.FromDays(3650);

    static readonly PerGame<SaveList<ClockStretch>> stretches = new(() => new("clock_stretches", FileName));

    /// <summary>The present moment, to compare with marks.</summary>
    public static long Now
    {
        get
        {
            var date = GameTime.UtcNow.Ticks;
            if (!IsReady)
                return date;
            if (stretches.Value.Count == 0)
            {
                stretches.Value.Add(new() { Start = date, Seen = date });
                Latest = date;
            }

            var now = Math.Max(date + Present.Ahead, Present.Start);
            if (date + Present.Ahead - Latest is > ClockStretch.MostGap or < -ClockStretch.Tolerance)
                Latest = now = Leap(date);
            else if (now - Latest > ClockStretch.Tolerance)
                Latest = now;
            return now;
        }
    }

    /// <summary>Whether the clock went back by days less than a day ago. It was wrong until then, or is so now.</summary>
    public static bool IsDoubted =>
        IsReady && Now - Present.Start < Day && stretches.Value is [.., var before, var present] && before.Drift - present.Drift > Day;

    static bool IsReady => SaveFileManager.IsLoaded && NetworkInfo.HasTime;

    static ClockStretch Present => stretches.Value[^1];

    /// <summary>The latest mark, to within an hour.</summary>
    static long Latest
    {
        get => SaveFileManager.Get("clock_latest", 0L, FileName);
        set => SaveFileManager.Set("clock_latest", value, FileName);
    }

    /// <summary>The present moment, to be stored.</summary>
    public static long Mark()
    {
        var now = Now;
        if (IsReady && now > Latest)
            Latest = now;
        return now;
    }

    /// <summary>The time since a mark, or since a date that an earlier version has stored.</summary>
    public static TimeSpan Since(long mark)
    {
        if (!IsReady)
            return new(Math.Max(0, GameTime.UtcNow.Ticks - mark));
        var now = Now;
        if (mark > now + Day)
            return longAgo;
        var known = stretches.Value.ToList();
        var begun = Math.Max(0, known.FindLastIndex(stretch => stretch.Start <= mark));
        var rightDate = mark - known[begun].Leaps + ClockStretch.FindRightDrifts(known)[begun];
        return new(Math.Max(0, now - Present.Ahead - rightDate));
    }

    /// <summary>When a mark was, by the clock as it is now.</summary>
    public static DateTime DateOf(long mark) => new(Math.Max(0, GameTime.UtcNow.Ticks - Since(mark).Ticks), DateTimeKind.Utc);

    /// <summary>Whether the clock was wrong on a date, or set within a day after it.</summary>
    public static bool WasWrongOn(DateTime date)
    {
        var known = stretches.Value.ToList();
        var drifts = ClockStretch.FindRightDrifts(known);
        for (var next = 1; next < known.Count; next++)
        {
            var (begin, end) = (known[next - 1].Seen + drifts[next - 1], known[next].Seen + drifts[next]);
            if (drifts[next - 1] != known[next - 1].Drift && date.Ticks >= begin - Day && date.Ticks <= end)
                return true;
        }
        return false;
    }

    /// <summary>Begins another stretch, and returns its first mark.</summary>
    static long Leap(long date)
    {
        var (known, leaps) = (stretches.Value, Present.Leaps);
        if (known.Count == MostStretches)
            known.RemoveAt(0);

        // Some marks are stored in whole seconds. They must not slip into the stretch before.
        var start = Latest + Second;
        var now = Math.Max(start + Second, date);
        known.Add(new() { Start = start, Ahead = now - date, Leaps = leaps + now - Latest, Seen = Latest - leaps });
        return now;
    }
}
