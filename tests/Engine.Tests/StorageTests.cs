/*
 * Checks that stored data survives crashes, damage, locked files and blocked writes, and how Json
 * treats missing and unknown members. A crash is played by starting a second stage on the first
 * one's data folder, and damage by changing files directly on disk. Recovery relies on a backup
 * that lies beside each file, so several tests alter the main file and expect the value to come
 * from the backup.
 */
using System.Text.Json;

namespace Kestrane.Engine.Tests;

public class StorageTests
{
    [Fact]
    public void Preferences_keep_a_value_of_one_type_through_a_crash()
    {
        using var stage = Stage.Start();
        Preferences.SetInt("coins", 7);
        // NaN has no plain JSON number, so it needs its own way through the file.
        Preferences.SetFloat("ratio", float.NaN);
        Preferences.SetFloat("volume", 0.5f);
        // Replaces the float of the same name, so GetFloat later falls back to 0.25.
        Preferences.SetString("volume", "loud");
        // Nothing is flushed, so the preferences have to be saved by themselves within this time.
        stage.Seconds(1.2);

        // A second game on the same folder sees what a killed first one left.
        SpinWait.SpinUntil(() => File.Exists(Path.Combine(stage.DataFolder, "preferences.json")), 2000);
        using var next = Stage.Start(dataFolder: stage.DataFolder);

        Assert.Equal(7, Preferences.GetInt("coins"));
        Assert.Equal(float.NaN, Preferences.GetFloat("ratio"));
        Assert.Equal(0.25f, Preferences.GetFloat("volume", 0.25f));
        Assert.Equal("loud", Preferences.GetString("volume"));
        Preferences.Delete("coins");
        Assert.False(Preferences.Has("coins"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"Numbers\":{\"coi")]
    [InlineData("\u0000\u0001 something else")]
    [InlineData(null)]
    public void A_damaged_or_missing_file_is_restored_as_it_was(string? damage)
    {
        using var stage = Stage.Start();
        var path = Path.Combine(stage.DataFolder, "preferences.json");
        Preferences.SetInt("coins", 7);
        Preferences.Flush();
        // Two different values show that the backup holds the latest, 8, and not the one before.
        Preferences.SetInt("coins", 8);
        Preferences.Flush();
        File.Delete(path);
        // With null the file simply stays deleted.
        if (damage is not null)
            File.WriteAllText(path, damage);

        using (var next = Stage.Start(dataFolder: stage.DataFolder).Expect("'preferences.json'"))
        {
            Assert.Equal(8, Preferences.GetInt("coins"));
            Assert.Contains("[Storage] 'preferences.json' is restored from its backup.", next.Errors);
            // Gives the second game something to write, the moment at which a damaged file could
            // replace the backup.
            Preferences.SetInt("gems", 1);
        }

        // The damaged copy has not pushed out the good one.
        File.Delete(path);
        using var third = Stage.Start(dataFolder: stage.DataFolder).Expect("'preferences.json'");
        Assert.Equal(8, Preferences.GetInt("coins"));
    }

    [Fact]
    public void A_file_that_another_program_holds_for_a_moment_is_read_and_replaced_after_it()
    {
        using var stage = Stage.Start();
        var path = Path.Combine(stage.DataFolder, "preferences.json");
        Preferences.SetInt("coins", 7);
        Preferences.Flush();
        // Both copies are locked for 200 ms, so reading succeeds only by waiting and not by
        // turning to the backup.
        foreach (var copy in (string[])[path, path + ".backup"])
        {
            var held = File.Open(copy, FileMode.Open, FileAccess.Read, FileShare.None);
            _ = Task.Delay(200).ContinueWith(_ => held.Dispose());
        }

        using var next = Stage.Start(dataFolder: stage.DataFolder);
        Assert.Equal(7, Preferences.GetInt("coins"));

        // Not every system keeps a file from being replaced, but none replaces a folder.
        var obstacle = Directory.CreateDirectory(Path.Combine(stage.DataFolder, "list.json"));
        _ = Task.Delay(200).ContinueWith(_ => obstacle.Delete());
        // The folder still occupies the name at this point, so Write has to keep trying until it
        // is gone.
        SafeFile.Write(obstacle.FullName, "[1]"u8);
        Assert.Equal("[1]", File.ReadAllText(obstacle.FullName));
    }

    [Fact]
    public void A_file_that_holds_nothing_counts_as_damaged()
    {
        using var stage = Stage.Start().Expect("'list.json'");
        var path = Path.Combine(stage.DataFolder, "list.json");
        SafeFile.Write(path, "[1,2]"u8);
        File.WriteAllText(path, "");
        Assert.Equal([1, 2], SafeFile.Read(path, content => Json.Read<int[]>(content), out _)!);
        // Reading has also put the good content back into the main file.
        Assert.Equal("[1,2]", File.ReadAllText(path));
    }

    /// <summary>
    /// The file is flushed only once, so a good backup must exist after the very first write.
    /// </summary>
    [Fact]
    public void No_flipped_bit_changes_a_value_even_of_a_file_that_was_written_once()
    {
        using var stage = Stage.Start().Expect("'preferences.json'");
        var path = Path.Combine(stage.DataFolder, "preferences.json");
        Preferences.SetInt("coins", 660);
        Preferences.Flush();
        var good = File.ReadAllBytes(path);

        foreach (var place in Enumerable.Range(0, good.Length))
        {
            // Flipping this bit can leave valid JSON: '6' becomes '4', and 660 would read as 460.
            // Syntax alone cannot reveal that. Each round starts from the good bytes, so just one
            // byte differs.
            File.WriteAllBytes(path, [.. good.Select((each, i) => (byte)(i == place ? each ^ 2 : each))]);
            stage.Restart();
            Assert.Equal(660, Preferences.GetInt("coins"));
        }
    }

    [Fact]
    public void A_read_only_folder_stops_nothing_and_is_retried()
    {
        using var stage = Stage.Start().Expect("[Preferences] Writing failed");
        // A folder under this name blocks the file that a write needs to create.
        var obstacle = Directory.CreateDirectory(Path.Combine(stage.DataFolder, "preferences.json.new"));
        for (var coins = 1; coins <= 7; coins++)
        {
            Preferences.SetInt("coins", coins);
            Preferences.Flush();
        }
        Assert.Equal(7, Preferences.GetInt("coins"));
        // Seven failed writes are reported only once, while the value stays readable from memory.
        Assert.Single(stage.Errors, line => line.StartsWith("[Preferences]"));

        obstacle.Delete();
        // The test sets and flushes nothing after the obstacle is gone, so the restart itself has
        // to carry the 7 over.
        stage.Restart();
        Assert.Equal(7, Preferences.GetInt("coins"));
    }

    [Fact]
    public void Json_keeps_what_a_record_was_constructed_with()
    {
        // "level" does not match Level because case counts, so 5 remains. Unknown names are
        // ignored, Mode 2 is Tuesday, and Mood keeps its initial value inside a nested object that
        // is given only in part.
        var settings = Json.Read<Settings>("""{"Unknown": 1, "Mode": 2, "Nested": {"Speed": 3}, "level": 9}""")!;
        Assert.Equal(
            (5, DayOfWeek.Tuesday, 3, "calm"), (settings.Level, settings.Mode, settings.Nested.Speed, settings.Nested.Mood));
        Assert.Equal("""{"Mode":2,"Nested":{"Speed":3,"Mood":"calm"},"Level":5}""", Json.Write(settings));
        // Blank text gives null, while broken text throws.
        Assert.Null(Json.Read<Settings>(" "));
        Assert.Throws<JsonException>(() => Json.Read<Settings>("{"));
    }

    sealed class Settings
    {
        public DayOfWeek Mode { get; set; }

        public Inner Nested { get; set; } = new();

        /// <summary>
        /// System.Text.Json leaves out fields by default, so this one shows that Json includes
        /// them.
        /// </summary>
        public int Level = 5;

        public sealed class Inner
        {
            public int Speed { get; set; } = 1;

            public string Mood { get; set; } = "calm";
        }
    }
}
