/*
 * Checks the story's content and the code that finds it: episodes, rooms, packs, pictures and
 * portraits. The longest test walks through the whole story as a player would, from room to room
 * and task to task, and Watch plays each episode on the way while testing its text in two screen
 * shapes. The others feed in small faulty or odd data and look at what the checker, the pack index
 * and the name rules make of it.
 */
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Playback.Packs;
using Kestrane.Game.Features.Story.Playback.Testers;

namespace Kestrane.Game.Tests.Features.Story.Playback;

public class StoryContentTests
{
    static StoryManager Story => StoryManager.Instance;

    [Fact]
    public void The_whole_story_is_reached_in_order_and_plays_to_its_end_with_every_line_in_its_box()
    {
        // Both packs are fetched first, since later rooms and their episodes are known only once
        // their pack is there.
        using var stage = PlaybackStage.Start().FetchPack(1).FetchPack(2);
        Assert.Empty(StoryChecker.Check());
        var played = new List<string>();
        string? room = "foyer";
        Story.OnEpisodeComplete.Add(played.Add);
        // An episode that unlocks a room sets the next stop of the walk.
        Story.OnEpisodeCompleteWithRoom.Add((_, next) => room = next);
        while (room is { } current)
        {
            // Cleared before the room is played, so the loop ends by itself after a room whose
            // episodes unlock nothing.
            room = null;
            Assert.True(Story.ShouldTriggerOnRoomEnter(current, out var id));
            Watch(stage, id);
            for (var task = 1; task <= 5; task++)
            {
                if (Story.ShouldTriggerOnTaskComplete(current, task, out id))
                    Watch(stage, id);
            }
        }
        // The order played must be the order of the story. An episode that no trigger reaches, or
        // a broken link between rooms, shows up here as a gap.
        Assert.Equal(Story.Episodes.OrderBy(episode => episode.Place).Select(episode => episode.episodeId), played);
        // The fixed count keeps the comparison above from passing when both lists lack the same
        // episodes; it has to change when an episode is added.
        Assert.Equal(18, played.Count);
        Assert.Empty(stage.Errors);
        Assert.Empty(stage.LogOf("[StoryManager] Portrait"));
        // Messages about saving are the one kind allowed from the sprites; any other, such as one
        // about a picture, fails the test.
        Assert.All(stage.LogOf("[CharacterSprite]"), line => Assert.StartsWith(" Saved", line));
    }

    [Fact]
    public void The_checker_names_what_an_episode_lacks()
    {
        using var stage = PlaybackStage.Start();
        // One fault of each kind, each with a name of its own, so a failure tells which check no
        // longer reports.
        Story.AddEpisode("""
            { "episodeId": "x", "background": "foyer", "trigger": "task_complete", "trigger_room": "foyer",
                "trigger_task_order": 9,
              "scenes": [{ "background": "attic",
                  "stageSetup": [{ "action": "spawn", "characterId": "nobody", "position": "roof" }],
                           "dialog": [{ "speaker": "ghost", "portrait": "ghost_sad", "text": "Boo" }] }] }
            """);
        // Here the character is known and only the emotion at the spawn is not.
        Story.AddEpisode("""
            { "episodeId": "y", "scenes": [{ "stageSetup": [{ "action": "spawn", "characterId": "emma", "state": "angry" }],
                "dialog": [{ "text": "Hm" }] }] }
            """);
        var faults = string.Join('\n', StoryChecker.Check());
        Assert.All(["order=9", "'attic'", "'nobody'", "'roof'", "'ghost'", "'ghost_sad'", "angry"], name => Assert.Contains(name, faults));
    }

    [Fact]
    public void Rooms_and_episodes_appear_when_their_pack_arrives()
    {
        using var stage = PlaybackStage.Start();
        // Looked up before the fetch as well, to prove that the pack is what brings the library.
        Assert.Null(StoryAssetProvider.LoadRoomData("library"));
        Assert.False(Story.ShouldTriggerOnRoomEnter("library", out _));
        stage.FetchPack(1);
        Assert.NotNull(StoryAssetProvider.LoadBackgroundSprite("library_abandoned"));
        Assert.NotNull(StoryAssetProvider.LoadEpisodeData("ch4_ep2"));
        Assert.True(Story.ShouldTriggerOnRoomEnter("library", out _));
    }

    [Fact]
    public void A_room_claimed_twice_stays_with_the_first_entry_and_an_unknown_one_goes_to_the_last_pack()
    {
        // The entries are out of order on purpose, with a null and an empty one between them. One
        // pack is named by its bundle and the other by its id, and both must end up with both
        // names.
        var index = new StoryPackIndex(
        [
            new() { runtimeBundleName = "story_pack_2", rooms = ["attic", "world_map"] },
            null,
            new(),
            new() { packId = "story_pack_1", rooms = ["cellar", "attic"] },
        ]);
        Assert.Equal(["story_pack_1_ondemand", "story_pack_2_ondemand"], index.Packs.Select(pack => pack.runtimeBundleName));
        // The attic is claimed twice and goes to the entry listed first, although the packs
        // themselves are sorted by name. The unknown room falls to the last pack after sorting.
        Assert.All(
            ["attic", "world_map", "unknown"], room => Assert.Equal("story_pack_2", index.GetPackEntryForRoom(room).packId));
        // The ordered list follows the sorted packs and keeps the double attic, while RoomIds
        // holds each room once. The world map is in neither, though it can be asked for.
        Assert.Equal(["cellar", "attic", "attic"], index.RoomIdsOrdered);
        Assert.Equal(["attic", "cellar"], index.RoomIds);
    }

    /// <summary>
    /// A number or "abandoned" at the end is cut off, any other ending stays. "_3" stays whole, as
    /// cutting it would leave no name.
    /// </summary>
    [Theory]
    [InlineData("foyer_12", "foyer")]
    [InlineData("foyer_abandoned", "foyer")]
    [InlineData("foyer_clean", "foyer_clean")]
    [InlineData("_3", "_3")]
    public void A_picture_finds_its_room_by_its_name(string picture, string room) =>
        Assert.Equal(room, StoryPackNames.GetRoomFromSpriteName(picture));

    /// <summary>
    /// Both halves of a key can be replaced, the person and the emotion, and capitals do not
    /// matter. A key without an emotion finds nothing.
    /// </summary>
    [Theory]
    [InlineData("oliver_concerned", "james_sad")]
    [InlineData("emma_smug", "emma_v5_happy")]
    [InlineData("Lily_Furious", "sophie_neutral")]
    [InlineData("james", null)]
    public void A_missing_portrait_falls_back_to_the_nearest(string key, string? shown)
    {
        using var stage = PlaybackStage.Start();
        Assert.Equal(shown, Story.GetPortrait(key)?.Name);
    }

    static void Watch(Stage stage, string id)
    {
        Story.PlayEpisode(id);
        // Forty taps are the limit, so an episode that never ends fails at the check below instead
        // of hanging the run.
        for (var taps = 0; taps < 40 && Story.IsEpisodePlaying; taps++)
        {
            Assert.Empty(TextReport.Tight());
            // The same line is laid out again on a wide screen, then the upright shape is restored
            // before the tap that reads on.
            Assert.Empty(stage.Resize(960, 540).Errors.Concat(TextReport.Tight()));
            stage.Resize(540, 960).Seconds(0.2).TapScene();
        }
        Assert.True(Story.HasSeenEpisode(id));
        // Whatever the episode did on stage, the heroine must be in the cast when it is over.
        Assert.NotNull(CharacterSpriteController.Instance![CharacterSpriteController.Heroine]);
    }
}
