/*
 * Starts the game against a local content server and checks which copy of each bundle it ends up
 * with. ServedContent writes the bundles, lists their hashes in a manifest and can fail requests;
 * Note reads the text inside a bundle, which tells the loaded version. Publish changes bundle and
 * hash together, Write the bundle alone. Describe has to be set before Start, which applies it
 * once while building the catalogue, whereas Faults is asked at each request for a bundle.
 */
using System.Text.Json.Nodes;
using Kestrane.ContentServer;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Bundles.Catalogue;
using Kestrane.Game.Core.Start.Bundles.Downloads;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Core.Start.Bundles;

public class DownloadTests
{
    const string Failed = "Failed to download data";

    [Fact]
    public void A_bundle_is_downloaded_once_and_again_when_it_is_newer()
    {
        using var content = new ServedContent("news_p1");
        // Three bundles are listed: news_p1 and the two that ServedContent.Start adds, levels_p1
        // and level_pack_0_p1.
        using var stage = content.Start().UntilSeen("Downloading assets (2/3)...").Until(AssetManager.AssetBundlesReady);
        stage.Expect("manifest failed");
        Assert.Equal("news_p1", Note("news"));
        Assert.Single(stage.LogOf("[AssetManager] levels_p1 loaded from EMBEDDED build copy"));
        Assert.Matches(@"slowest first\) ---\n  news_p1 .*\[DOWNLOADED\]", Assert.Single(stage.LogOf("=== [AssetManager]")));

        Restart(stage);
        // Still the one request of the first start: the restart used its stored copy, as the hash
        // had not changed.
        Assert.Equal(["/main/news_p1.bundle"], content.Requests);

        content.Publish("news_p1", "newer");
        Restart(stage);
        Assert.Equal("newer", Note("news"));
        Assert.Single(BundleCache.Versions("news_p1"));
        Assert.Empty(stage.Errors);

        stage.Restart();
        // The manifest cannot be fetched now, which is the failure expected above, and the stored
        // newer copy has to serve.
        LocalServices.Current.Offline = true;
        stage.Until(AssetManager.AssetBundlesReady);
        Assert.Equal("newer", Note("news"));
    }

    [Theory]
    [InlineData(Fault.Unavailable, "http_5xx")]
    [InlineData(Fault.Half, "data_error")]
    [InlineData(Fault.Silent, "stalled")]
    public void The_mirror_delivers_what_the_server_does_not(Fault fault, string reason)
    {
        // One server stands for both addresses, so the fault is limited to paths under /main.
        using var content = new ServedContent("news_p1") { Faults = path => path.StartsWith("/main") ? fault : Fault.None };
        using var stage = content.Start(hasMirror: true).Until(() => !content.Requests.IsEmpty);
        if (fault == Fault.Silent)
        {
            // ServedContent.Start has set the timeout so high that nothing counts as stalled. It
            // is lowered until the primary is given up, then raised again by Patient, so that the
            // mirror's download is not taken for a stall too.
            BundleDownloadFailoverConfig.Configure(stallTimeoutSeconds: 12);
            ServedContent.Patient(stage.Until(() => stage.LogOf("[BundleDownloadFailover] primary stalled").Length > 0));
        }
        stage.Until(AssetManager.AssetBundlesReady);

        Assert.Equal("news_p1", Note("news"));
        var report = Assert.Single(stage.LogOf("Sending Firebase Event bundle_failover"));
        Assert.Contains($"primary_reason: {reason}\noutcome: mirror_ok", report);
    }

