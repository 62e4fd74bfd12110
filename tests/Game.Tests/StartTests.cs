/*
 * Starts the whole game and follows it from the loading screen to the first level, with services
 * that are slow, fail or answer too late. Open writes the remote configuration and the behaviour
 * of the local services into the data folder before GameStart runs, and the tests then wait for
 * texts to appear. Restarting the stage keeps the folder, which is how the tests look at a
 * player's second run. Log lines serve as evidence of the stages passed.
 */
using Kestrane.Engine.Testing;
using Kestrane.Game.Foundation;
using Kestrane.Game.Foundation.Saves;
using Kestrane.Game.Startup;
using Kestrane.Game.Tests.Localization;
using Kestrane.Services;

namespace Kestrane.Game.Tests;

public class StartTests
{
    const string Configuration = "remote-configuration.json";

    /// <summary>
    /// Compared as a whole with the logged stages, so adding, removing or moving a stage means
    /// changing this list too.
    /// </summary>
    const string Stages =
        "GameManagerInit FirebaseDeps RemoteConfig ConnectionCheck Ump TrackingPrompt VersionCheck AssetBundleInit AuthCheck "
        + "LoadSaveData LoadMainScene AttributionPartnerInit SignInPrompt EnterMainScene AdManagerInit SetIOSSpotlight "
        + "EndOfStartup";

