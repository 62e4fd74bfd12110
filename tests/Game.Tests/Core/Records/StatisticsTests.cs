using Kestrane.Game.Core.Records.Statistics;
using Kestrane.Game.Dormant.Core.Records.Statistics;
using Microsoft.Data.Sqlite;

namespace Kestrane.Game.Tests.Core.Records;

public class StatisticsTests
{
    [Fact]
    public void Records_of_one_frame_are_all_kept_and_outlive_a_new_property()
    {
        using var stage = Start();
        for (var words = 0; words < 10; words++)
            StatManager.Instance.RecordStat(new Before.Round { Words = words, Note = "'); DROP TABLE Round; --" });

        var rounds = Fetch<After.Round>(stage.Restart());
        Assert.Equal(Enumerable.Range(0, 10), rounds.Select(round => round.Words));
        Assert.All(rounds, round => Assert.Equal(0, round.Seconds));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_refused_record_costs_the_others_nothing()
    {
        using var stage = Start().Expect("A Round was not stored");
        foreach (var time in (long[])[5, 5, 6])
            StatManager.Instance.RecordStat(new After.Round { Timestamp = time });
        Assert.Equal([5, 6], Fetch<After.Round>(stage).Select(round => round.Timestamp));
        Assert.Single(stage.Errors);
        Assert.Equal(5, StatManager.GetStartDateTicks(100, StatPeriod.AllTime));
    }

    [Fact]
    public void A_damaged_database_is_set_aside_and_begun_anew()
    {
        using var stage = Start().Expect("The database is damaged");
        File.WriteAllText(PathOf(stage), new string('?', 5000));
        StatManager.Instance.RecordStat(new After.Round());
        Assert.Single(Fetch<After.Round>(stage));
        Assert.True(File.Exists(PathOf(stage) + ".damaged"));
        Assert.Single(stage.Errors);
    }

    [Fact]
    public void A_locked_database_is_written_when_it_is_free()
    {
        using var stage = Start();
        using (var other = new SqliteConnection($"Data Source={PathOf(stage)};Pooling=False"))
        {
            other.Open();
            using var holding = other.BeginTransaction();
            StatManager.Instance.RecordStat(new After.Round());
            stage.Until(() => stage.LogOf("[Statistics] The database is locked").Length > 0, frames: 1);
        }
        Assert.Single(Fetch<After.Round>(stage));
    }

    [Fact]
    public void The_testers_panel_charts_what_is_recorded()
    {
        using var stage = WordStage.Start();
        new StatisticsWindow().Open();
        stage.Seconds(0.5).Tap("+10").Frames();
        Assert.Equal(Enumerable.Range(0, 10), Find.First<StatPanel>()!.Points.Select(point => (int)point.X));
    }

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

    static Stage Start() => Stage.Start(() => new Node("Statistics").Add<StatManager>());

    static string PathOf(Stage stage) => Path.Combine(stage.DataFolder, "PlayerStats.bytes");

    static List<T> Fetch<T>(Stage stage)
        where T : GameStat, new()
    {
        List<T>? found = null;
        StatManager.OnStatListUpdated += (_, list) => found = [.. list.Cast<T>()];
        StatManager.FetchStats<T>();
        stage.Until(() => found is not null);
        return found!;
    }

    static class Before
    {
        public sealed class Round : GameStat
        {
            public int Words { get; set; }

            public string Note { get; set; } = "";
        }
    }

    static class After
    {
        public sealed class Round : GameStat
        {
            public int Words { get; set; }

            public float Seconds { get; set; }
        }
    }
}
