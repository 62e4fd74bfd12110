/*
 * Starts the whole game on a test stage with chosen remote configuration values and checks what
 * the running game makes of them, from prices and rewards to scenes, experiments and links. A test
 * passes a JSON fragment to StartStage or WordStage, usually runs until "Level 1" is seen, and
 * only then reads the managers through their static instances. Where a value must outlast a run,
 * the test changes the configuration or the services, calls Restart and waits for "Level 1" again.
 * Instances are fetched anew after a restart, since the earlier one belongs to the run that ended.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Tests.Core.Start.Manager;

public class ConfigurationTests
{
    /// <summary>
    /// "new" is not a usable value, so the flag stays at its default 1 and selects Main2026, just
    /// as 1 and true do; 0 and 0.0 both select Main. The sorting flag takes both values with each
    /// scene, which shows that the two settings do not depend on each other.
    /// </summary>
    [Theory]
    [InlineData("1", 1, "Main2026")]
    [InlineData("true", 0, "Main2026")]
    [InlineData("\"new\"", 0, "Main2026")]
    [InlineData("0", 1, "Main")]
    [InlineData("0.0", 0, "Main")]
    public void The_configuration_chooses_the_interface_and_the_order_of_answers(string variant, int sorted, string scene)
    {
        using var stage = StartStage.Open($"\"Update2026V1\": {variant}, \"alpha_sort_answers\": {sorted}");
        stage.UntilSeen("Level 1").Expect("'Update2026V1' cannot be 'new' and stays 1");
        Assert.Equal(scene, Scenes.Active.Name);
        Assert.Equal(scene == "Main2026", LoadingTips.All.Contains("Over 2500+ levels!"));
        var answers = QVGameManager.Instance.Levels.Select(level => GameLevel.Split(level.answers));
        // With sorted at 0 this asks only that at least one level has its words out of order, not
        // that every level does.
        Assert.Equal(sorted == 1, answers.All(words => words.SequenceEqual(words.Order())));
    }

    /// <summary>
    /// The numbers are the reward with an ad, the reward without one, and the count of errors. A
    /// minimum of 12 takes effect only under economySettings 2, which gives 12 and 2; under 1 the
    /// pair stays 15 and 8. Each value of the wrong kind costs one error and leaves the other keys
    /// in force, so 4.5 and "x" together make two. Null entries in experimentMapping cost none.
    /// </summary>
    [Theory]
    [InlineData("\"economySettings\": 1, \"minRewardedVidCoins\": 12", 15, 8)]
    [InlineData("\"economySettings\": 2, \"minRewardedVidCoins\": 12", 12, 2)]
    [InlineData("\"economySettings\": 2, \"RemoteConfigSanityCheck\": 98", 10, 2, 1)]
    [InlineData("\"PingCooldown\": 2.5, \"economySettings\": 2, \"minRewardedVidCoins\": 12", 12, 2, 1)]
    [InlineData("\"levelRewardMean\": 4.5, \"booster_hand_cost\": \"x\"", 15, 8, 2)]
    [InlineData("\"experimentMapping\": [null, { \"experiment\": null, \"stringname\": \"K\" }]", 15, 8)]
    [InlineData("\"ANRDetectorConfig\": \"none\", \"economySettings\": 2, \"minRewardedVidCoins\": 12", 12, 2, 1)]
    public void The_configuration_decides_what_a_level_pays(string configuration, int withAd, int without, int errors = 0)
    {
        // Expect names messages that may appear, not ones that must: rows with zero errors pass
        // through the same call.
        using var stage = StartStage.Open(configuration).Expect("[RemoteConfiguration]", "the values are INCORRECT");
        stage.UntilSeen("Level 1");
        var game = QVGameManager.Instance;
        Assert.Equal((withAd, without, errors), (game.MinRewardedVidCoins, game.MinCoinRewardOnCompletion, stage.Errors.Count()));
    }

    /// <summary>
    /// Being available and being shown are separate answers: without its picture bundle the cup
    /// counts as available, but its entry stays hidden.
    /// </summary>
    [Fact]
    public void The_cup_is_open_to_a_player_who_has_none_and_waits_for_its_pictures()
    {
        using var stage = WordStage.Start(level: 60, atHome: true).Until(AssetManager.AssetBundlesReady).Seconds(1);
        var bundles = AssetManager.Instance;
        // Single also requires that exactly one loaded bundle has this prefix. The full name is
        // kept because unloading, loading and the event all need it.
        var pictures = bundles.LoadedBundles.Single(name => name.StartsWith("cup_mode_ui"));
        bundles.UnloadAssetBundle(pictures);
        Assert.Equal((true, false), (ExperimentHelper.IsCupModeAvailable(), ExperimentHelper.ShouldShowCupModeEntry()));

        // Opening without the pictures shows no dialog yet. The request is remembered, so the
        // instructions appear once the bundle is back, without a second call.
        ExperimentHelper.OpenCupMode();
        Assert.False(DialogController.Instance.IsDialogShowing());
        bundles.LoadAssetBundle(pictures);
        bundles.OnBundleLoadedByName.Raise(pictures);
        Assert.Equal(DialogType.CupModeInstructions, DialogController.Instance.Current?.DialogType);
    }

    /// <summary>
    /// The fetch yields nothing in three ways: no network, a failing service, and an answer that
    /// takes far longer than the run.
    /// </summary>
    [Theory]
    [InlineData("\"Offline\": true")]
    [InlineData("\"Configuration\": { \"Fails\": true }")]
    [InlineData("\"Configuration\": { \"Delay\": 1000000 }")]
    public void What_was_fetched_last_applies_until_it_can_be_fetched_again(string services)
    {
        using var stage = StartStage.Open("\"economySettings\": 2, \"minRewardedVidCoins\": 12").UntilSeen("Level 1");
        stage.Expect("Remote Config fetch failed", "Failed fetching remote config", "restart remote config fetch");
        // At 0.1 seconds a frame, ten seconds of waiting take 100 frames.
        stage.FrameSeconds = 0.1;
        stage.Serve(services).Restart().UntilSeen("Level 1");
        // The 12 comes from the first run's fetch. Without any stored values the reward would be
        // 15, as the rows above show for a configuration that leaves economySettings out.
        Assert.Equal(12, QVGameManager.Instance.MinRewardedVidCoins);
    }

    /// <summary>
    /// 4294967297 is 2^32 + 1, which would turn into a price of 1 if it were cut to 32 bits; it
    /// must give the default 240 instead. Zero is a valid price and is kept.
    /// </summary>
    [Theory]
    [InlineData("-1", 240)]
    [InlineData("4294967297", 240)]
    [InlineData("0", 0)]
    public void An_impossible_price_keeps_its_default(string price, int paid)
    {
        using var stage = StartStage.Open($"\"booster_spatula_cost\": {price}, \"delayTimeForAdSDKWakeUp\": -5").UntilSeen("Level 1");
        stage.Expect("and keeps its default");
        Assert.Equal((paid, 10), (BoosterManager.GetBoosterCost(BoosterType.Spatula), QVGameManager.Instance.DelayTimeForAdSDKWakeUp));
        // The delay of -5 is refused in every row, so this error appears even when the price
        // itself is valid.
        Assert.Contains("[RemoteConfiguration] 'delayTimeForAdSDKWakeUp' cannot be '-5' and keeps its default.", stage.Errors);
    }

    /// <summary>
    /// A new player meets the experiment with value 1 in the first run and keeps 1 although the
    /// second run offers 2. A player whose first run had no such mapping is no longer new in the
    /// second, so the experiment gives 0.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void An_experiment_for_new_players_is_fixed_in_their_first_run(bool isNew, int value)
    {
        const string mapping =
            """
            "experimentMapping": [{ "experiment": "Z", "stringname": "Idea", "onlyNewUsers": true }]
            """;
        using var stage = StartStage.Open(isNew ? $"{mapping}, \"Idea\": 1" : "");
        stage.UntilSeen("Level 1");
        stage.Configure($"{mapping}, \"Idea\": 2").Restart().UntilSeen("Level 1");
        // The lookup ignores case: the key is "Idea", the question "idea".
        Assert.Equal(value, QVGameManager.Instance.GetExperimentValue("idea"));
    }

    [Fact]
    public void A_player_who_goes_offline_keeps_the_experiments_and_one_that_changes_is_noticed()
    {
        // The text ends right after the key's colon, so each use below appends the value and
        // completes the JSON.
        const string mapping = """
            "experimentMapping": [{ "experiment": "Z", "stringname": "IsRebranding" }], "IsRebranding":
            """;
        using var stage = StartStage.Open($"{mapping} 0").UntilSeen("Level 1");
        stage.Configure($"{mapping} 1").Restart().UntilSeen("Level 1");
        // The preference is set because the experiment went from 0 to 1 between two runs.
        Assert.Equal(1, QVPrefs.GetInt("defaultToNewTheme"));

        // What is fetched late applies from the next start on.
        stage.Configure($"{mapping} 0").Serve("\"Internet\": { \"Fails\": true }, \"Configuration\": { \"Delay\": 20 }");
        // The answer takes 20 seconds, so the game reaches the level first; the extra 20 seconds
        // let it arrive during this run, which still keeps 1.
        stage.Restart().UntilSeen("Level 1").Seconds(20);
        Assert.Equal(1, QVGameManager.Instance.GetExperimentValue("IsRebranding"));
        // This run cannot fetch anything. Its 0 is the value that arrived late in the run before.
        stage.GoOffline().Restart().UntilSeen("Level 1");
        Assert.Equal(0, QVGameManager.Instance.GetExperimentValue("IsRebranding"));
    }

    [Fact]
    public void An_experiment_can_be_pinned_until_the_next_start()
    {
        const string configuration =
            """
            "experimentMapping": [{ "experiment": "A", "stringname": "Idea" }], "Idea": 2
            """;
        using var stage = StartStage.Open(configuration).UntilSeen("Level 1");
        var game = QVGameManager.Instance;
        game.SetExperimentOverride("idea", 3);
        // Pinning a name that no experiment has leaves nothing behind: its value is still 0.
        game.SetExperimentOverride("unknown", 3);
        Assert.Equal((3, 0), (game.GetExperimentValue("Idea"), game.GetExperimentValue("unknown")));

        // The pinned 3 lasts only as long as the run, so the configured 2 is back after the
        // restart.
        stage.Restart().UntilSeen("Level 1");
        Assert.Equal(2, QVGameManager.Instance.GetExperimentValue("Idea"));
        Assert.True(ExperimentHelper.IsUpdate2026Enabled()); // which the mapping does not name
    }

    /// <summary>
    /// Two entries may share one stringname, and both then report its value, hence A_2 and B_2. The
    /// third differs from the game's key Update2026V1 only in case; it reports 0, yet the game's
    /// own setting stays on.
    /// </summary>
    [Fact]
    public void An_experiment_may_have_two_letters_and_one_whose_key_is_misspelt_takes_nothing_from_the_game()
    {
        const string configuration =
            """
            "experimentMapping": [
              { "experiment": "A", "stringname": "Idea" },
              { "experiment": "B", "stringname": "Idea" },
              { "experiment": "C", "stringname": "update2026v1" }
            ], "Idea": 2
            """;
        using var stage = StartStage.Open(configuration).UntilSeen("Level 1");
        Assert.StartsWith("_A_2_B_2_C_0", QVGameManager.Rconfig);
        Assert.True(ExperimentHelper.IsUpdate2026Enabled());
    }

    [Fact]
    public void A_level_ends_however_late_the_configuration_asks_for_a_rating_again()
    {
        // That is more than 270,000 years. Added to a date as it stands, it would pass the year
        // 9999, where DateTime throws, and the level could not end.
        const string configuration = "\"askLaterDaysForReviewPopup\": 99999999";
        using var stage = WordStage.Start(level: 8, configuration: configuration, popups: [PopupTurn.Rating]);
        stage.Solve().UntilSeen("Next");
    }

    /// <summary>
    /// Only -1 keeps the screen awake; -2 leaves it to the player's own setting, and 30 lets it
    /// sleep as well.
    /// </summary>
    [Theory]
    [InlineData(-2, true)]
    [InlineData(-1, false)]
    [InlineData(30, true)]
    public void The_screen_sleeps_as_the_player_has_set_up_or_never(int seconds, bool maySleep)
    {
        using var stage = StartStage.Open($"\"screenSleepTime\": {seconds}").UntilSeen("Level 1");
        Assert.Equal(maySleep, Screen.MaySleep);
    }

    /// <summary>
    /// The list is parted at commas, and the second entry counts despite the spaces around it. With
    /// "Other" alone, reasons is empty, so no such line may be logged at all.
    /// </summary>
    [Theory]
    [InlineData("Other, DESK-top ", "DeviceBan")]
    [InlineData("Other")]
    public void A_device_that_the_configuration_excludes_is_noted_when_ads_start(string devices, params string[] reasons)
    {
        // The ads wait for a delay whose default is 10, so 11 seconds reach past it.
        using var stage = StartStage.Open($"\"AdditionalExcludedDevices\": \"{devices}\"").UntilSeen("Level 1").Seconds(11);
        Assert.Equal(reasons, stage.LogOf("Startup tracking - Set DeviceExclusion Reason "));
    }

    [Fact]
    public void Every_property_of_the_manager_finds_its_key()
    {
        using var stage = StartStage.Open().UntilSeen("Level 1");
        // GetValue runs each public getter, and one that throws fails the test, so no assertion is
        // needed. A static property takes null as its target. A new property is covered without
        // any change here.
        foreach (var property in typeof(QVGameManager).GetProperties())
            property.GetValue(property.GetMethod!.IsStatic ? null : QVGameManager.Instance);
    }

    /// <summary>
    /// An empty link falls back to the store's link, while the link for updates is the store's in
    /// both rows.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("https://elsewhere.example")]
    public void A_remote_link_replaces_the_page_for_ratings_only(string link)
    {
        using var stage = StartStage.Open($"\"gameLink\": \"{link}\"").UntilSeen("Level 1").Expect("New GetGameRatingLink() got");
        var (game, store) = (QVGameManager.Instance, Settings.Current.StoreLink);
        Assert.Equal((link == "" ? store : link, store), (game.GetGameRatingLink(), game.GetUpdateGameLink()));
    }

    [Fact]
    public void A_remote_message_is_read_and_banners_can_begin_with_the_other_ads()
    {
        // RemotePopup is a string that holds JSON of its own, so it is parsed a second time. The
        // backslashes survive the raw string literal and are the escapes of the outer JSON.
        const string configuration =
            """ "RemotePopup": "{ \"isActive\": true, \"title\": \"Hello\" }", "showAdsLevelBanners": -1 """;
        using var stage = StartStage.Open(configuration).UntilSeen("Level 1");
        // With -1 the banners take the level at which other ads begin, which is 20 here.
        Assert.Equal((new(true, "Hello"), 20), (QVGameManager.Instance.RemotePopup, QVGameManager.Instance.ShowAdsLevelBanners));
    }
}
