/*
 * Checks what StatManager stores and how it divides time into groups, and that the testers' panel
 * charts recorded values.
 */
using Kestrane.Game.Core.Records.Statistics;
using Kestrane.Game.Dormant.Core.Records.Statistics;
using static Kestrane.Game.Tests.Core.Records.StatisticsTests;

namespace Kestrane.Game.Tests.Dormant.Core.Records;

public class StatisticsTests
{
    [Fact]
    public void A_refused_record_costs_the_others_nothing()
    {
        using var stage = Tests.Core.Records.StatisticsTests.Start().Expect("A Round was not stored");
        // The second 5 repeats a timestamp and is refused with one error; the 6 after it must
        // still be stored.
        foreach (var time in (long[])[5, 5, 6])
            StatManager.Instance.RecordStat(new After.Round { Timestamp = time });
        Assert.Equal([5, 6], Fetch<After.Round>(stage).Select(round => round.Timestamp));
        Assert.Single(stage.Errors);
        // For AllTime the start is the earliest stored timestamp, 5.
        Assert.Equal(5, StatManager.GetStartDateTicks(100, StatPeriod.AllTime));
    }

    [Fact]
    public void The_testers_panel_charts_what_is_recorded()
    {
        using var stage = WordStage.Start();
        new StatisticsWindow().Open();
        stage.Seconds(0.5).Tap("+10").Frames();
        Assert.Equal(Enumerable.Range(0, 10), Find.First<StatPanel>()!.Points.Select(point => (int)point.X));
    }

    /// <summary>
    /// Weeks and months count the groups at both ends, so the count is one above the difference: 31
    /// days from 1 March reach 1 April, one month on, in two groups. Hours leave the end out, so
    /// two days are 48 by both measures.
    /// </summary>
    [Theory]
    [InlineData(GroupSize.Week, 8, 1, 2)]
    [InlineData(GroupSize.Month, 8, 0, 1)]
    [InlineData(GroupSize.Month, 31, 1, 2)]
    [InlineData(GroupSize.Hour, 2, 48, 48)]
    public void A_span_is_divided_into_groups(GroupSize size, int days, int difference, int count)
    {
        var start = new DateTime(2026, 3, 1).Ticks;
        var end = start + days * TimeSpan.TicksPerDay;
        Assert.Equal(
            (difference, count), (StatManager.GetGroupDifference(size, start, end), StatManager.GetGroupCount(size, start, end)));
    }
}
