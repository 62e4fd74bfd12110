/*
 * Checks that saves follow a player between two devices and a cloud folder, and that neither old
 * copies, damaged files nor outages cost progress or coins. TwoDevices starts, plays and quits the
 * devices, while EditCloud and FolderSnapshot change the cloud or a device folder behind the
 * game's back. A running game looks into the same files, so direct changes to the database during
 * play take its lock first. The seeded test near the end mixes these acts at random, and the last
 * tests cover the database's delay and its encoding of values.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Core.Online.CloudSaves;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Services;
using Kestrane.Services.Cloud;
using Kestrane.Services.Purchases;

namespace Kestrane.Game.Tests.Core.Online.CloudSaves;

public class CloudSaveTests
{
    [Fact]
    public void Progress_and_coins_follow_the_player_and_only_the_latest_session_syncs()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        var user = AuthController.UserId;
        devices.Play(0, levels: 7).Seconds(3);

        Assert.Empty(devices.Start(1).Errors);
        // Device 1 has not played yet, so both the user and the progress must have come from the
        // cloud.
        Assert.Equal((user, (7, 7)), (AuthController.UserId, TwoDevices.Progress));
        CurrencyController.SetBalance(120);
        devices.Play(1, levels: 3).Seconds(3);

        // Device 0 still runs but is no longer the latest session, so it is told and stops
        // syncing.
        devices.On(0).Seconds(3).UntilSeen("Your game was saved elsewhere").Tap("OK");
        Assert.NotEmpty(devices.Play(0).LogOf("Not syncing files as this run is not the most recently signed in."));
        Assert.Empty(devices.Start(0).Errors);
        // The level that device 0 played unsynced is dropped: 7 + 1 = 8 gives way to the 7 + 3 =
        // 10 and the 120 coins of device 1.
        Assert.Equal((120, (10, 10)), (CurrencyController.GetBalance(), TwoDevices.Progress));
    }

    [Fact]
    public void A_new_device_that_began_offline_does_not_replace_the_clouds_progress()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        devices.Play(0, levels: 20);
        devices.Quit(0);
        // The clock is a day ahead, so device 1's save is the later one. One level saved later
        // must still not beat the 20 in the cloud.
        devices.Start(1, isOffline: true).Clock.Advance(TimeSpan.FromDays(1));
        devices.Play(1);
        devices.Start(1);
        Assert.Equal((20, 20), TwoDevices.Progress);
    }

    [Fact]
    public void Support_can_make_a_device_take_the_clouds_files_once()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        // The device notes 1 here, and the edit below raises the cloud's number to 2, which is
        // what makes the device take the cloud's files.
        SaveFileManager.Set(SaveMeta.KeyOverrideLocalSave, 1);
        devices.Play(0);
        devices.Quit(0);
        EditCloud(
            devices, player => (player["meta"]!["overrideLocalSave"]!["value"], player["diary"]!["noted"]!["value"]) = (2, 99));

        devices.Start(0);
        Assert.Equal(99, TwoDevices.Progress.Noted);
        devices.Quit(0);
        // The override number stays at 2, which the device has already followed, so the 55 must
        // not replace the 99.
        EditCloud(devices, player => player["diary"]!["noted"]!["value"] = 55);
        devices.Start(0);
        Assert.Equal(99, TwoDevices.Progress.Noted);
    }

    [Fact]
    public void What_support_restored_long_ago_is_not_restored_again_after_an_older_copy_of_the_cloud()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        SaveFileManager.Set(SaveMeta.KeyOverrideLocalSave, 1);
        // Taken with one level played and the override number still at 1.
        var before = PlayOn();
        EditCloud(devices, player => player["meta"]!["overrideLocalSave"]!["value"] = 2);
        devices.Start(0);
        // Taken with two levels played, after the device has followed the override of 2.
        var after = PlayOn();
        // Puts the cloud back to a copy that does not know of the override. The device then plays
        // its third level.
        before.Restore(devices.Cloud);
        devices.Start(0);
        PlayOn();
        // The copy with the override returns, holding two levels. Were it followed a second time,
        // progress would fall from 3 to 2.
        after.Restore(devices.Cloud);
        devices.Start(0);
        Assert.Equal((3, 3), TwoDevices.Progress);

        // Plays one level, gives the sync three seconds and quits before the copy, so no game
        // writes to the folder while it is read.
        FolderSnapshot PlayOn()
        {
            devices.Play(0).Seconds(3);
            devices.Quit(0);
            return FolderSnapshot.Take(devices.Cloud);
        }
    }

    [Fact]
    public void What_support_restores_while_the_game_runs_is_what_it_goes_on_with()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        SaveFileManager.Set(SaveMeta.KeyOverrideLocalSave, 1);
        devices.Play(0, levels: 40).Seconds(3);
        var stage = devices.Start(0).Until(() => StampCollectionManager.IsInitialized && BattlePassManager.IsInitialized);
        Gain("first", tier: 1);
        devices.Play(0).Seconds(3);
        JsonNode? earlier = null;
        // Used to read, not to change. The clone has no parent, which a node needs to be put into
        // another tree later on.
        EditCloud(devices, player => earlier = player.DeepClone());
        Gain("second", tier: 2);
        devices.Play(0, levels: 5).Seconds(3);

        EditCloud(devices, player =>
        {
            // The earlier state returns with a higher override number, so the running game has to
            // accept it although its own progress, 46, is further.
            earlier!["meta"]!["overrideLocalSave"]!["value"] = 2;
            player.ReplaceWith(earlier);
        });
        stage.UntilSeen("Your game was saved elsewhere").Tap("OK");
        // Gained after the notice but before the restart, so it belongs to the state that was
        // replaced and must be gone as well.
        Gain("third", tier: 3);
        devices.Play(0);
        devices.Start(0).Until(() => StampCollectionManager.IsInitialized && BattlePassManager.IsInitialized);
        // 40 levels and the one after the first gain make 41. The 5 played before the restore and
        // the one after it do not count.
        Assert.Equal((41, 41), TwoDevices.Progress);
        Assert.Equal(["first"], StampCollectionUserData.CollectedCards);
        Assert.Equal([1], BattlePassUserData.ClaimedFreeTiers);

        static void Gain(string card, int tier)
        {
            StampCollectionUserData.CollectedCards.Add(card);
            BattlePassUserData.ClaimedFreeTiers.Add(tier);
        }
    }

    [Fact]
    public void A_cloud_that_is_deleted_is_filled_again_and_a_new_device_finds_the_player()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        devices.Play(0, levels: 5).Seconds(3);
        // Held while the files go, so that no running game reads or writes a half-deleted cloud.
        // The lock's name does not end in .json, so the loop leaves it alone.
        using (Lock(devices.Database + ".lock"))
        {
            foreach (var file in Directory.GetFiles(devices.Cloud, "*.json"))
                SafeFile.Delete(file);
        }
        // An empty cloud is no newer save from elsewhere, so the notice must not appear.
        Assert.False(devices.On(0).Seconds(3).Sees("Your game was saved elsewhere"));
        devices.Play(0).Seconds(3);
        devices.Start(1);
        Assert.Equal((6, 6), TwoDevices.Progress);
    }

    [Fact]
    public void The_cloud_does_not_undo_the_import_of_another_player()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        devices.Play(0, levels: 3).Seconds(3);
        // Copies the player's saves at level 3 out of the cloud into the file that the import
        // reads. The cloud itself is written back with the same content.
        EditCloud(devices, player => File.WriteAllText(
            Path.Combine(devices.FolderOf(0), "import.json"), player.ToJsonString()));
        devices.Play(0, levels: 30).Seconds(3);

        DebugOptions.Current.Single(option => option.Name == "Load import.json and quit").Run();
        devices.Start(0);
        // The import goes back from 33 levels to 3, and the further progress in the cloud must not
        // undo it at the next start.
        Assert.Equal((3, 3), TwoDevices.Progress);
    }

    [Theory]
    [InlineData("an older cloud")]
    [InlineData("an older device")]
    public void What_one_place_has_lost_comes_back_from_the_other(string loss)
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        devices.Play(0, levels: 5).Seconds(3);
        var folder = loss.EndsWith("device") ? devices.FolderOf(0) : devices.Cloud;
        var copy = FolderSnapshot.Take(folder);
        // Begins another session after the copy was taken, so the cloud restored later knows
        // nothing of it.
        if (loss.EndsWith("cloud"))
            devices.Start(0);
        devices.Play(0, levels: 4).Seconds(3);
        devices.Quit(0);

        copy.Restore(folder);
        // Device 0 goes first: with an older cloud it alone holds the 9 levels, and device 1 can
        // get them only once they are uploaded.
        foreach (var device in (int[])[0, 1])
        {
            devices.Start(device).Seconds(3);
            Assert.Equal((9, 9), TwoDevices.Progress);
            devices.Quit(device);
        }
    }

    [Theory]
    [InlineData("%(46)%%(46)%%(47)%escaped", """{ "a": { "__type": "Int32", "value": 1 } }""")]
    [InlineData("diary", """{ "noted": 5 }""")]
    public void A_damaged_cloud_is_refused_and_the_game_goes_on_with_its_own_saves(string name, string content)
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        devices.Play(0, levels: 4);
        devices.Quit(0);
        // Puts in either a name with escaped characters or an entry whose value lacks the usual
        // wrapper with "value". The synced level of 9 makes this cloud look further than the
        // device's 4, so it would win if it were accepted.
        EditCloud(devices, player => (player[name], player["meta"]!["syncedLevel"]!["value"]) = (JsonNode.Parse(content), 9));

        // Refusing is reported as one error and does not stop the start.
        Assert.Single(devices.Start(0).Expect("The cloud's saves are refused").Errors);
        Assert.Equal((4, 4), TwoDevices.Progress);
    }

    [Fact]
    public void Links_in_the_cloud_folder_lead_the_game_to_no_file_of_the_player()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        devices.Quit(0);
        // A link cannot be created where a file already exists, so the database makes room first.
        SafeFile.Delete(devices.Database);
        var letter = Path.Combine(devices.FolderOf(1), "letter.json");
        File.WriteAllText(letter, "{ \"dear\": 1 }");
        // The names cover files that the game writes and one that it reads, so the letter could be
        // overwritten or its text taken into the database.
        foreach (var name in (string[])["accounts.json.new", "database-local.json", "database-local.json.backup.new"])
            File.CreateSymbolicLink(Path.Combine(devices.Cloud, name), letter);

        devices.Start(0);
        devices.Play(0, levels: 4).Seconds(3);
        Assert.Equal("{ \"dear\": 1 }", File.ReadAllText(letter));
        Assert.DoesNotContain("dear", File.ReadAllText(devices.Database));
    }

    [Fact]
    public async Task A_link_that_comes_while_the_cloud_is_read_leads_to_no_file_of_the_player()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "No file keeps its reader waiting there.");
        using var stage = Stage.Start().Expect("database-trial.json");
        var path = Path.Combine(Directory.CreateDirectory(LocalServices.Current.CloudPath).FullName, "database-trial.json");
        var letter = Path.Combine(stage.DataFolder, "letter.json");
        File.WriteAllText(letter, "{ \"dear\": 1 }");
        // A named pipe keeps its reader waiting until somebody opens it for writing, which gives
        // the test a moment in the middle of a read.
        Process.Start("mkfifo", path).WaitForExit();

        var reading = RealtimeDatabase.At("trial").Get("dear");
        using (var pipe = new FileStream(path, FileMode.Open, FileAccess.Write)) // Waits for the reader.
        {
            // The link appears when the read has already begun, so a check made before it would
            // not have seen it.
            File.CreateSymbolicLink(path + ".backup", letter);
            // The lone brace is no complete JSON. The read of the main file fails, and the backup,
            // now a link, must not be used in its place.
            pipe.Write("{"u8);
        }
        await Assert.ThrowsAsync<IOException>(() => reading);
    }

    [Fact]
    public void What_no_device_can_store_again_keeps_no_save_out_of_the_cloud()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        devices.Quit(0);
        var accounts = Path.Combine(devices.Cloud, "accounts.json");
        var tree = JsonNode.Parse(File.ReadAllText(accounts))!;
        // Adds an account with a slash in its user ID beside the real one. It must not keep the
        // other accounts from being stored.
        tree["older"] =
            JsonNode.Parse("""{ "UserId": "a/b", "CreationTimestamp": 5, "LastSignInTimestamp": 5, "Providers": [] }""");
        File.WriteAllText(accounts, tree.ToJsonString());
        // Half of a surrogate pair can be written as an escape in JSON but is no valid text by
        // itself, so it cannot be encoded again.
        File.WriteAllText(devices.Database, """{ "half a character": "\ud800" }""");

        devices.Start(0).Expect("database-local.json");
        devices.Play(0, levels: 4).Seconds(3);
        devices.Start(1);
        Assert.Equal((4, 4), TwoDevices.Progress);
    }

    [Fact]
    public void A_cloud_that_fails_for_a_while_costs_no_save_and_has_them_all_when_it_is_back()
    {
        using var devices = new TwoDevices();
        var stage = devices.Start(0).Expect("database-local.json");
        // Kept from before any level is played. After the repair, the two levels can therefore
        // come only from device 0 sending them again.
        var cloud = File.ReadAllBytes(devices.Database);
        File.WriteAllText(devices.Database, "{ broken");
        // The backup is broken too, or the database could be read from it and nothing would fail.
        File.WriteAllText(devices.Database + ".backup", "{ broken");
        stage.Seconds(3);
        devices.Play(0, levels: 2).Seconds(9);
        using (Lock(devices.Database + ".lock"))
            File.WriteAllBytes(devices.Database, cloud);
        stage.Seconds(3);
        devices.Start(1);
        Assert.Equal((2, 2), TwoDevices.Progress);
        // Started offline, so the levels must come from the device's own saves.
        devices.Start(0, isOffline: true);
        Assert.Equal((2, 2), TwoDevices.Progress);
    }

    [Fact]
    public void Who_is_signed_in_late_is_told_that_their_game_lies_in_the_cloud()
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        devices.Play(0, levels: 5);
        devices.Quit(0);
        // Signing in takes 12 seconds here, so the game starts with nobody signed in and finds the
        // cloud's saves while it runs.
        File.WriteAllText(Path.Combine(devices.FolderOf(1), "local-services.json"), """{ "Accounts": { "Delay": 12 } }""");
        devices.Start(1).Expect("Nobody was signed in").UntilSeen("Your game was saved elsewhere");
        devices.Start(1);
        Assert.Equal((5, 5), TwoDevices.Progress);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_device_that_was_started_before_the_cloud_folder_arrived_joins_the_player(bool isRunning)
    {
        using var devices = new TwoDevices();
        devices.Start(0);
        devices.Play(0, levels: 5);
        devices.Quit(0);
        // Keeps the cloud in memory, so that it can arrive later as if a tool had synchronised it.
        var arriving = Directory.GetFiles(devices.Cloud, "*.json").ToDictionary(file => file, File.ReadAllBytes);
        Directory.Delete(devices.Cloud, recursive: true);
        // Without the old cloud, device 1 starts as a new player and creates the folder again,
        // which the lock below needs.
        devices.Start(1, day: 1);
        devices.Buy(1, "word.coins.199");
        devices.Quit(1);
        if (isRunning)
            devices.Start(1, day: 1);
        // Replaces the files in one turn, so a game that is running sees either its own cloud or
        // the arrived one, not a mixture.
        using (Lock(devices.Database + ".lock"))
        {
            foreach (var (file, content) in arriving)
                File.WriteAllBytes(file, content);
        }
        if (!isRunning)
            devices.Start(1, day: 1);
        devices.On(1).UntilSeen("Your game was saved elsewhere");
        devices.Start(1);
        // The levels come from device 0 and the coins from both: 480 to start with and 240 from
        // the pack bought on device 1.
        Assert.Equal(((5, 5), 480 + 240), (TwoDevices.Progress, CurrencyController.GetBalance()));
        devices.Quit(1);

        // Only one of them has noted that they belong together.
        SafeFile.Delete(Path.Combine(devices.Cloud, "accounts.json"));
        // Starting device 0 at both ends shows that what it takes over from device 1 lasts, and
        // that the pack is not credited again.
        foreach (var device in (int[])[0, 1, 0])
        {
            devices.Start(device);
            Assert.Equal(((5, 5), 480 + 240), (TwoDevices.Progress, CurrencyController.GetBalance()));
            devices.Quit(device);
        }
        devices.Start(0);
        Assert.Single(StoreService.Receipts);
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void In_any_order_of_acts_the_furthest_progress_stays_and_nothing_is_lost_or_paid_twice(int seed)
    {
        using var devices = new TwoDevices();
        // The seed decides the whole order of acts, so a failing case can be repeated with its
        // number.
        var random = new Rng((ulong)seed);
        var (furthest, bought) = (0, 0);
        Agree(devices);
        var place = (string[])[devices.Cloud, devices.FolderOf(0), devices.FolderOf(1)];
        var lost = place[random.Range(0, 3)];
        // Taken when the devices agree and nothing is played yet; putting it back later therefore
        // loses everything that this place has gained.
        var copy = FolderSnapshot.Take(lost);
        for (var step = 0; step < 20; step++)
        {
            // Halfway through, the two devices and the cloud are brought level before one of them
            // loses its gains, since otherwise the lost place might hold the only copy.
            if (step == 10)
            {
                Agree(devices);
                copy.Restore(lost); // The other two hold all of it.
            }
            var device = random.Range(0, 2);
            // One start in three is offline, and the clock may be up to 300 days off in either
            // direction, so dates cannot tell which save is further.
            if (!devices.IsRunning(device))
                devices.Start(device, isOffline: random.Range(0, 3) == 0, day: random.Range(-300, 300));
            else
                bought += Act(devices, device, random);
            // Read only while the device runs, as Prefs speaks for the running game. A device that
            // Act has quit or killed adds nothing here.
            if (devices.IsRunning(device))
                furthest = Math.Max(furthest, Prefs.UnlockedLevel);
        }
        Agree(devices);
        // The query runs as Assert.All walks through it, so device 0 is started and read before
        // device 1. Walking through it again would start them anew.
        var ends = new[] { 0, 1 }.Select(device =>
        {
            devices.Start(device).Seconds(3);
            return (TwoDevices.Progress, Balance, Stars);
        });
        // Claims, spending and stars cancel out in Balance and Stars, so the bought packs are what
        // moves the result: with two of them, 480 + 2 * 240 = 960.
        Assert.All(ends, end => Assert.Equal(((furthest, furthest), 480 + 240 * bought, 0), end));
    }

    [Fact]
    public void A_slow_database_answers_when_its_delay_has_passed()
    {
        using var stage = StartStage.Open(services: "\"Database\": { \"Delay\": 2 }");
        var reading = RealtimeDatabase.At("trial").Get("saves");
        stage.Seconds(1);
        Assert.False(reading.IsCompleted);
        // 1 + 1.5 seconds is past the delay of 2, while the first check came before it.
        stage.Seconds(1.5);
        Assert.True(reading.IsCompletedSuccessfully);
    }

    [Fact]
    public async Task Every_value_comes_back_from_the_database_as_it_was()
    {
        // Holds values that are easily lost on the way. An odd number such as the one in ticks has
        // no exact double, as doubles of that size lie 128 apart, while round is a multiple of
        // 128. The strings and keys with underscores or percent signs look like encoded ones
        // already and must still come back unchanged.
        var json = """
            {"a.b":1.5,"list":[],"map":{},"ticks":639080064000000001,"round":639080064000000000,"debt":-639080064000000001,
            "small":-1.5,"nick":"_123","odd":"_[]_","none":null,"_5":[12,"a/b",[]],"%(46)%":true,"":1}
            """.ReplaceLineEndings("");
        using var stage = Stage.Start();
        var (changed, encoded) = RTDBUtils.SanitizeJson(json, replaceKeys: true);
        // Fractions, empty containers and the long number become marked strings, and the dot in a
        // key is escaped.
        Assert.StartsWith("""{"a%(46)%b":"_1.5","list":"_[]_","map":"_{}_","ticks":"_639080064000000001",""", encoded);
        Assert.Contains("a.b", changed);

        var database = RealtimeDatabase.At("trial");
        var writing = database.Update(["saves"], new Dictionary<string, string?> { ["file"] = encoded }, _ => true);
        // Read before the write is awaited, so a read that is asked for after a write has to see
        // its result.
        Assert.Equal(json, RTDBUtils.DictionaryToJson(await database.Get("saves", "file")));
        Assert.True(await writing);
    }

    [Fact]
    public void A_key_without_quotes_is_a_number_for_the_database_too()
    {
        var (changed, encoded) = RTDBUtils.SanitizeJson("""{5:true, "a": [{ 1.5 : "{7:" }], b:{}}""", replaceKeys: true);
        // Number keys get an underscore, and the dot in 1.5 is escaped. The b is merely quoted,
        // and the text {7: stays as it is because it lies inside a string.
        Assert.Equal("""{"_5":true,"a":[{"_1%(46)%5":"{7:"}],"b":"_{}_"}""", encoded);
        // Lists the keys that had to be replaced, in their old form; b is not among them.
        Assert.Equal(["5", "1.5"], changed);
        Assert.Equal("""{"5":true,"a":[{"1.5":"{7:"}],"b":{}}""", RTDBUtils.DictionaryToJson(JsonNode.Parse(encoded)));
    }

    /// <summary>An order takes about a second. For a thorough run set CLOUD_ORDERS to 500.</summary>
    public static TheoryData<int> Seeds() =>
        [.. Enumerable.Range(1, int.TryParse(Environment.GetEnvironmentVariable("CLOUD_ORDERS"), out var count) ? count : 8)];

    /// <summary>
    /// Brings both devices and the cloud to the same state. Device 0 goes twice: first it hands
    /// over its saves, device 1 then adds its own, and the last start brings those back to device
    /// 0.
    /// </summary>
    static void Agree(TwoDevices devices)
    {
        foreach (var device in (int[])[0, 1, 0])
        {
            devices.Start(device).Seconds(3);
            devices.Quit(device);
        }
    }

    // What is left of the coins when all that was claimed and spent in the same saves is undone.
    static int Balance =>
        CurrencyController.GetBalance() - 50 * QVPrefs.GetInt("claimed") + 30 * SaveFileManager.Get("spent", 0, "diary");

    /// <summary>
    /// Comes to 0 if no save was torn apart: stars at hand, less 3 for each noted gift, plus the
    /// cost of the tasks no longer open. Two gifts and a task for 1 star give 5 - 6 + 1 = 0.
    /// </summary>
    static int Stars =>
        StarManager.Instance.Stars - 3 * SaveFileManager.Get("starred", 0, "diary")
            + Room.tasks.Except(RoomManager.GetOpenTasks(Room)).Sum(task => task.starCost);

    static RoomData Room => RoomManager.Instance.GetRoomData(RoomManager.DefaultRoom)!;

    /// <returns>How many coin packs were bought.</returns>
    static int Act(TwoDevices devices, int device, Rng random)
    {
        var stage = devices.On(device);
        stage.Clock.Advance(TimeSpan.FromMinutes(random.Range(0, 90))); // The two clocks drift apart.
        // The upper bound is exclusive. Numbers 8 and 9 play levels, as do 3 while offline and 7
        // when no task is open.
        switch (random.Range(0, 10))
        {
            case 0:
                devices.Kill(device);
                break;
            case 1:
                devices.Quit(device);
                break;
            case 2:
                LocalServices.Current.Offline = !LocalServices.Current.Offline;
                stage.Seconds(3);
                break;
            case 3 when !LocalServices.Current.Offline:
                devices.Buy(device, "word.coins.199");
                return 1;
            case 4:
                // The counter and the coins change in one transaction. If a save kept just one of
                // them, Balance would be off by 50; the cases below work alike with 30 coins and 3
                // stars.
                SaveTransaction.Run(() =>
                {
                    QVPrefs.Increment("claimed");
                    CurrencyController.CreditBalance(50);
                });
                break;
            case 5:
                SaveTransaction.Run(() =>
                {
                    SaveFileManager.Set("spent", SaveFileManager.Get("spent", 0, "diary") + 1, "diary");
                    CurrencyController.DebitBalance(30);
                });
                break;
            case 6:
                SaveTransaction.Run(() =>
                {
                    SaveFileManager.Set("starred", SaveFileManager.Get("starred", 0, "diary") + 1, "diary");
                    StarManager.Instance.AddStars(3);
                });
                break;
            case 7 when RoomManager.GetOpenTasks(Room) is [var next, ..]:
                // Needs no counter, because Stars finds the price through the list of open tasks.
                SaveTransaction.Run(() => RoomManager.Instance.BuyTask(Room, next));
                break;
            default:
                devices.Play(device, random.Range(1, 4)).Seconds(random.Range(0, 3));
                break;
        }
        return 0;
    }

    /// <summary>
    /// Changes the saves of the first player in the cloud under the database's lock, from reading
    /// to writing, so that no game's write falls in between. The database must exist and hold the
    /// player meant as its first entry.
    /// </summary>
    static void EditCloud(TwoDevices devices, Action<JsonNode> edit)
    {
        using var turn = Lock(devices.Database + ".lock");
        var tree = JsonNode.Parse(File.ReadAllText(devices.Database))!;
        edit(tree["saves"]![0]!);
        File.WriteAllText(devices.Database, tree.ToJsonString());
    }

    // The running games look into the cloud, too.
    static FileStream Lock(string path)
    {
        // Tries again every 5 milliseconds while another holder has the file open, and the caller
        // lets go by disposing the stream. The folder has to exist, as a missing one raises an
        // IOException too and the loop would keep waiting.
        while (true)
        {
            try
            {
                return File.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(5);
            }
        }
    }
}
