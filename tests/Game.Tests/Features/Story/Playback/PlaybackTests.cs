/*
 * Plays short scripted episodes and built-in ones, and checks what the player sees and which
 * events are raised in which order. Most tests go through Play, which starts the stage, hooks up
 * the event log, wraps the given JSON members into an episode called "test" and plays it. Taps and
 * time then drive the dialogue, and the log is compared at the end. xUnit creates a new object for
 * every test case, so the log starts empty each time.
 */
using System.Numerics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Playback.Dialogue;
using SkiaSharp;

namespace Kestrane.Game.Tests.Features.Story.Playback;

public class PlaybackTests
{
    /// <summary>
    /// Five lines in two scenes. The tests rely on its details: the shake at the start, the odd
    /// capitals of the second speaker, the letter that belongs to the second scene, and the move
    /// and the happy portrait that come only in the last two lines.
    /// </summary>
    const string TwoScenes = """
        "scenes": [
          { "background": "foyer", "effects": { "screenShake": true },
            "stageSetup": [{ "action": "spawn", "characterId": "emma", "position": "left" }],
            "dialog": [{ "speaker": "emma", "text": "The first line" }, { "speaker": "McKAY", "text": "Two" },
                { "text": "Three" }] },
          { "background": "foyer", "overlay": { "type": "letter", "text": "Dear Junie" },
            "dialog": [{ "text": "Four", "stage": { "action": "move", "characterId": "emma", "position": "right" } },
                       { "speaker": "emma", "portrait": "emma_v5_happy", "text": "Five" }] }]
        """;

    /// <summary>
    /// The scene after the cliffhanger must not be reached, as the cliffhanger ends the episode.
    /// </summary>
    const string Cliffhanger = """
        "unlocksRoom": "kitchen",
        "scenes": [{ "background": "foyer", "dialog": [{ "text": "Hush" }], "cliffhanger": { "text": "A bell" } },
                   { "background": "foyer", "dialog": [{ "text": "Never" }] }]
        """;

    readonly List<string> events = [];

    static StoryManager Story => StoryManager.Instance;

    static DialogUI Box => PlaybackStage.Box;

    [Fact]
    public void Taps_complete_a_line_and_then_lead_through_the_scenes_to_the_end()
    {
        using var stage = Play(TwoScenes);
        // The first of five lines gives a progress of 0.2.
        Assert.Equal((true, 0.2f), (Box.IsTyping, Box.Progress));
        // The first tap completes the line while it is being typed. The second comes 0.2 s later
        // and must not turn the page, so a quick double tap cannot skip a line that was never
        // read.
        stage.Seconds(0.1).TapScene().Seconds(0.2).TapScene();
        Assert.True(stage.Sees("The first line") && stage.Sees("Junie") && !Box.IsTyping);
        Assert.True(stage.Seconds(0.3).Read().Sees("Mckay"));
        Assert.False(stage.Sees("Dear Junie"));
        // The letter comes with the fourth line, the first of the second scene.
        Assert.True(stage.Read(2).Sees("Four") && stage.Sees("Dear Junie"));
        stage.Read(2).Seconds(0.3);
        Assert.Equal(["start", "watched True", "end", "complete test"], events);
        Assert.False(stage.Sees("Skip"));
    }

