/*
 * Tests how SaveFileManager keeps data through crashes, damaged files, failed writes and format
 * changes. The usual path is to set values, let time pass or pause the game to force a save,
 * tamper with the files on disk, and then open another stage on the same folder or restart.
 * SaveStage runs the save system by itself, while WordStage plays a whole game with coins, levels
 * and purchases. Many results are read through static members, which belong to the stage started
 * last.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.Tests.Foundation;

public class SaveTests
{
    [Fact]
    public void What_was_changed_a_moment_ago_survives_a_crash()
    {
        using var stage = SaveStage.Start();
        SaveFileManager.Set("counter", 7, "UserInfo");
        QVPrefs.SetString("mood", "calm");
        stage.Seconds(2.5);
        // The file may appear later than the simulated time suggests, so frames are run until it
        // exists, for up to 30 real seconds. The stage is neither paused nor closed before the
        // next one opens its folder, so quitting cannot have done the saving.
        SpinWait.SpinUntil(() => !stage.Frames().Game.HasQuit && File.Exists(stage.FileOf("PrefData")), 30_000);

        using var next = SaveStage.Start(stage.DataFolder);

        Assert.Equal(7, SaveFileManager.Get("counter", 0, "UserInfo"));
        Assert.Equal("calm", QVPrefs.GetString("mood"));
        Assert.DoesNotContain("calm", File.ReadAllText(stage.FileOf("PrefData")));
        Assert.Empty(next.Errors);
    }

    [Fact]
    public void A_change_made_while_quitting_is_saved()
    {
        using var stage = SaveStage.Start();
        // LastWord sets its value while the game is being taken down. The final save therefore has
        // to come after components are disabled, or the word is lost.
        new Node("Feature").Add<LastWord>();
        stage.Restart().Until(() => SaveFileManager.IsLoaded);
        Assert.Equal("bye", SaveFileManager.Get("word", "", "Feature"));
    }

    [Theory]
    [InlineData(true, LoadStatus.Loaded, 2)]
    [InlineData(false, LoadStatus.LoadFailed, 0)]
    public void A_truncated_file_falls_back_to_its_backup_or_is_left_alone(bool hasBackup, LoadStatus status, int counter)
    {
        using var stage = SaveStage.Start();
        // Pausing after each value gives two complete saves. The 2 expected from the backup shows
        // that it holds the latest save, not the one before.
        foreach (var value in (int[])[1, 2])
        {
            SaveFileManager.Set("counter", value, "UserInfo");
            stage.Game.Pause(true);
        }
        var path = stage.FileOf("UserInfo");
        var cut = File.ReadAllBytes(path)[..^9];
        File.WriteAllBytes(path, cut);
        if (!hasBackup)
            File.Delete(path + ".backup");

        using (SaveStage.Start(stage.DataFolder).Expect("UserInfo", "Unsafe "))
        {
            Assert.Equal(status, SaveFileManager.LoadedStatus);
            Assert.Equal(counter, SaveFileManager.Get("counter", 0, "UserInfo"));
            // After a failed load this value must not reach the disk. Closing the stage would be
            // the moment for it, so the bytes are compared after the block.
            SaveFileManager.Set("counter", 3, "UserInfo");
        }

        if (!hasBackup)
            Assert.Equal(cut, File.ReadAllBytes(path));
    }

    [Fact]
    public void A_file_that_was_only_read_is_neither_stamped_nor_missed_and_a_back_end_given_twice_loads_once()
    {
        using var stage = SaveStage.Start();
        // Reading creates the file in memory only. It must get no entry among the save times, or
        // the next load would look for a file that was not written.
        SaveFileManager.Get("counter", 0, "Unused");
        stage.Game.Pause(true);
        Assert.DoesNotContain("Unused", SaveFileManager.Get<Dictionary<string, long>>(SaveFileManager.KeyLastSave)!.Keys);

        var (backend, loads) = (new LocalBackend(LocalBackend.DefaultFolder), 0);
        // The second call comes before loading has finished and must not start another load, so
        // the callback below runs once.
        SaveFileManager.UseBackend(backend);
        SaveFileManager.UseBackend(backend);
        SaveFileManager.OnDataLoaded(() => loads++);
        stage.Until(() => SaveFileManager.IsLoaded);
        Assert.Equal(1, loads);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_failing_save_is_shown_once_and_loses_nothing_when_writing_works_again()
    {
        using var stage = WordStage.Start(level: 3).Seconds(3).Expect("Save failed - WriteErr");
        // A save first writes to a name ending in ".new". A directory of that name makes the write
        // fail until it is removed.
        var obstacle = Directory.CreateDirectory(stage.FileOf("Notes.new"));
        SaveFileManager.Set("word", "lost", "Notes");
        stage.Seconds(2);
        // The first trouble ends after two seconds. The retry succeeds before the player would be
        // told, so no message may appear.
        obstacle.Delete();
        Assert.False(stage.Seconds(7).Sees("Your progress is not being saved"));

        obstacle.Create();
        SaveFileManager.Set("word", "kept", "Notes");
        // This time the obstacle stays. The message comes once, and 12 more seconds of failing
        // after "OK" must not bring it back.
        stage.UntilSeen("Your progress is not being saved").Seconds(0.5).Tap("OK").Seconds(12);
        Assert.False(stage.Sees("Your progress is not being saved"));
        // One line for each of the two spells of failure, however often the write was retried
        // within them.
        Assert.Equal(2, stage.LogOf("Save failed").Length);

        obstacle.Delete();
        // No new value is set here: the pending one has to be written by a retry within these six
        // seconds.
        stage.Seconds(6);
        using var next = SaveStage.Start(stage.DataFolder);
        Assert.Equal("kept", SaveFileManager.Get("word", "", "Notes"));
    }

    /// <summary>
    /// null removes both copies of the file, while "cut" replaces both with unreadable text. The
    /// counter in UserInfo has to survive in each case.
    /// </summary>
    [Theory]
    [InlineData("meta", null)]
    [InlineData("meta", "cut")]
    [InlineData("HintSave", "cut")]
    [InlineData("clock", "cut")]
    public void A_lost_trifle_is_set_aside_and_the_game_goes_on(string name, string? damage)
    {
        using var stage = SaveStage.Start();
        SaveFileManager.Set("cells", 3, "HintSave");
        SaveFileManager.Set("cells", 3, "clock");
        SaveFileManager.Set("counter", 1, "UserInfo");
        stage.Game.Pause(true);
        // The backup is spoiled as well, since an intact one would simply be used instead.
        foreach (var copy in (string[])[stage.FileOf(name), stage.FileOf(name + ".backup")])
        {
            File.Delete(copy);
            if (damage is not null)
                File.WriteAllText(copy, damage);
        }

        using (var next = SaveStage.Start(stage.DataFolder))
        {
            next.Expect("The index of the save files is missing", "cannot be read", name);
            Assert.Equal(1, SaveFileManager.Get("counter", 0, "UserInfo"));
            Assert.NotEmpty(next.Errors);
            // A file that exists but cannot be read is kept under ".damaged"; a missing one leaves
            // nothing to keep.
            Assert.Equal(damage is not null, File.Exists(stage.FileOf(name + ".damaged")));
        }

        // The run before must have put the files in order on disk, so this one starts without an
        // error.
        using var third = SaveStage.Start(stage.DataFolder);
        Assert.Equal(1, SaveFileManager.Get("counter", 0, "UserInfo"));
        Assert.Empty(third.Errors);
    }

    [Fact]
    public void A_player_whose_index_is_lost_goes_on_where_they_were()
    {
        using var stage = WordStage.Start(level: 3).Seconds(3).Expect("The index of the save files is missing");
        // Spending coins moves the balance away from its starting value, so a silent reset to a
        // new player would be noticed.
        CurrencyController.DebitBalance(100);
        stage.Solve().UntilSeen("Next").Seconds(1).Tap("Next").UntilSeen("Level 5").Seconds(1);
        var coins = CurrencyController.GetBalance();
        stage.Game.Pause(true);
        File.Delete(stage.FileOf("meta"));
        File.Delete(stage.FileOf("meta.backup"));

        stage.Restart().UntilSeen("Level 5").Seconds(1);
        // Levels are counted from 0 but shown from 1, so "Level 5" on screen is an unlocked level
        // of 4.
        Assert.Equal((coins, 4), (CurrencyController.GetBalance(), Prefs.UnlockedLevel));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void While_a_file_cannot_be_written_a_purchase_pays_once_and_nothing_is_lost(bool isKilled)
    {
        using var stage = WordStage.Start(level: 3).Seconds(3).Expect("Purchases.new' is denied");
        // The pack bought below is worth 240 coins. The expected balance is tracked by hand from
        // here on, so a second payout or a lost credit shows up as a difference.
        var coins = CurrencyController.GetBalance() + 240;
        var obstacle = Directory.CreateDirectory(stage.FileOf("Purchases.new"));
        Store.Buy("word.shop.coins.01.199");
        stage.Seconds(0.5).Tap("Take").Seconds(1);
        Assert.Equal(coins, CurrencyController.GetBalance());

        // Each round earns 5 coins and ends the run, by a kill or an orderly restart. The first
        // two end with the purchase file still blocked, the third after it is free, so the last
        // balance is the starting one plus 240 + 15.
        for (var start = 0; start < 3; start++)
        {
            CurrencyController.CreditBalance(5);
            coins += 5;
            if (start == 2)
                obstacle.Delete();

            // A second try a few seconds later is enough; one in every frame would keep the disk busy.
            Assert.InRange(stage.Record(game => game.Seconds(8)).Count, 1, 60);
            (isKilled ? stage.Kill() : stage.Restart()).UntilSeen("Level 4").Seconds(3);
            Assert.Equal(coins, CurrencyController.GetBalance());
        }

        // Once writing works again, the purchase must be closed and the record of the unfinished
        // change gone; otherwise a later start could act on them again.
        Assert.Empty(ReceiptDesk.OpenReceipts);
        Assert.False(File.Exists(Path.Combine(stage.DataFolder, "unfinished-change.json")));
    }

    [Fact]
    public void A_crash_during_the_very_first_save_harms_nobody()
    {
        using var stage = SaveStage.Start(loaded: false);
        Directory.CreateDirectory(LocalBackend.DefaultFolder);
        // This is what a crash leaves when the very first save breaks off: a half-written new
        // index and no finished one. It has to count as a fresh start and not as a failed load.
        File.WriteAllText(stage.FileOf("meta.new"), "half");

        using var next = SaveStage.Start(stage.DataFolder);
        Assert.Equal(LoadStatus.Loaded, SaveFileManager.LoadedStatus);
    }

    [Fact]
    public void A_list_that_was_read_can_be_changed_without_changing_the_stored_one()
    {
        using var stage = SaveStage.Start();
        SaveFileManager.Set("tiers", new List<int> { 1 });
        // Get has to hand out a list of its own. If it returned the stored one, the added 2 would
        // change the save without a call to Set.
        SaveFileManager.Get<List<int>>("tiers")!.Add(2);
        Assert.Equal([1], SaveFileManager.Get<List<int>>("tiers")!);
    }

    [Fact]
    public void Old_subfiles_are_unpacked_and_kept()
    {
        using var stage = SaveStage.Start();
        // In the old format a file kept its subfiles as texts under one key. The empty text of "b"
        // checks that a subfile without content does not stop the unpacking.
        var subfiles = new Dictionary<string, string> { ["a"] = """{"x":{"__type":"Int32","value":5}}""", ["b"] = "" };
        SaveFileManager.Set("Subfiles", subfiles, "Top");
        stage.Restart().Until(() => SaveFileManager.IsLoaded);

        var top = SaveFileManager.GetSaveFile("Top");
        Assert.Equal(5, top.Subfile("a")!.Get("x", 0));
        // The old key has to go once it is unpacked, or its outdated texts would remain beside the
        // real subfiles.
        Assert.False(top.IsSet("Subfiles"));
        top.Subfile("a")!.Set("x", 6);
        stage.Restart().Until(() => SaveFileManager.IsLoaded);
        Assert.Equal(6, SaveFileManager.GetSaveFile("Top").Subfile("a")!.Get("x", 0));
    }

    [Fact]
    public void A_collection_made_too_early_does_not_empty_the_stored_one()
    {
        using var stage = SaveStage.Start();
        new SaveList<int>("tiers", "Pass") { 1, 2 }.Add(3);
        stage.Game.Pause(true);

        using var next = SaveStage.Start(stage.DataFolder, loaded: false);
        var tiers = new SaveList<int>("tiers", "Pass");
        // Nothing is loaded yet, so the list looks empty although three numbers are stored. It
        // must pick those up after loading, before the 4 is added and the list is saved.
        Assert.Empty(tiers);
        Find.First<SaveFileManager>(inactiveToo: true)!.Enabled = true;
        next.Until(() => SaveFileManager.IsLoaded);
        tiers.Add(4);

        Assert.Equal([1, 2, 3, 4], SaveFileManager.GetSaveFile("Pass").Get<int[]>("tiers")!);
    }

    [Fact]
    public void Saving_a_thousand_keys_costs_a_frame_little()
    {
        using var stage = SaveStage.Start();

        // The fastest of a few rounds: the first ones also compile the code.
        Assert.InRange(Enumerable.Range(0, 8).Min(MillisecondsToSave), 0, 5);

        // Adding the round to each value makes all thousand keys change every time, so no round
        // gets by with less to save.
        double MillisecondsToSave(int round)
        {
            for (var i = 0; i < 1000; i++)
                SaveFileManager.Set($"key{i}", i + round, "Big");
            SaveFileManager.SaveNow();
            // The clock covers the one frame after SaveNow. The pause then completes the save
            // outside the measurement, so it does not spill into the next round.
            var started = ThreadTime.Milliseconds;
            stage.Frames();
            var passed = ThreadTime.Milliseconds - started;
            stage.Game.Pause(true);
            return passed;
        }
    }

    /// <summary>
    /// Stands for a feature that saves at the last moment, while its node is being shut down.
    /// </summary>
    sealed class LastWord : Component
    {
        protected override void OnDisabled() => SaveFileManager.Set("word", "bye", "Feature");
    }
}
