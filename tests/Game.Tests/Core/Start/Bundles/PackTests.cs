/*
 * Checks when packs are loaded beyond the bundles of the start, and what the player sees if
 * content is missing, outdated or badly listed. Started opens the game and runs it until its
 * bundles are ready; tests then call OnDemandPackManager or AssetManager directly. Where no frame
 * runs between such a call and its check, the work has to be done within the call.
 */
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Bundles.Packs;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Tests.Core.Start.Bundles;

public class PackTests
{
    /// <summary>
    /// The stored number equals (nextLevel - 1) / 100 in each row: 101 gives 1, 1001 gives 10. At
    /// 85 pack 1 is loaded while the stored number is still 0, sixteen levels before 101.
    /// </summary>
    [Theory]
    [InlineData(84, 0)]
    [InlineData(85, 0, "level_pack_1", "word_card_pack_1")]
    [InlineData(101, 1, "level_pack_1", "word_card_pack_1")]
    [InlineData(1001, 10, "level_pack_10")]
    public void Level_packs_are_prefetched_before_the_player_reaches_them(int nextLevel, int stored, params string[] requested)
    {
        using var stage = Started();
        OnDemandPackManager.OnLevelCompleted(nextLevel);
        var loaded = AssetManager.Instance.LoadedBundles.Where(name => name.EndsWith("_ondemand"));
        // The first letter keeps other on-demand bundles, such as story packs, out of the
        // comparison.
        Assert.Equal(requested, loaded.Where(name => name[0] is 'l' or 'w').Select(AssetManager.StripBundleSuffix));
        Assert.Equal(stored, Preferences.GetInt("OnDemand_MandatoryLevelPack"));
    }

    [Theory]
    [InlineData("0", true)]
    [InlineData("99", false)]
    public void A_room_can_be_entered_when_its_pack_is_there(string room, bool expected)
    {
        using var stage = Started();
        // A room's id is its pack's index here, so "99" asks for a pack that cannot be had.
        OnDemandPackManager.Rooms = new NumberedRooms();
        List<bool> answers = [];
        OnDemandPackManager.EnsureStoryPackForRoom(room, answers.Add);
        Assert.Equal([expected], answers);
    }

    [Fact]
    public void Entering_a_room_fetches_the_next_ones_pack()
    {
        using var stage = StoryStage.Start(tasksDone: 5);
        Assert.Contains("story_pack_1_ondemand", AssetManager.Instance.LoadedBundles);
    }

    [Fact]
    public void A_missing_required_asset_ends_the_game_with_one_dialog()
    {
        using var stage = Started().Expect("Required asset Lost");
        // The fallback is found, so this call raises no dialog; the two failures after it share
        // one.
        Assert.NotNull(AssetManager.Instance.LoadTextAsset("none", "Settings", isRequired: true, fallbackPath: "Settings"));
        AssetManager.Instance.LoadSprite("none", "Lost", isRequired: true);
        AssetManager.Instance.LoadSprite("none", "Lost", isRequired: true);
        Assert.Single(Find.All<SystemDialog>());
        Assert.True(stage.UntilSeen("Critical Error").Tap("OK").Frames().Game.HasQuit);
    }

    [Fact]
    public void Without_a_network_only_a_new_version_calls_its_content_outdated()
    {
        using var stage = StartStage.Open(services: "\"Offline\": true").UntilStage(LoadingStage.EndOfStartup);
        Assert.False(stage.Sees("Outdated Assets"));
        Assert.True(AssetManager.Instance.HasLoadedBundle("level_pack_3"));

        // A stored version other than the running one makes the next start count as the first of a
        // new version.
        Preferences.SetString("LastBundleDownloadVersion", "0.9");
        stage.Restart().UntilSeen("Outdated Assets").Tap("OK").UntilStage(LoadingStage.EndOfStartup);
    }

    /// <summary>
    /// First comes a text that is no JSON, then an entry whose name would lead out of its folder.
    /// Each costs one error, and the extended levels are still there.
    /// </summary>
    [Theory]
    [InlineData("\"cut {\"", "[AssetManager] The bundle catalogue is malformed")]
    [InlineData(
        """
        { "AndroidBundles": { "manifest": "manifest.bundle",
          "bundles": [{ "name": "../saves" }, { "bundleName": "levels_p1" }] } }
        """,
        "[AssetManager] The catalogue entry '../saves' is left out")]
    public void A_bad_catalogue_costs_one_log_line(string catalogue, string line)
    {
        using var stage = Started($"\"RemoteAssetBundles\": {catalogue}").Expect(line);
        Assert.StartsWith(line, Assert.Single(stage.Errors));
        Assert.True(AssetManager.Instance.HasExtendedLevels());
    }

    internal static Stage Started(string configuration = "") => StartStage.Open(configuration).Until(AssetManager.AssetBundlesReady);

    sealed class NumberedRooms : IStoryRooms
    {
        public int GetPackIndexForRoom(string roomId) => int.Parse(roomId);

        public string? GetNextRoom(string roomId) => null;

        public IEnumerable<string> GetAllRoomIds() => [];
    }
}
