/*
 * Checks which episode the StoryManager offers after a task, which ones it counts as seen, and how
 * it treats unreadable episodes. The seen episodes are one comma-separated string in QVPrefs, and
 * the tests compare it as a whole, so the order in which ids are added matters too. The stage
 * comes first in each test, as it provides the manager and its six episodes.
 */
using Kestrane.Game.Features.Story.Playback;

namespace Kestrane.Game.Tests.Features.Story.Playback;

public class EpisodeTriggerTests
{
    static StoryManager Story => StoryManager.Instance;

    static string Seen => QVPrefs.GetString(StoryManager.SeenKey);

    [Fact]
    public void A_task_episode_waits_for_its_tasks_and_for_the_rooms_opening()
    {
        using var stage = PlaybackStage.Start();
        Assert.True(Story.ShouldTriggerOnTaskComplete("foyer", 3, out var id));
        Assert.Equal("ch1_ep1", id);
        // All three tasks are done, yet nothing is offered: the second episode waits until the
        // first has been seen.
        Assert.Null(Next("floor", "sofa", "desk"));
        Story.MarkEpisodeSeen("ch1_ep1");
        Assert.False(Story.ShouldTriggerOnTaskComplete("foyer", 4, out _));
        Assert.Null(Next("floor", "sofa"));
        Assert.Equal("ch1_ep2", Next("floor", "sofa", "desk"));

        // Stands in for the room's progress, so a test can name the finished tasks without storing
        // any.
        static string? Next(params string[] done) =>
            Story.GetNextTriggeredEpisode((room, task) => room == "foyer" && done.Contains(task));
    }

    [Fact]
    public void Marking_an_episode_marks_the_earlier_ones_of_its_room()
    {
        using var stage = PlaybackStage.Start();
        // An unknown id and empty entries are put in beforehand. The id must survive the next
        // write, and the empty entries must go.
        QVPrefs.SetString(StoryManager.SeenKey, "gone,,");
        Story.MarkEpisodeSeen("ch1_ep3");
        Story.MarkEpisodeSeen("ch2_ep1");
        // The marked episode is written first and the earlier ones of its room follow. Chapter 1
        // is untouched by the second call, as it is complete already.
        Assert.Equal("gone,ch1_ep3,ch1_ep1,ch1_ep2,ch2_ep1", Seen);
        Assert.Equal(
            (1, "ch2_ep2", (5, 6)), (Story.GetHighestSeenEpisodeNumber(), Story.GetNextUnseenEpisodeId(), Story.GetProgress()));
    }

    [Fact]
    public void Completing_a_room_at_once_leaves_its_final_episode_to_be_seen()
    {
        using var stage = PlaybackStage.Start();
        Story.MarkEpisodesForBulkRoomCompletion("kitchen", chapter: 2, finalTaskOrder: 5);
        // The third episode of chapter 2 stays out of the list, so the room's ending can still be
        // played.
        Assert.Equal("ch1_ep1,ch1_ep2,ch1_ep3,ch2_ep1,ch2_ep2", Seen);
    }

    [Theory]
    [InlineData("kitchen")]
    [InlineData(null)]
    public void A_pack_that_arrives_during_or_after_the_last_renovation_does_not_swallow_the_rooms_ending(string? shown)
    {
        using var stage = PlaybackStage.Start();
        QVPrefs.SetInt("room_state_foyer", 2);
        QVPrefs.SetInt("room_state_kitchen", 2);
        // The room on view is the finished kitchen in one case and none in the other; the arriving
        // pack must leave the same list in both.
        PlaybackStage.Room.CurrentRoomId = shown;
        stage.FetchPack(1);
        Assert.Equal("ch1_ep1,ch1_ep2,ch1_ep3,ch2_ep1,ch2_ep2", Seen);
    }

    /// <summary>
    /// The four texts fail in different ways: cut off, a word for a number, a null line and an
    /// empty id.
    /// </summary>
    [Theory]
    [InlineData("""{ "episodeId": "x", """)]
    [InlineData("""{ "episodeId": "x", "chapter": "one" }""")]
    [InlineData("""{ "episodeId": "x", "scenes": [{ "dialog": [null] }] }""")]
    [InlineData("""{ "episodeId": "" }""")]
    public void A_broken_episode_is_skipped_with_a_warning(string text)
    {
        using var stage = PlaybackStage.Start();
        Story.AddEpisode(text);
        // The count is still six and there is exactly one warning, so the bad text neither gets in
        // nor throws.
        Assert.Equal(6, Story.Episodes.Count());
        Assert.Single(stage.LogOf("[StoryManager] Skipping"));
    }
}