    [Fact]
    public void After_three_tries_the_game_continues_with_the_embedded_bundles()
    {
        using var content = new ServedContent("levels_p1", "news_p1") { Faults = _ => Fault.NotFound };
        using var stage = content.Start(hasMirror: true);
        // Each failed try is answered with Retry; the third tap leads to the dialog and not to a
        // fourth request.
        for (var tries = 0; tries < 3; tries++)
            stage.UntilSeen(Failed).Tap("Retry").Seconds(0.5);
        stage.UntilSeen("Outdated Assets").Tap("OK").UntilStage(LoadingStage.EndOfStartup);

        // A 404 is not passed on to the mirror, and news_p1 is not asked for while levels_p1
        // fails.
        Assert.Equal(Enumerable.Repeat("/main/levels_p1.bundle", 3), content.Requests);
        Assert.Equal(2500, QVGameManager.Instance.Levels.Count);
        Assert.False(AssetManager.Instance.BundlesLoading());
    }

    [Fact]
    public void The_first_screen_waits_for_the_first_group_alone_if_the_configuration_says_so()
    {
        // The silent server keeps news_p1 loading, and the priority of 1 puts it behind the first
        // group, so Level 1 can appear without it.
        using var content = new ServedContent("news_p1")
        {
            Faults = _ => Fault.Silent,
            Describe = entry => entry["loadPriority"] = 1,
        };
        using var stage = content.Start(configuration: "\"WaitForAllBundles\": false").UntilSeen("Level 1");
        Assert.True(AssetManager.Instance.BundlesLoading());
    }

    [Fact]
    public void A_download_with_the_wrong_hash_never_replaces_a_good_copy()
    {
        using var content = new ServedContent("news_p1");
        using var stage = content.Start().Until(AssetManager.AssetBundlesReady).Expect("news_p1 content was null", "news_p1 downloaded");
        var good = BundleCache.Versions("news_p1");
        content.Publish("news_p1", "newer");
        // The manifest keeps the hash of "newer" while the served file now holds "tampered", so
        // the two disagree.
        content.Write("news_p1", "note.txt", "tampered");

        Restart(stage);
        Assert.Equal(good, BundleCache.Versions("news_p1"));
        Assert.NotEqual("tampered", Note("news"));
        Assert.Contains(stage.Errors, line => line.StartsWith("[AssetManager] news_p1 content was null"));
    }

    [Fact]
    public void Where_the_game_needs_all_its_content_a_player_who_lacks_some_can_try_again()
    {
        using var content = new ServedContent("news_p1") { Faults = _ => Fault.Half };
        using var stage = content.Start().UntilStage(LoadingStage.FirebaseDeps).Expect("news_p1 content was null");
        // Set while the start is still at FirebaseDeps, so that the failed download leads to Exit
        // and Retry and not on into the game.
        QVGameManager.Instance.AllowOfflineMode = false;
        stage.UntilSeen("Exit").Seconds(1);
        Assert.False(AssetManager.AssetBundlesReady());

        content.Faults = _ => Fault.None;
        stage.Tap("Retry").UntilStage(LoadingStage.EndOfStartup);
        Assert.Equal("news_p1", Note("news"));
    }

    [Fact]
    public void Two_requests_share_one_download_and_a_waiting_configuration_arrives_with_it()
    {
        using var content = new ServedContent("news_ondemand");
        content.Publish("news_ondemand", "[7]");
        using var stage = content.Start().Until(AssetManager.AssetBundlesReady);
        List<string> answers = [];
        // The loader comes first and has to wait for the bundle that the next call requests. The
        // third call uses another suffix yet shares the download, and the expected order puts the
        // configuration before both callbacks.
        new BundleConfigLoader<int[]>().LoadConfig("news", "note", config => answers.Add($"config {config![0]}"));
        AssetManager.Instance.TryLoadOnDemandBundle("news", ok => answers.Add($"first {ok}"));
        AssetManager.Instance.TryLoadOnDemandBundle("news_p1", ok => answers.Add($"second {ok}"));
        stage.Until(() => answers.Count == 3);

        Assert.Equal(["config 7", "first True", "second True"], answers);
        Assert.Single(content.Requests);
    }

