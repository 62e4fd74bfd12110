/*
 * Runs StatManager against a real SQLite file in the stage's data folder and reads the records
 * back through Fetch. The tests disturb that file by a changed record type, by damage and by
 * another connection's lock. Each runs the stage on, through Fetch or Until, before it looks at
 * the result.
 */
using Kestrane.Game.Core.Records.Statistics;
using Microsoft.Data.Sqlite;

namespace Kestrane.Game.Tests.Core.Records;

public class StatisticsTests
{
    [Fact]
    public void Records_of_one_frame_are_all_kept_and_outlive_a_new_property()
    {
        using var stage = Start();
        // No frame passes between the ten records, and the quote in Note would end the SQL text
        // early if it were not passed as a value.
        for (var words = 0; words < 10; words++)
            StatManager.Instance.RecordStat(new Before.Round { Words = words, Note = "'); DROP TABLE Round; --" });

        var rounds = Fetch<After.Round>(stage.Restart());
        Assert.Equal(Enumerable.Range(0, 10), rounds.Select(round => round.Words));
        Assert.All(rounds, round => Assert.Equal(0, round.Seconds));
        Assert.Empty(stage.Errors);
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
        // BeginTransaction takes the write lock at once, and leaving the block rolls back and
        // frees it. Without pooling, disposal really closes the file.
        using (var other = new SqliteConnection($"Data Source={PathOf(stage)};Pooling=False"))
        {
            other.Open();
            using var holding = other.BeginTransaction();
            StatManager.Instance.RecordStat(new After.Round());
            stage.Until(() => stage.LogOf("[Statistics] The database is locked").Length > 0, frames: 1);
        }
        Assert.Single(Fetch<After.Round>(stage));
    }

    internal static Stage Start() => Stage.Start(() => new Node("Statistics").Add<StatManager>());

    static string PathOf(Stage stage) => Path.Combine(stage.DataFolder, "PlayerStats.bytes");

    internal static List<T> Fetch<T>(Stage stage)
        where T : GameStat, new()
    {
        List<T>? found = null;
        // The answer comes through an event, so the handler is attached before the request.
        StatManager.OnStatListUpdated += (_, list) => found = [.. list.Cast<T>()];
        StatManager.FetchStats<T>();
        stage.Until(() => found is not null);
        return found!;
    }

    /// <summary>
    /// Both nested classes are called Round, so the second reads the table that the first has
    /// written, where Seconds is missing.
    /// </summary>
    static class Before
    {
        public sealed class Round : GameStat
        {
            public int Words { get; set; }

            public string Note { get; set; } = "";
        }
    }

    internal static class After
    {
        public sealed class Round : GameStat
        {
            public int Words { get; set; }

            public float Seconds { get; set; }
        }
    }
}
