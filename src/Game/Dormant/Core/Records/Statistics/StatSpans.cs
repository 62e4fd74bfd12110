/*
 * Turns a chart's period into a start time, a group size and a number of groups, all worked out
 * from ticks. A caller takes the start from GetStartDateTicks and the size from
 * GetGroupSizeForPeriod, then passes both with the end time to GetGroupCount. Hours, days and
 * weeks are fixed lengths, while months go by the calendar.
 */
using Kestrane.Game.Core.Records.Statistics;

namespace Kestrane.Game.Dormant.Core.Records.Statistics;

/// <summary>Divides the time that a chart shows into its points.</summary>
public static class StatSpans
{
    extension(StatManager)
    {
        // The first AllTime arm applies only if the manager is available and knows an oldest stat;
        // otherwise AllTime falls through to the 30 days of Monthly. The order of the arms
        // therefore matters.
        public static long GetStartDateTicks(long endDateTicks, StatPeriod period) => period switch
        {
            StatPeriod.AllTime when StatManager.Available && StatManager.Instance.OldestStatTicks is { } oldest => oldest,
            StatPeriod.Daily => endDateTicks - TimeSpan.TicksPerDay,
            StatPeriod.Weekly => endDateTicks - 7 * TimeSpan.TicksPerDay,
            StatPeriod.Monthly or StatPeriod.AllTime => endDateTicks - 30 * TimeSpan.TicksPerDay,
            StatPeriod.HalfYear => endDateTicks - 180 * TimeSpan.TicksPerDay,
            _ => endDateTicks,
        };

        // Daily, Weekly and Monthly share day groups. HalfYear's 180 days make 25.7 weeks, which
        // GetGroupCount rounds up to 26.
        public static GroupSize GetGroupSizeForPeriod(StatPeriod period) => period switch
        {
            StatPeriod.AllTime => GroupSize.Month,
            StatPeriod.HalfYear => GroupSize.Week,
            _ => GroupSize.Day,
        };

        /// <summary>How many whole groups lie between two times.</summary>
        public static int GetGroupDifference(GroupSize groupSize, long start, long end) => groupSize switch
        {
            GroupSize.Hour => (int)((end - start) / TimeSpan.TicksPerHour),
            GroupSize.Week => (int)((end - start) / TimeSpan.TicksPerDay / 7),
            GroupSize.Month => MonthNumber(new(end)) - MonthNumber(new(start)),
            _ => (int)((end - start) / TimeSpan.TicksPerDay),
        };

        /// <summary>How many groups a chart needs for the span between two times.</summary>
        public static int GetGroupCount(GroupSize groupSize, long start, long end) => groupSize switch
        {
            GroupSize.Week => (int)Math.Ceiling(TimeSpan.FromTicks(end - start).TotalDays / 7),
            GroupSize.Month => StatManager.GetGroupDifference(groupSize, start, end) + 1,
            _ => StatManager.GetGroupDifference(groupSize, start, end),
        };
    }

    /// <summary>
    /// Numbers months consecutively across years, so December 2025 (24312) and January 2026 (24313)
    /// differ by 1, however few days lie between them.
    /// </summary>
    static int MonthNumber(DateTime time) => time.Year * 12 + time.Month;
}
