using System.Text.Json.Serialization;

namespace Kestrane.Game.Foundation.Clock;

/// <summary>A time in which the player's clock ran on evenly, and no player was away for long.</summary>
sealed record ClockStretch
{
    /// <summary>Between two evenings on which the game is played.</summary>
    public const long MostGap = 3 * TimeSpan.TicksPerDay / 2;

    /// <summary>A clock that is right again is seldom so to the second.</summary>
    public const long Tolerance = TimeSpan.TicksPerHour;

    /// <summary>What a wrong date or an absence weighs, against the time under wrong dates.</summary>
    const long Unlikely = 1000 * TimeSpan.TicksPerDay;

    /// <summary>Its first mark.</summary>
    public long Start { get; init; }

    /// <summary>By how much its marks are ahead of the date.</summary>
    public long Ahead { get; init; }

    /// <summary>By how much marks have leapt until then, all together.</summary>
    public long Leaps { get; init; }

    /// <summary>The time that the game has seen pass until then: the date without all leaps.</summary>
    public long Seen { get; init; }

    /// <summary>By how much the date is ahead of the time that the game has seen pass.</summary>
    [JsonIgnore]
    public long Drift => Leaps - Ahead;

    /// <summary>
    /// The drift that each stretch would have had with the right clock. The present clock is taken for right, and the past for what
    /// needs the fewest wrong dates and absences; of two such stories, for the one with less time under wrong dates.
    /// </summary>
    /// <remarks>
    /// The right drift never falls. So the stretches under the right clock are a chain in which it rises, and those in between lie
    /// where the visits of a player lie who comes daily. While no date tells, two leaps are taken for a day: they may have come in one
    /// evening or on two.
    /// </remarks>
    public static long[] FindRightDrifts(IReadOnlyList<ClockStretch> all)
    {
        var drifts = all.Select(stretch => stretch.Drift).ToArray();
        var stories = new (long Weight, int Before)[all.Count];
        for (var i = 0; i < all.Count; i++)
        {
            stories[i] = (WeightOfWrong(0, i), -1);
            for (var before = 0; before < i; before++)
            {
                var passed = drifts[i] - drifts[before];
                var weight = stories[before].Weight + WeightOfWrong(before + 1, i)
                    + (passed > MostWithin(i - before) ? Unlikely : 0);
                if (passed >= -Tolerance && weight <= stories[i].Weight)
                    stories[i] = (weight, before);
            }
        }

        for (int i = all.Count - 1, before; i >= 0; i = before)
        {
            before = stories[i].Before;
            var passed = before < 0 ? long.MaxValue : Math.Max(0, drifts[i] - drifts[before]);
            var isKnown = passed <= MostWithin(i - before);
            for (var wrong = before + 1; wrong < i; wrong++)
            {
                var leaps = i - wrong;
                drifts[wrong] = drifts[i] - (isKnown ? leaps * (passed / (i - before)) : leaps / 2 * TimeSpan.TicksPerDay);
            }
        }
        return drifts;

        static long MostWithin(int gaps) => MostGap + (gaps - 1) * TimeSpan.TicksPerDay;

        long WeightOfWrong(int from, int to) => (to - from) * Unlikely + all[to].Seen - all[from].Seen;
    }
}