    [Fact]
    public void A_shake_in_the_first_line_leaves_the_panel_where_it_belongs()
    {
        using var stage = Play(TwoScenes).Seconds(1);
        // A second is enough for the shake to end, and both nodes must be back at exactly zero, or
        // the panel would stay askew.
        Assert.Equal((Vector2.Zero, Vector2.Zero), (stage.Element("Panel").Position, stage.Element("Body").Position));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void Nobody_stands_behind_their_own_portrait(int width, int height)
    {
        // The turn is finished before the episode starts, so the layout for the new shape is in
        // force from the first line.
        using var stage = PlaybackStage.Start().Resize(width, height).FinishTurning();
        Story.PlayEpisode("ch1_ep1");
        stage.Read(2);
        var junie = CharacterSpriteController.Instance![CharacterSpriteController.Heroine]!;

        // On an upright screen she is hidden while this line is shown; on a wide one there is room
        // for both. One line later she is in view either way.
        Assert.Equal(width > height, junie.IsVisible);
        stage.Read();
        Assert.True(junie.IsVisible);
    }

    [Fact]
    public void A_third_speaker_replaces_whoever_did_not_speak_last()
    {
        var sides = new SpeakerSides();
        // Worked through: A takes the left and B the right. C comes after A has spoken, so it
        // replaces B on the right. B returns after C and replaces A on the left. The empty speaker
        // changes nothing, and B stays left.
        Assert.Equal(
            "LRLRLLL",
            string.Concat("A,B,A,C,B,,B".Split(',').Select(id => sides.DetermineAndUpdateSpeakerSide(id) ? 'R' : 'L')));
    }

    [Fact]
    public void Asking_to_skip_loses_no_line_and_skipping_leaves_the_final_cast()
    {
        using var stage = Play(TwoScenes).Seconds(1);
        // Answering "No" must lead back to the same line, which the question covered but did not
        // advance.
        stage.Tap("Skip").Seconds(0.5).Tap("No").Seconds(0.5);
        Assert.True(stage.Sees("The first line"));
        stage.Tap("Skip").Seconds(0.5).Tap("Yes").Seconds(0.5);
        // Skipping raises the same events as reading to the end; just the watched flag differs.
        Assert.Equal(["start", "watched False", "end", "complete test"], events);
        // Emma stands right and looks happy although neither line was shown: the skip has to apply
        // the stage directions and portraits of the lines it passes over.
        Assert.Equal(
            """{"characters":[{"characterId":"emma","positionId":"right","emotion":"happy","direction":1}]}""",
            QVPrefs.GetString(PersistedCast.PERSISTED_CHARACTERS_KEY));
    }

    [Fact]
    public void The_space_bar_reads_on_and_the_back_key_asks_to_skip()
    {
        using var stage = StoryStage.AtHome().EnterStory().UntilSeen("Skip");
        // Each press waits until the typing has stopped, so it turns the page instead of
        // completing the line. Two presses lead to the third line, at a progress of 0.3.
        for (var i = 0; i < 2; i++)
            stage.Until(() => !Box.IsTyping).Press(Key.Space);
        Assert.Equal(0.3f, Box.Progress);
        Assert.True(stage.Press(Key.Escape).Seconds(0.5).Sees("Skip this episode?"));
    }

    [Fact]
    public void An_episode_that_starts_as_another_ends_plays_to_its_own_end()
    {
        using var stage = Play(TwoScenes);
        // The next episode starts inside the end event of the first, before that one has reported
        // its completion. The report must still carry the id "test", and the new episode must not
        // be closed along with the old.
        Story.OnDialogEnd.Add(() =>
        {
            if (Story.ShouldTriggerOnRoomEnter("foyer", out var id))
                Story.PlayEpisode(id);
        });
        stage.Read(5).Seconds(1).Read(10);
        Assert.Equal(["complete test", "complete ch1_ep1"], events.Where(name => name.StartsWith("complete")));
    }

    [Fact]
    public void A_cliffhanger_ends_the_episode_by_itself_and_leaves_the_room_dark_until_it_is_cleared()
    {
        // The cliffhanger is still up after 3.6 s and gone by 4.1 s, without a tap.
        using var stage = Play(Cliffhanger).Read().Seconds(3.6);
        Assert.True(Story.IsEpisodePlaying);
        stage.Seconds(0.5);
        Assert.Equal(["start", "watched True", "end", "complete test", "test unlocks kitchen"], events);
        Assert.True(stage.Sees("Darkness"));
        Story.ClearDarkOverlay();
        // The overlay takes a moment to fade, hence the 0.4 s before the look.
        Assert.False(stage.Seconds(0.4).Sees("Darkness"));
    }

    [Fact]
    public void A_tap_on_a_cliffhanger_turns_the_screen_black_for_good()
    {
        // This tap follows the last line at once and must not end the cliffhanger; the one a
        // second later does.
        using var stage = Play(Cliffhanger).Read().TapScene();
        Assert.True(Story.IsEpisodePlaying);
        stage.Seconds(1).TapScene();
        Assert.False(Story.IsEpisodePlaying || stage.Sees("A bell"));
        stage.Seconds(1);
        // Another second passes first, so a darkness that faded out again would be noticed.
        Assert.Equal(SKColors.Black, Box.Effects.Darkness.Color);
    }

    [Fact]
    public void Neither_a_cliffhanger_nor_the_question_to_skip_outlives_its_episode()
    {
        using var stage = Play(Cliffhanger).Read().Seconds(1);
        Story.PlayEpisode("ch1_ep2");
        // Five seconds go beyond the point where the first cliffhanger would have ended its
        // episode, so a timer left running would show up in the log or in the panel's position.
        Assert.Equal(Vector2.Zero, stage.Seconds(5).Element("Panel").Position);
        stage.Tap("Skip").Seconds(0.5);
        Story.PlayEpisode("ch1_ep1");
        Assert.False(stage.Seconds(0.5).Sees("Yes"));
        // Three starts and nothing else: an episode that is replaced reports neither an end nor a
        // completion.
        Assert.Equal(["start", "start", "start"], events);
    }

    [Fact]
    public void An_episode_without_words_counts_as_watched()
    {
        // The sole line is blank, so the episode ends within PlayEpisode, before any time passes,
        // and still raises all its events.
        using var stage = Play(""" "scenes": [{ "dialog": [{ "text": " " }] }] """);
        Assert.Equal(["start", "watched True", "end", "complete test"], events);
        Assert.True(Story.HasSeenEpisode("test"));
    }

    [Fact]
    public void The_developers_key_plays_an_episode_and_leaving_the_scene_abandons_it()
    {
        using var stage = PlaybackStage.Start().Press(Key.S);
        Assert.True(Story.IsEpisodePlaying);
        Scenes.Open(SceneNames.Game);
        stage.Until(() => Scenes.Active.Name == SceneNames.Game);
        // Leaving stops the episode without marking it as seen, so it can be offered again.
        Assert.False(Story.IsEpisodePlaying || Story.HasSeenEpisode("ch1_ep1"));
    }

    /// <summary>
    /// The listeners are added before PlayEpisode, which may raise events at once. The caller owns
    /// the returned stage and has to dispose it.
    /// </summary>
    Stage Play(string members)
    {
        var stage = PlaybackStage.Start();
        Story.OnDialogStart.Add(() => events.Add("start"));
        Story.OnEpisodeReported.Add(watched => events.Add($"watched {watched}"));
        Story.OnDialogEnd.Add(() => events.Add("end"));
        Story.OnEpisodeComplete.Add(id => events.Add($"complete {id}"));
        Story.OnEpisodeCompleteWithRoom.Add((id, room) => events.Add($"{id} unlocks {room}"));
        // With two dollar signs a value needs double braces, so the single braces of the JSON stay
        // as they are.
        Story.AddEpisode($$"""{ "episodeId": "test", {{members}} }""");
        Story.PlayEpisode("test");
        return stage;
    }
}
