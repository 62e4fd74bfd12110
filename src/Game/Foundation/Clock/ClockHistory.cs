using System.Text.Json.Serialization;

namespace Kestrane.Game.Foundation.Clock;

/// <summary>
/// Tells how long ago something was, also when the player's clock was wrong then, is wrong now, or was so in between.
/// </summary>
/// <remarks>
/// <para>
/// What lasts or comes again stores a <see cref="Mark"/> when it begins, and asks for the time <see cref="Since"/> it. A mark is the
/// date in ticks; only where the clock has gone back by days, marks go on from where they were.
/// </para>
/// <para>
/// The history is a row of stretches, in which the clock ran on evenly. Between two of them it leapt by days: the player was away,
/// or the clock was set. What follows tells which. Once the clock is back where an earlier stretch may have led, it was wrong in
/// between, and its leaps count for nothing.
/// </para>
/// </remarks>
public static class ClockHistory
{
    const string FileName = "clock";
    const int DaysKept = 7;
    const long Second = TimeSpan.TicksPerSecond;
    const long Day = TimeSpan.TicksPerDay;

    /// <summary>Between two evenings on which the game is played.</summary>
    const long MostGap = 3 * Day / 2;

    /// <summary>A clock that is right again is seldom so to the second.</summary>
    const long Tolerance = TimeSpan.TicksPerHour;

    /// <summary>What nobody knows the age of: it was stored under a date that has not come yet.</summary>
    static readonly TimeSpan longAgo = TimeSpan.FromDays(3650);

    static readonly PerGame<SaveList<Stretch>> stretches = new(() => new("clock_stretches", FileName));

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
                stretches.Value.Add(new());
                Latest = date;
            }

            var now = Math.Max(date + Present.Ahead, Present.Start);
            if (date + Present.Ahead - Latest is > MostGap or < -Day)
                Latest = now = Leap(date);
            else if (now - Latest > Tolerance)
                Latest = now;
            return now;
        }
    }

    /// <summary>Whether the clock went back less than a day ago. It was wrong until then, or is so now.</summary>
    public static bool IsDoubted =>
        IsReady && Now - Present.Start < Day && stretches.Value is [.., var before, var present] && present.Drift < before.Drift;

    static bool IsReady => SaveFileManager.IsLoaded && NetworkInfo.HasTime;

    static Stretch Present => stretches.Value[^1];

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
        var begun = Of(mark);
        var right = stretches.Value.First(stretch => !stretch.IsWrong && stretch.Start >= begun.Start);
        var watched = now - Present.Leaps - (mark - begun.Leaps);
        return new(Math.Max(0, watched + Math.Max(0, Present.Drift - right.Drift)));
    }

    /// <summary>When a mark was, by the clock as it is now.</summary>
    public static DateTime DateOf(long mark) => new(Math.Max(0, GameTime.UtcNow.Ticks - Since(mark).Ticks), DateTimeKind.Utc);

    /// <summary>
    /// The mark from which on the clock was right until another mark; the earlier one itself, if it was so all the time or for over a
    /// week.
    /// </summary>
    public static long RightSince(long mark, long until)
    {
        var known = stretches.Value.ToList();
        var wrong = known.FindLastIndex(stretch => stretch.IsWrong && stretch.Start <= until);
        return wrong < 0 || Since(mark) - Since(until) > TimeSpan.FromDays(DaysKept)
            ? mark
            : Math.Max(mark, Math.Min(until, known[wrong + 1].Start + known[wrong + 1].Leaps - known[wrong].Leaps));
    }

    static Stretch Of(long mark) => stretches.Value.LastOrDefault(stretch => stretch.Start <= mark) ?? stretches.Value[0];

    /// <summary>Begins another stretch, and returns its first mark.</summary>
    static long Leap(long date)
    {
        var (known, before) = (stretches.Value, Present);
        var watched = Latest - before.Leaps;
        while (known.Count > 1 && watched - (known[1].Start - known[0].Leaps) > DaysKept * Day)
            known.RemoveAt(0);

        var drift = date - watched;
        var origin = known.Where(stretch => stretch.Drift <= drift + Tolerance)
            .Where(stretch => !stretch.IsWrong || stretch.Drift > drift - 3 * Day)
            .MaxBy(stretch => (stretch.Drift / Tolerance, stretch.Start));
        foreach (var stretch in known.Where(stretch => stretch.Start >= origin?.Start))
            stretch.IsWrong = stretch != origin;

        // Some marks are stored in whole seconds. They must not slip into the stretch before.
        var start = Latest + Second;
        var now = Math.Max(start + Second, date + (origin ?? before).Ahead);
        known.Add(new() { Start = start, Ahead = now - date, Leaps = before.Leaps + now - Latest });
        return now;
    }

    sealed record Stretch
    {
        /// <summary>Its first mark.</summary>
        public long Start { get; init; }

        /// <summary>By how much its marks are ahead of the date.</summary>
        public long Ahead { get; init; }

        /// <summary>By how much marks have leapt until then, all together.</summary>
        public long Leaps { get; init; }

        public bool IsWrong { get; set; }

        /// <summary>By how much the date is ahead of the time that the game has seen pass.</summary>
        [JsonIgnore]
        public long Drift => Leaps - Ahead;
    }
}