    [Fact]
    public void The_on_demand_form_of_a_bundle_hides_its_first_form()
    {
        using var content = new ServedContent("news_p1", "news_ondemand");
        using var stage = content.Start().Until(AssetManager.AssetBundlesReady);
        // The name without a suffix leads to news_p1 until the on-demand bundle is loaded, and to
        // that one afterwards.
        Assert.Equal("news_p1", Note("news"));
        AssetManager.Instance.TryLoadOnDemandBundle("news");
        stage.Until(() => Note("news") == "news_ondemand");
    }

    /// <summary>
    /// The first row shows the host matched without regard to case, the doubled slashes reduced to
    /// one and the query kept. Another host or an empty primary gives false and an empty address.
    /// </summary>
    [Theory]
    [InlineData("http://A/x//b.bundle?v=1", "http://a/x", "http://m//", "http://m/b.bundle?v=1")]
    [InlineData("http://other/b.bundle", "http://a/x", "http://m", "")]
    [InlineData("http://a/x/b.bundle", "", "http://m", "")]
    public void The_mirror_URL_replaces_the_prefix(string url, string primary, string mirror, string expected)
    {
        Assert.Equal(expected != "", BundleDownloadFailover.TryRewriteForMirror(url, primary, mirror, out var address));
        Assert.Equal(expected, address);
    }

    /// <summary>
    /// A separate test swaps the whole bundle for other.bundle; a combined one takes asset B from
    /// databases_p1 in place of a/note.txt. Variant 2 has no entry for either, and a normal build
    /// ignores both.
    /// </summary>
    [Theory]
    [InlineData(BuildType.TestedSeparate, 1, "variant")]
    [InlineData(BuildType.TestedSeparate, 2, "news_p1")]
    [InlineData(BuildType.TestedCombined, 1, "replaced")]
    [InlineData(BuildType.TestedCombined, 2, "news_p1")]
    [InlineData(BuildType.Normal, 1, "news_p1")]
    public void An_experiment_replaces_a_bundle_or_one_asset(BuildType type, int variant, string note)
    {
        const string tests =
            """
            { "activeTests": [{ "experimentName": "Idea", "variant": 1, "assetPathToOverride": "a/note.txt",
                "overrideAsset": "B" }] }
            """;
        const string mapping = """ "experimentMapping": [{ "experiment": "Z", "stringname": "Idea" }] """;
        using var content = new ServedContent("news_p1", "databases_p1");
        content.Publish("databases_p1", tests, "TestAssets.json", ("B.txt", "replaced"));
        // This bundle is not among the names given above, so only variantURIs leads to it.
        var hash = content.Publish("other", "variant");
        content.Describe = entry =>
        {
            entry["variantURIs"] = new JsonObject { ["Idea_1"] = "other.bundle" };
            entry["variantHashes"] = new JsonObject { ["Idea"] = hash, ["Idea_1"] = hash };
        };
        using var stage = content.Start(type: type, configuration: $"{mapping}, \"Idea\": {variant}");
        stage.Until(AssetManager.AssetBundlesReady);
        Assert.Equal(note, Note("news"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_newer_bundle_that_lacks_its_required_asset_falls_back_to_the_older()
    {
        using var content = new ServedContent("news_p1") { Describe = entry => entry["requiredAsset"] = "note" };
        using var stage = content.Start().Until(AssetManager.AssetBundlesReady);
        content.Publish("news_p1", "newer", "other.txt");
        // The second round shows that the first, having found no note in the newer bundle, did not
        // discard the older copy.
        for (var start = 0; start < 2; start++)
        {
            Restart(stage);
            Assert.Equal("news_p1", Note("news"));
        }

        var bundle = AssetManager.Instance.GetAssetBundle("news_p1")!;
        AssetManager.Instance.UnloadAssetBundle("news_p1");
        Assert.Equal((false, null), (bundle.IsLoaded, Note("news")));
    }

    static string? Note(string bundle) => AssetManager.Instance.LoadTextAsset(bundle, "note");

    static void Restart(Stage stage) => ServedContent.Patient(stage.Restart()).Until(AssetManager.AssetBundlesReady);
}
