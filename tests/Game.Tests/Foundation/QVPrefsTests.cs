/*
 * Covers the key-value store QVPrefs on top of a running SaveFileManager: defaults, writes before
 * loading has finished, deletion, wrapping, and the parsing of lists and dates. Tests that need a
 * second run open a new stage on the same data folder or restart the first, so that values have to
 * come back from disk.
 */
namespace Kestrane.Game.Tests.Foundation;

public class QVPrefsTests
{
    [Fact]
    public void The_first_read_decides_what_an_absent_key_holds()
    {
        using var stage = SaveStage.Start();
        Preferences.SetInt("old", 9);
        // Reading "new" with 5 stores the 5, so the later default 7 is ignored. "old" is fetched
        // from Preferences and removed there.
        Assert.Equal([5, 5, 9], [QVPrefs.GetInt("new", 5), QVPrefs.GetInt("new", 7), QVPrefs.GetInt("old")]);
        Assert.False(Preferences.Has("old"));
        QVPrefs.SetInt("new", 8);
        Assert.Equal(8, QVPrefs.GetInt("new"));
    }

    [Fact]
    public void What_is_written_too_early_is_kept_for_the_next_run()
    {
        using var stage = SaveStage.Start();
        QVPrefs.SetInt("theme", 0);
        stage.Game.Dispose();

        // With loaded: false the manager stays unloaded until it is enabled below, so these writes
        // come before the stored values are known.
        using (var next = SaveStage.Start(stage.DataFolder, loaded: false))
        {
            QVPrefs.SetInt("theme", 1);
            QVPrefs.SetInt("theme", 2);
            QVPrefs.SetInt("hint", 1);
            QVPrefs.DeleteKey("hint");
            Assert.Single(next.Host.Log, line => line.Message == "Flagging key for early access: theme");
            Find.First<SaveFileManager>(inactiveToo: true)!.Enabled = true;
            next.Until(() => SaveFileManager.IsLoaded);
            // The last early write wins over the 0 stored by the first run.
            Assert.Equal(2, QVPrefs.GetInt("theme"));
        }

        using var third = SaveStage.Start(stage.DataFolder);
        Assert.Equal(2, QVPrefs.GetInt("theme"));
        Assert.False(QVPrefs.HasKey("hint"));
    }

    [Fact]
    public void What_was_deleted_does_not_come_back_in_the_next_run()
    {
        using var stage = SaveStage.Start();
        QVPrefs.SetInt("theme", 1);
        // Pausing writes the saves, so DeleteAll has a value on disk to remove and not just one in
        // memory.
        stage.Game.Pause(true);
        QVPrefs.DeleteAll();
        stage.Restart().Until(() => SaveFileManager.IsLoaded);
        Assert.False(QVPrefs.HasKey("theme"));
    }

    /// <summary>
    /// Both ends of 0 to 3 are kept, and a result outside moves by steps of 3: 3 + 1 = 4 becomes 1,
    /// 0 - 1 becomes 2, 1 + 9 = 10 becomes 1, while 2 + 1 stays 3.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 1)]
    [InlineData(0, -1, 2)]
    [InlineData(2, 1, 3)]
    [InlineData(1, 9, 1)]
    public void Wrapping_starts_again_at_the_other_end(int stored, int amount, int expected)
    {
        using var stage = SaveStage.Start();
        QVPrefs.SetInt("turn", stored);
        Assert.Equal(expected, QVPrefs.IncrementWrapping("turn", amount, 0, 3));
    }

    /// <summary>
    /// Entries that are no number become 0 instead of being dropped, so the later ones keep their
    /// positions.
    /// </summary>
    [Theory]
    [InlineData("", new int[0])]
    [InlineData("[]", new int[0])]
    [InlineData("[1, -2,x,,3]", new[] { 1, -2, 0, 0, 3 })]
    public void Numbers_are_read_from_a_list(string text, int[] numbers) => Assert.Equal(numbers, QVPrefs.IntArrFromStr(text));

    [Fact]
    public void A_malformed_date_is_left_as_it_is()
    {
        using var stage = SaveStage.Start().Expect("Error parsing saved date");
        var day = new DateTime(2025, 3, 7, 14, 5, 9);
        QVPrefs.SetDate("day", day);
        Assert.Equal(("03/07/2025 14:05:09", day), (QVPrefs.GetString("day"), QVPrefs.GetDate("day", default)));
        QVPrefs.SetString("day", "soon");
        Assert.Equal((day, "soon"), (QVPrefs.GetDate("day", day), QVPrefs.GetString("day")));
    }

    [Fact]
    public void Floats_step_by_one_by_default()
    {
        using var stage = SaveStage.Start();
        QVPrefs.SetFloat("share", 0.5f);
        Assert.Equal((1.5f, 0.5f), (QVPrefs.Increment("share", maxValue: 9f), QVPrefs.Decrement("share", minValue: 0f)));
    }
}
