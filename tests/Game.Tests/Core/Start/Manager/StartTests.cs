/*
 * Follows the game from its first loading stage to a playable level, and through the ways a start
 * can go wrong: services that are slow or fail, a missing network, full or damaged storage, and
 * unanswered consent. Configuration and services are given as JSON fragments before the start; a
 * test can also halt at a LoadingStage and change the manager or LocalServices from there on.
 * Results are read from the screen, from the event journal and from the log, where LogOf gives
 * what follows a prefix and Errors holds the errors. A start ends at "Level 1", at a message that
 * blocks the way, or with the game quitting.
 */
using System.Text;
using Kestrane.Game.App;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Tests.Core.Start.Manager;

public class StartTests
{
    /// <summary>
    /// The stages in the order in which they must be logged. The comparison covers the whole list,
    /// so a stage that is added, dropped or moved must be changed here too.
    /// </summary>
    const string Stages =
        "GameManagerInit FirebaseDeps RemoteConfig ConnectionCheck Ump TrackingPrompt VersionCheck AssetBundleInit AuthCheck "
        + "LoadSaveData LoadMainScene AttributionPartnerInit SignInPrompt EnterMainScene AdManagerInit SetIOSSpotlight "
        + "EndOfStartup";

    [Fact]
    public void The_game_starts_stage_by_stage_and_opens_on_a_level()
    {
        // The delay of 2 keeps the loading screen up long enough for all its states, from no dot
        // to three, to be seen in turn.
        using var stage = StartStage.Open(services: "\"Configuration\": { \"Delay\": 2 }");
        stage.UntilSeen("Loading").UntilSeen("Loading.").UntilSeen("Loading..").UntilSeen("Loading...");
        Assert.True(stage.Sees("v1.0"));
        stage.UntilSeen("Level 1").ReadsWell();

        Assert.Equal(Stages.Split(' '), stage.LogOf("Current stage: "));
        Assert.Equal(2500, QVGameManager.Instance.Levels.Count);
        // Only the first twelve characters are compared, which are the first three experiments;
        // others may follow.
        Assert.Equal("_A_1_B_1_C_0", QVGameManager.Rconfig[..12]);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_frozen_game_is_reported_and_counted()
    {
        using var stage = StartStage.Open().UntilSeen("Level 1");
        // Four seconds pass on the clock without a single frame, which is how a frozen game looks
        // to its watcher.
        stage.Clock.Advance(TimeSpan.FromSeconds(4));
        // No frame runs here, so the report must come from outside the frame loop. That takes real
        // time, hence the wait of up to 20 seconds.
        Assert.True(SpinWait.SpinUntil(() => stage.Errors.Any(), TimeSpan.FromSeconds(20)));
        Assert.StartsWith("[ANR] ", Assert.Single(stage.Errors));
        // The freeze is reported at once but counted only when the next frame runs.
        Assert.Equal(0, DeviceInfo.DetectedANRs);
        stage.Frames();
        // The first number is the total. The second counts what is new since the last reading, so
        // it falls from 1 to 0 on the second call.
        Assert.Equal("_1_1", StartupTracking.GetANRInfo());
        Assert.Equal("_1_0", StartupTracking.GetANRInfo());
    }

    [Fact]
    public void There_is_room_for_every_tip()
    {
        using var stage = StartStage.Open(services: "\"Configuration\": { \"Delay\": 9 }");
        stage.UntilSeen("Loading");
        // AnswerTo gives null for a tip that is no riddle, and OfType drops those. Both tips and
        // answers must fit, since either can stand in the same text field.
        foreach (var tip in LoadingTips.All.Concat(LoadingTips.All.Select(LoadingTips.AnswerTo).OfType<string>()))
        {
            Find.First<LoadingDisplay>()!.TipText.Text = tip;
            stage.ReadsWell();
        }
    }

    [Fact]
    public void A_tap_answers_a_riddle_and_the_next_shows_another_tip()
    {
        using var stage = StartStage.Open(services: "\"Configuration\": { \"Delay\": 9 }").UntilSeen("Loading");
        var tip = Find.First<LoadingDisplay>()!.TipText;
        // The tip shown at the start may be any of them, so a known riddle is set to make the
        // first tap predictable.
        tip.Text = LoadingTips.All.Single(each => each.StartsWith("What starts with T"));

        Assert.True(stage.Tap("Tip").Sees("A TEAPOT, with tea in it!"));
        // The answer is on display now, so the second tap must replace it with a text from the
        // list of tips.
        stage.Seconds(0.5).Tap("Tip");
        Assert.Contains(tip.Text, LoadingTips.All);
    }

    /// <summary>
    /// One service fails or is late in each row, and the player must still reach a level, with one
    /// error at most. The expected messages cover all rows together, so a row need not produce
    /// them.
    /// </summary>
    [Theory]
    [InlineData("\"Offline\": true")]
    [InlineData("\"Dependencies\": { \"Fails\": true }")]
    [InlineData("\"Consent\": { \"Fails\": true }")]
    [InlineData("\"Consent\": { \"Delay\": 9 }")]
    [InlineData("\"Attribution\": { \"Fails\": true }")]
    public void The_player_gets_home_whatever_service_fails(string services)
    {
        using var stage = StartStage.Open(services: services);
        stage.Expect("Could not resolve all Firebase dependencies", "UMP stage timed out");
        stage.UntilSeen("Level 1").Seconds(1);
        Assert.InRange(stage.Errors.Count(), 0, 1);
    }

    /// <summary>
    /// Each row is a different refusal with a message of its own, but all of them end in the status
    /// Failed and still lead to a level. The message must be logged exactly once in the run.
    /// </summary>
    [Theory]
    [InlineData("Fails", "Remote Config fetch failed for unknown reason")]
    [InlineData("Throttled", "Remote config fetch throttled until ")]
    [InlineData("Pending", "Latest Fetch call still pending.")]
    public void Without_remote_values_the_built_in_ones_apply(string answer, string message)
    {
        using var stage = StartStage.Open(services: $"\"Configuration\": {{ \"{answer}\": true }}").UntilSeen("Level 1");
        stage.Expect("Failed fetching remote config", "restart remote config fetch", message);
        Assert.Single(stage.LogOf(message));
        Assert.Equal(RemoteConfigStatus.Failed, QVGameManager.Instance.RemoteConfigInitialized);
    }

    [Fact]
    public void The_player_gets_home_where_nothing_can_be_stored()
    {
        // The folder is placed below the test assembly, which is a file. No folder can be created
        // there, whatever rights the test runs with.
        using var stage = Stage.Start(() => GameStart.Open(), dataFolder: typeof(StartTests).Assembly.Location + "/no folder");
        // The errors contain the path, so the assembly's file name is enough to recognise them.
        stage.Expect("Kestrane.Game.Tests.dll");
        stage.UntilSeen("Level 1");
    }

    [Fact]
    public void An_answer_that_comes_too_late_changes_nothing()
    {
        // The answer comes after 9 seconds and the stage gives up after 8, so startup has moved on
        // when it arrives.
        using var stage = StartStage.Open(services: "\"Dependencies\": { \"Delay\": 9 }").Expect("FirebaseDeps timed out");
        stage.UntilStage(LoadingStage.ConnectionCheck);
        Assert.Single(stage.Errors, line => line.StartsWith("[Startup] FirebaseDeps timed out after 8.0s."));

        stage.UntilSeen("Level 1").Seconds(1);
        Assert.Single(stage.LogOf("[Startup] Firebase dependency callback arrived after"));
        // The late callback is logged but not acted on: the game stays in offline mode for this
        // run.
        Assert.True(QVGameManager.Instance.IsOfflineMode);
    }

    /// <summary>
    /// The failed sign-in costs a single startup error and does not keep the player from the level.
    /// </summary>
    [Fact]
    public void A_player_who_cannot_sign_in_plays_with_the_saves_of_this_device()
    {
        using var stage = StartStage.Open(
            "\"SaveConfig\": { \"mode\": 1, \"saveEndpoint\": \"afar\" }", "\"Accounts\": { \"Fails\": true }");
        stage.Expect("The service fails", "Nobody was signed in");
        stage.UntilSeen("Level 1");
        Assert.Single(stage.Errors, line => line.StartsWith("[Startup] Nobody was signed in"));
    }

    [Fact]
    public void Where_cloud_saves_are_read_only_the_device_keeps_its_own()
    {
        using var stage = StartStage.Open("\"SaveConfig\": { \"mode\": 2 }").UntilSeen("Level 1");
        SaveFileManager.Set("claimed", true, "rewards");
        stage.Restart().UntilSeen("Level 1");
        // The default passed here is false, so true can only have been read from what the device
        // stored before the restart.
        Assert.True(SaveFileManager.Get("claimed", false, "rewards"));
    }

    [Fact]
    public void The_loading_screen_waits_for_jobs()
    {
        // The job is handed in at VersionCheck, well before EnterMainScene, the stage at which the
        // start waits for it.
        using var stage = StartStage.Open().UntilStage(LoadingStage.VersionCheck);
        var job = new TaskCompletionSource();
        QVGameManager.Instance.WaitFor(job.Task);
        stage.UntilStage(LoadingStage.EnterMainScene).Seconds(2);
        // Two seconds later the stage is unchanged and no level is seen, so it is the job that
        // holds the start up, and completing it lets the start go on.
        Assert.Equal((LoadingStage.EnterMainScene, false), (QVGameManager.Instance.LoadingStage, stage.Sees("Level 1")));
        job.SetResult();
        stage.UntilSeen("Level 1");
    }

    [Fact]
    public void A_late_sign_in_listener_is_still_called()
    {
        using var stage = StartStage.Open("\"SaveConfig\": { \"mode\": 1, \"saveEndpoint\": \"afar\" }");
        List<(bool, SignInMethod)> heard = [];
        stage.UntilStage(LoadingStage.VersionCheck);
        AuthController.OnSignIn += Hear;
        Assert.Empty(heard);
        stage.UntilSeen("Level 1");
        // This second subscription comes after the sign-in and is answered at once, with no frame
        // in between. Two entries in total mean that only the new listener was called: had the
        // earlier one been told again, there would be three.
        AuthController.OnSignIn += Hear;
        Assert.Equal([(true, SignInMethod.Anonymous), (true, SignInMethod.Anonymous)], heard);

        void Hear(bool success, SignInMethod method) => heard.Add((success, method));
    }

    [Fact]
    public void Without_offline_mode_a_missing_network_shows_an_error()
    {
        using var stage = StartStage.Open(services: "\"Offline\": true").UntilStage(LoadingStage.RemoteConfig);
        // Set before the start reaches ConnectionCheck, where the missing network is then treated
        // as an error instead of a reason to play offline.
        QVGameManager.Instance.AllowOfflineMode = false;
        stage.UntilSeen("Please try again! \nError Code: 1001100").ReadsWell().Tap("QUIT").Frames();
        Assert.True(stage.Game.HasQuit);
    }

    [Fact]
    public void A_connection_that_times_out_shows_its_error_code()
    {
        // With both the configuration and the internet check failing, the start stays in
        // ConnectionCheck until its time runs out, though the device counts as online.
        using var stage = StartStage.Open(services: "\"Configuration\": { \"Fails\": true }, \"Internet\": { \"Fails\": true }");
        stage.Expect("Remote Config fetch failed", "Failed fetching remote config", "restart remote config fetch");
        stage.UntilStage(LoadingStage.ConnectionCheck);
        QVGameManager.Instance.AllowOfflineMode = false;
        // The network is taken away only in the last moment before the timeout. A frame of 0.1
        // seconds then carries the elapsed time from just above 9.95 past 10, and the code must be
        // the timeout's, which differs in its last digit from that of a missing network.
        stage.Until(() => QVGameManager.Instance.TimeElapsed[(int)LoadingStage.ConnectionCheck] > 9.95f);
        LocalServices.Current.Offline = true;
        stage.FrameSeconds = 0.1;
        stage.UntilSeen("Please try again! \nError Code: 1001101");
    }

    /// <summary>
    /// Only the query is noted: the path and the part after # are left out. A text without a query
    /// leaves the parameters empty, so nothing may be logged.
    /// </summary>
    [Theory]
    [InlineData("https://kestrane.example/play?gift=3#shop", "?gift=3")]
    [InlineData("no link")]
    public void A_link_that_opens_the_game_is_noted(string link, params string[] parameters)
    {
        using var stage = StartStage.Open(options: options => options with { Link = link }).UntilSeen("Level 1");
        Assert.Equal(parameters, stage.LogOf("Dynamic Link parameters: "));
    }

    [Fact]
    public void A_version_that_is_too_old_leads_to_the_store_and_no_further()
    {
        // The game is version 1.0, so a required 1.1 makes it too old.
        using var stage = StartStage.Open("\"forceUpdateVersion\": 1.1");
        stage.UntilSeen("Update required").Tap("Update").Seconds(1).Tap("Update help").Seconds(1);
        Assert.Equal(["Store.html", "UpdateHelp.html"], stage.Host.OpenedAddresses.Select(Path.GetFileName));
        // Visiting both pages does not open the way into the game: the message is still there
        // afterwards.
        Assert.True(stage.Sees("Update required"));
    }

    [Fact]
    public void Without_room_for_saves_the_player_is_told_and_the_game_ends()
    {
        // No disk has this much free space, so the check fails on every machine.
        using var stage = StartStage.Open($"\"MinimumSpace\": \"{long.MaxValue}\"");
        stage.UntilSeen("Not enough space").Tap("OK").Frames();
        Assert.True(stage.Game.HasQuit);
        Assert.Single(EventJournal.Recent, sent => sent.Name == "not_enough_storage");
    }

    [Fact]
    public void A_slow_start_is_reported_once_and_early_events_wait_for_the_configuration()
    {
        using var stage = StartStage.Open(services: "\"Configuration\": { \"Delay\": 35 }").UntilStage(LoadingStage.RemoteConfig);
        // The event is handed in while the configuration is still being fetched, so it must be
        // held back.
        QVGameManager.Instance.HoldEvent(new() { counter = "early" }, "Rating");
        stage.Seconds(34);
        // 34 of the 35 seconds are over. The slow start has been reported by itself, and the held
        // event is still waiting.
        Assert.Equal(["delayed_startup"], EventJournal.Recent.Select(sent => sent.Name));

        stage.UntilSeen("Level 1");
        // The held event follows once the configuration is there. Take(2) leaves room for later
        // events of the normal start.
        Assert.Equal(["delayed_startup", "Rating"], EventJournal.Recent.Select(sent => sent.Name).Take(2));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Setting an earlier stage does not throw: the value is kept and one error names the stage
    /// that was refused.
    /// </summary>
    [Fact]
    public void A_stage_that_was_left_cannot_be_entered_again()
    {
        using var stage = StartStage.Open().UntilStage(LoadingStage.EndOfStartup).Expect("Tried to reset LoadingStage");
        QVGameManager.Instance.LoadingStage = LoadingStage.RemoteConfig;
        Assert.Equal(LoadingStage.EndOfStartup, QVGameManager.Instance.LoadingStage);
        Assert.Single(stage.Errors, line => line == "Tried to reset LoadingStage to an already-complete value: RemoteConfig!");
    }

    [Theory]
    [InlineData("\"Consent\": { \"Delay\": 15 }")]
    [InlineData("\"Consent\": { \"Fails\": true }")]
    [InlineData("\"ConsentForm\": { \"Fails\": true }")]
    public void Ads_wait_for_a_late_or_failed_consent_request_and_start_with_its_answer(string services)
    {
        // Forgetting the stored consent before the start makes the game ask for it.
        using var stage = StartStage.Open(services: services, prepare: ConsentService.Forget);
        stage.Expect("Failed to load consent form", "UMP stage timed out");
        // Neither Escape nor 25 more seconds may count as an answer, so the ads must still be off.
        stage.UntilStage(LoadingStage.EndOfStartup).Seconds(1).Press(Key.Escape).Seconds(25);
        Assert.False(GameAdManager.Instance.IsAdSDKInitialized);

        // The services work again from here on, and the running game must ask once more by itself.
        // The higher frame limit leaves time for that.
        LocalServices.Current.Consent = LocalServices.Current.ConsentForm = new();
        stage.UntilSeen("Allow both", frames: 4000).Seconds(1).Tap("Allow both").Until(
            () => GameAdManager.Instance.IsAdSDKInitialized);
    }

    [Fact]
    public void The_consent_window_stays_open_while_startup_continues()
    {
        // Started this way, the game has no consent stored yet, so the question appears without
        // ConsentService.Forget.
        using var stage = Stage.Start(() => GameStart.Open());
        stage.UntilSeen("Allow nothing").UntilSeen("Level 1");
        // The window must be drawn above the loading screen, or it would be hidden while the start
        // goes on behind it.
        Assert.True(OrderOf<ConsentWindow>() > OrderOf<LoadingDisplay>());
        stage.Seconds(1).ReadsWell();
        stage.Seconds(20);
        Assert.False(GameAdManager.Instance.IsAdSDKInitialized);
        stage.Tap(Find.First<Toggle>()!.Node).Tap("Allow only this").Seconds(0.2);

        Assert.False(stage.Sees("Allow nothing"));
        // One digit for each vendor: the one whose toggle was tapped is allowed, the other is not.
        Assert.Equal("10", Preferences.GetString("IABTCF_VendorConsents"));
        stage.Until(() => GameAdManager.Instance.IsAdSDKInitialized);
        Assert.Empty(stage.Errors);
        // The answer is stored, so the next start does not ask again.
        Assert.False(stage.Restart().UntilSeen("Level 1").Sees("Allow nothing"));

        static int OrderOf<T>()
            where T : Component =>
            Find.First<T>()!.Node.GetAbove<Canvas>()!.DrawOrder;
    }

    [Fact]
    public void What_the_player_changed_is_there_the_next_day()
    {
        using var stage = StartStage.Open();
        stage.UntilSeen("Level 1").Seconds(1).Tap("Gear").Seconds(0.5);
        stage.Drag("Loudness", "Volume");
        Assert.True(QVGameManager.Instance.IsFirstSession);
        // The three days are stored as a preference and take effect at the restart below.
        QVPrefs.SetInt("AdvancedDays", 3);

        stage.Restart().UntilSeen("Level 1");
        Assert.Equal(0, Mixer.Current.Volume);
        Assert.False(QVGameManager.Instance.IsFirstSession);
        // An exact comparison works only because the clock stands still between the two reads.
        Assert.Equal(Time.UtcNow.AddDays(3), QVGameManager.GetUtcNow());
    }

    [Fact]
    public void Damaged_saves_are_reported_and_left_alone()
    {
        using var stage = StartStage.Open().Expect("'PrefData' cannot be read", "ReadErr - (PrefData)");
        stage.UntilSeen("Level 1").Game.Pause(true);
        var path = Path.Combine(LocalBackend.DefaultFolder, "PrefData");
        File.WriteAllText(path, "cut");
        // The backup must go as well, or the game could restore the save from it and would have no
        // damage to report.
        File.Delete(path + ".backup");

        // The start stops at the message, and the tap writes a mail whose address is a local file,
        // which is why it can be read below.
        stage.Restart().UntilSeen("Data Error").Tap("Email Support").Seconds(1);
        var mail = File.ReadAllText(new Uri(stage.Host.OpenedAddresses.Single()).LocalPath);
        Assert.Contains("Kestrane Save Error", mail);
        Assert.Contains("Session ID", mail);
        Assert.Contains("|model:", Encoding.UTF8.GetString(Convert.FromBase64String(SessionInfo.GetEncoded())));
        Assert.True(stage.Sees("Data Error"));
        Assert.Single(stage.LogOf("alert succeeded? True"));
        // The damaged file must keep its content: writing a fresh save over it would destroy what
        // support might still recover.
        Assert.Equal("cut", File.ReadAllText(path));
        var attached = SaveGrabber.DecryptData(File.ReadAllBytes(Directory.GetFiles(SaveGrabber.Folder).Single()));
        // The attachment carries the file's raw bytes as Base64, so even a save that cannot be
        // parsed is passed on unchanged.
        Assert.Contains($"PrefData\":\"{Convert.ToBase64String("cut"u8)}\"", attached);
    }

    /// <summary>
    /// Empty and cut-off settings are treated alike: the start throws before any file is written
    /// anywhere in the data folder.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{")]
    public void Without_its_settings_the_game_stops_before_it_writes(string settings)
    {
        using var content = new ChangedContent(("Settings", settings));
        // The stage is started without opening the game, so that the exception is thrown inside
        // the assertion below.
        using var stage = Stage.Start(options: content.Use).Expect("[Settings] They cannot be read");
        Assert.Throws<BrokenContentException>(() => GameStart.Open());
        Assert.Empty(Directory.GetFiles(stage.DataFolder, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_scene_that_is_opened_first_starts_the_game_before()
    {
        using var stage = StartStage.Open(scene: "Main").Frames();
        // One frame after "Main" was asked for, the preload scene is active instead, so the game
        // goes through its normal start.
        Assert.Equal("_preload", Scenes.Active.Name);
        stage.UntilSeen("Level 1");
        // The detour must not leave a second manager behind.
        Assert.Single(Find.All<QVGameManager>());
    }
}