    [Fact]
    public void The_game_starts_stage_by_stage_and_opens_on_a_level()
    {
        // The delayed configuration keeps the loading screen up long enough for its dots to go
        // through a full round.
        using var stage = Open(services: "\"Configuration\": { \"Delay\": 2 }");
        stage.UntilSeen("Loading").UntilSeen("Loading.").UntilSeen("Loading..").UntilSeen("Loading...");
        Assert.True(stage.Sees("v1.0"));
        stage.UntilSeen("Level 1").ReadsWell();

        Assert.Equal(Stages.Split(' '), Log(stage, "Current stage: "));
        Assert.Equal(2500, QVGameManager.Instance.Levels.Count);
        Assert.Equal("_A_1_B_1_C_0", QVGameManager.Rconfig[..12]);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void There_is_room_for_every_tip()
    {
        using var stage = Open(services: "\"Configuration\": { \"Delay\": 9 }");
        stage.UntilSeen("Loading");
        foreach (var tip in Resources.Text("Texts/Tips")!.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            // The tips are stored one per line, so a line break within a tip is written as a
            // backslash and an n and has to be turned into a real one here.
            Find.First<LoadingDisplay>()!.Tip.Text = tip.Replace("\\n", "\n");
            stage.ReadsWell();
        }
    }

    /// <summary>
    /// Each row disturbs one service. Startup must reach the level regardless and may report at
    /// most one error.
    /// </summary>
    [Theory]
    [InlineData("\"Offline\": true")]
    [InlineData("\"Dependencies\": { \"Fails\": true }")]
    [InlineData("\"Configuration\": { \"Fails\": true }")]
    [InlineData("\"Consent\": { \"Fails\": true }")]
    [InlineData("\"Consent\": { \"Delay\": 9 }")]
    [InlineData("\"Attribution\": { \"Fails\": true }")]
    public void The_player_gets_home_whatever_service_fails(string services)
    {
        using var stage = Open(services: services);
        stage.UntilSeen("Level 1").Seconds(1);
        Assert.InRange(stage.Errors.Count(), 0, 1);
    }

    [Fact]
    public void The_player_gets_home_where_nothing_can_be_stored()
    {
        // The assembly's location is a file, so a folder below it cannot be created and every
        // attempt to store something there fails.
        using var stage = Stage.Start(() => GameStart.Open(), dataFolder: typeof(StartTests).Assembly.Location + "/no folder");
        stage.UntilSeen("Level 1");
    }

    [Theory]
    [InlineData(1, "Main2026")]
    [InlineData(0, "Main")]
    public void One_line_of_the_configuration_chooses_the_interface(int variant, string scene)
    {
        using var stage = Open($"\"Update2026V1\": {variant}");
        stage.UntilSeen("Level 1");
        Assert.Equal(scene, Scenes.Active.Name);
    }

    /// <summary>
    /// Setting 1 pays 15 and 8 although the configuration asks for 12; setting 2 follows it. A
    /// sanity check of 98 logs one error and leaves 10. The unsuitable PingCooldown logs two, yet
    /// the values after it still count.
    /// </summary>
    [Theory]
    [InlineData("\"economySettings\": 1, \"minRewardedVidCoins\": 12", 15, 8)]
    [InlineData("\"economySettings\": 2, \"minRewardedVidCoins\": 12", 12, 2)]
    [InlineData("\"economySettings\": 2, \"RemoteConfigSanityCheck\": 98", 10, 2, 1)]
    [InlineData("\"PingCooldown\": 2.5, \"economySettings\": 2, \"minRewardedVidCoins\": 12", 12, 2, 2)]
    public void The_configuration_decides_what_a_level_pays(string configuration, int withAd, int without, int errors = 0)
    {
        using var stage = Open(configuration);
        stage.UntilSeen("Level 1");
        var game = QVGameManager.Instance;
        Assert.Equal((withAd, without, errors), (game.MinRewardedVidCoins, game.MinCoinRewardOnCompletion, stage.Errors.Count()));
    }

    [Fact]
    public void An_answer_that_comes_too_late_changes_nothing()
    {
        // The answer takes 9 seconds and the stage gives up after 8. Startup has then moved on, so
        // the late answer is merely logged and the game stays offline.
        using var stage = Open(services: "\"Dependencies\": { \"Delay\": 9 }");
        stage.Until(() => QVGameManager.Available && QVGameManager.Instance.LoadingStage == LoadingStage.ConnectionCheck);
        Assert.Single(stage.Errors, line => line.StartsWith("[Startup] FirebaseDeps timed out after 8.0s."));

        stage.UntilSeen("Level 1");
        Assert.Single(Log(stage, "[Startup] Firebase dependency callback arrived after"));
        Assert.True(QVGameManager.Instance.IsOfflineMode);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void An_experiment_for_new_players_is_settled_in_their_first_run(bool isNew, int value)
    {
        const string mapping =
            """
            "experimentMapping": [{ "experiment": "Z", "stringname": "Idea", "onlyNewUsers": true }]
            """;
        // A new player meets the experiment in the first run and keeps its 1 when the
        // configuration later says 2. The other player's first run knows no experiment; by the
        // second they are no longer new and get 0.
        using var stage = Open(isNew ? $"{mapping}, \"Idea\": 1" : "");
        stage.UntilSeen("Level 1");
        // Written directly, because Write leaves an existing file alone.
        File.WriteAllText(Path.Combine(stage.DataFolder, Configuration), $"{{ {mapping}, \"Idea\": 2 }}");
        stage.Restart().UntilSeen("Level 1");
        // The configuration spells it "Idea", so the lookup must ignore case.
        Assert.Equal(value, QVGameManager.Instance.GetExperimentValue("idea"));
    }

    [Fact]
    public void The_question_about_the_players_data_waits_while_the_game_goes_on()
    {
        // Open is avoided here, as it stores an answer to the consent question in advance and the
        // question would not appear.
        using var stage = Stage.Start(() => GameStart.Open());
        stage.UntilSeen("Nothing").UntilSeen("Level 1").Seconds(1).ReadsWell();
        stage.Tap(Find.First<Toggle>()!.Node).Tap("Only what I switched on").Seconds(0.2);

        Assert.False(stage.Sees("Nothing"));
        // One digit per vendor: the one switched on above is 1, the other 0.
        Assert.Equal("10", Preferences.GetString("IABTCF_VendorConsents"));
        Assert.Empty(stage.Errors);
        Assert.False(stage.Restart().UntilSeen("Level 1").Sees("Nothing"));
    }

    [Fact]
    public void What_the_player_changed_is_there_the_next_day()
    {
        using var stage = Open();
        stage.UntilSeen("Level 1").Tap("Back");
        stage.Drag("Volume", "Sound");
        Assert.True(QVGameManager.Instance.IsFirstSession);
        QVPrefs.SetInt("AdvancedDays", 3);

        stage.Restart().UntilSeen("Level 1");
        Assert.Equal(0, Mixer.Current.Volume);
        Assert.False(QVGameManager.Instance.IsFirstSession);
        // The three days stored before the restart move the game's own clock ahead of the real
        // one.
        Assert.Equal(Time.UtcNow.AddDays(3), QVGameManager.GetUtcNow());
    }

    [Fact]
    public void Damaged_saves_are_told_and_left_alone()
    {
        using var stage = Open();
        stage.UntilSeen("Level 1").Game.Pause(true);
        var path = Path.Combine(LocalBackend.DefaultFolder, "meta");
        File.WriteAllText(path, "cut");
        // Without the backup there is nothing to fall back on, so the damage has to be shown to
        // the player.
        File.Delete(path + ".backup");

        stage.Restart().UntilSeen("Data Error").Tap("Email Support").Seconds(1);
        Assert.StartsWith("mailto:", stage.Host.OpenedAddresses.Single());
        // Writing to support does not dismiss the message, and the damaged file must still hold
        // "cut" at the end.
        Assert.True(stage.Sees("Data Error"));
        Assert.Single(Log(stage, "alert succeeded? True"));
        Assert.Equal("cut", File.ReadAllText(path));
    }

    [Fact]
    public void A_scene_that_is_opened_first_starts_the_game_before()
    {
        using var stage = Open(scene: "Main").Frames();
        // Asking for "Main" first has to lead through the preload scene, where the game manager
        // comes from; the count below rules out a second manager.
        Assert.Equal("_preload", Scenes.Active.Name);
        stage.UntilSeen("Level 1");
        Assert.Single(Find.All<QVGameManager>());
    }

    /// <summary>
    /// Returns the logged messages that start with the given text, in order and with that text cut
    /// off.
    /// </summary>
    static string[] Log(Stage stage, string begin) =>
        [.. stage.Host.Log.Select(line => line.Message).Where(line => line.StartsWith(begin)).Select(line => line[begin.Length..])];

    /// <summary>
    /// Prepares the folder inside the start callback, because its path is known only once a game
    /// instance exists. The files have to be there before GameStart.Open, and the stored consent
    /// keeps the question from covering the screen.
    /// </summary>
    static Stage Open(string configuration = "", string services = "", string? scene = null) =>
        Stage.Start(() =>
        {
            Write(Configuration, configuration);
            Write("local-services.json", services);
            ConsentService.Store(Allowed.Nothing);
            GameStart.Open(scene);
        });

    // What a test writes there itself is left to the next run.
    static void Write(string name, string members)
    {
        var path = Path.Combine(GameInstance.Current.Options.DataFolder, name);
        if (!File.Exists(path))
            File.WriteAllText(path, $"{{ {members} }}");
    }
}
