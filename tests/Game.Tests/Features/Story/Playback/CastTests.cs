/*
 * Checks the characters that stand in a story scene: how they enter, walk, bob, change emotion,
 * make way for buttons and come back from stored data. Most tests start a PlaybackStage first and
 * dispose it at the end, since Cast and Emma look up a shared controller instance that the stage
 * brings to life. Time moves through stage.Seconds and stage.Frames, so a test can look at the
 * moment just before and just after a change. ShowRoom joins the three calls that bring the stored
 * cast and the task button into the room. The layout rule alone is tested without a stage, on
 * plain rectangles.
 */
using System.Numerics;
using Kestrane.Game.Features.Story.Playback.Cast;
using SkiaSharp;

namespace Kestrane.Game.Tests.Features.Story.Playback;

public class CastTests
{
    static CharacterSpriteController Cast => CharacterSpriteController.Instance!;

    /// <summary>
    /// The cast fails here if Emma was spawned as a plain character, so tests that use this
    /// property spawn her through SpawnIsometricCharacter or load her from storage.
    /// </summary>
    static IsometricCharacter Emma => (IsometricCharacter)Cast["emma"]!;

    [Theory]
    [InlineData("left", 0.8, "emma_walk1_iso", true)]
    [InlineData("back", 0.4, "emma_walk1_iso_back", false)]
    public void A_character_faces_its_way_and_walks_at_an_even_pace(string target, double seconds, string sprite, bool isMirrored)
    {
        using var stage = PlaybackStage.Start();
        // The emotion comes in upper case and under another name than its picture, so this also
        // covers the mapping from emotion to picture.
        Cast.SpawnIsometricCharacter("emma", "center", "SHOCKED");
        Assert.Equal("emma_surprised_iso", Emma.Image.Picture!.Name);
        Cast.MoveCharacter("emma", target);
        Assert.Equal((sprite, isMirrored), (Emma.Image.Picture.Name, Emma.IsMirrored));
        // The two looks bracket the arrival. For "left" she must still walk at 0.75 s and stand on
        // the mark at 0.85 s; "back" has half that time, 0.35 s and 0.45 s.
        stage.Seconds(seconds - 0.05);
        Assert.True(Emma.IsWalking);
        stage.Seconds(0.1);
        Assert.Equal((CharacterPosition.BuiltIn(target)!.AnchoredPosition, "neutral"), (Emma.Node.Position, Emma.CurrentEmotion));
    }

    [Fact]
    public void Bobs_never_carry_a_character_off_its_mark()
    {
        using var stage = PlaybackStage.Start();
        // An unknown position does not keep the character out: it is placed at zero.
        Cast.SpawnCharacter("comma", "nowhere", "sit");
        Assert.Equal(Vector2.Zero, Cast["comma"]!.Node.Position);
        Cast.MoveCharacter("comma", "door");
        stage.Seconds(2);
        // The loop header also moves time on. For 6 s the character speaks and falls silent in
        // turns of 0.2 s, so bobs are cut short again and again and any leftover offset would add
        // up.
        for (var i = 0; i < 30; i++, stage.Seconds(0.2))
            Cast.SetSpeaker(i % 2 == 0 ? "comma" : "", "neutral");
        // The node must match the mark exactly, as the bob may move just the image below it, by 3
        // at most.
        Assert.Equal(new(-300, 480), Cast["comma"]!.Node.Position);
        Assert.InRange(Cast["comma"]!.Image.Node.Position.Y, -3, 3);
    }

    [Fact]
    public void Somebody_who_is_fading_out_cannot_come_back_yet()
    {
        using var stage = PlaybackStage.Start();
        Cast.SpawnIsometricCharacter("emma", "left", null);
        Cast.DespawnCharacter("emma");
        // This spawn falls into the fade that the line above began. It must be dropped rather than
        // queued, or the cast would hold Emma after 0.4 s.
        Cast.SpawnIsometricCharacter("emma", "right", null);
        stage.Seconds(0.4);
        Assert.Empty(Cast.Characters);
    }

    [Fact]
    public void Applause_begins_with_its_second_frame_and_goes_on_until_an_emotion_is_set()
    {
        using var stage = PlaybackStage.Start();
        Cast.SpawnIsometricCharacter("emma", "left", null);
        Cast.PlayAnimation("emma", "clapping");
        Assert.Equal("emma_clapping_1", Emma.Image.Picture!.Name);
        // Twelve seconds are meant to outlast a clip that plays just once; after that only a new
        // emotion ends the clapping.
        stage.Seconds(12);
        Assert.True(Emma.IsPlayingFrameAnim);
        Cast.SetCharacterEmotion("emma", "sad");
        stage.Seconds(1);
        Assert.Equal("emma_sad_iso", Emma.Image.Picture.Name);
        // Set as an emotion, "clapping" leads to the same first picture as PlayAnimation does.
        Cast.SetCharacterEmotion("emma", "clapping");
        Assert.Equal("emma_clapping_1", Emma.Image.Picture.Name);
    }

    /// <summary>
    /// A character is 230 wide, so the mark -260 covers -375 to -145. Beside a button that ends at
    /// -380 it keeps a gap of 20 and moves to -245. In the second case the pair moves together by
    /// 15. In the third, 460 of width cannot keep that gap between -235 and 235, so the two stand
    /// edge to edge around zero. In the last, two equal marks end 250 apart, a width and a gap of
    /// 20.
    /// </summary>
    [Theory]
    [InlineData(new[] { -260f }, -380, 540, new[] { -245f })]
    [InlineData(new[] { -260f, 220 }, -380, 540, new[] { -245f, 235 })]
    [InlineData(new[] { -260f, 220 }, -235, 235, new[] { -115f, 115 })]
    [InlineData(new[] { -20f, -20 }, -400, 400, new[] { -125f, 125 })]
    public void Characters_step_aside_for_buttons_and_for_each_other(float[] marks, float left, float right, float[] shown)
    {
        // A right edge of 540 leaves no width for a second button, so one is put at a height of
        // 1500, below the characters, which reach from 410 to 870.
        SKRect[] buttons = [new(-540, 500, left, 700), right < 540 ? new(right, 500, 540, 700) : new(0, 1500, 540, 1700)];
        var characters = Array.ConvertAll(marks, x => SKRect.Create(x - 115, 410, 230, 460));
        Assert.Equal(shown, RoomPlacement.Arrange(characters, new(-540, 0, 540, 1920), buttons));
    }

    [Fact]
    public void The_stored_cast_returns_clear_of_buttons_and_forgets_nobody_whose_pictures_are_missing()
    {
        const string stored = """{"characters":[{"characterId":"emma","positionId":"left"},{"characterId":"victoria"}]}""";
        using var stage = PlaybackStage.Start();
        // The text must be stored before ShowRoom, which reads it.
        QVPrefs.SetString(PersistedCast.PERSISTED_CHARACTERS_KEY, stored);
        PlaybackStage.Room.Obstacles.Add(new(-540, 500, -380, 700));
        ShowRoom();
        // She is shown 15 beside her mark while her position is still "left", so the step aside is
        // a matter of display.
        Assert.Equal((-245, "left"), (Emma.Node.Position.X, Emma.CurrentPosition.PositionId));
        Assert.True(stage.FetchPack(1).Sees("Mend the floor"));
        // The stored text must stay the same to the letter: neither the shifted place nor the
        // absence of Victoria's pictures may be written back.
        Assert.Equal(stored, QVPrefs.GetString(PersistedCast.PERSISTED_CHARACTERS_KEY));
    }

    [Fact]
    public void The_next_task_can_be_read_beside_event_buttons_where_the_cast_finds_no_room()
    {
        using var stage = PlaybackStage.Start();
        PlaybackStage.Room.Obstacles.AddRange([new(-540, 900, -300, 1200), new(300, 900, 540, 1200)]);
        foreach (var (id, mark) in new[] { ("emma", "left"), ("james", "center"), ("margaret", "right") })
            Cast.SpawnIsometricCharacter(id, mark, null);
        ShowRoom();
        stage.Frames(2);
        const float buttonsEdge = -340; // They come with a margin of 40.
        // The button's position is relative to Emma, so its left edge is her x plus its x less
        // half its width. It must begin at the edge of the button area or up to 10 to the right of
        // it.
        Assert.InRange(Emma.Node.Position.X + Cast.TaskButton!.Position.X - Cast.TaskButton.Width / 2, buttonsEdge, buttonsEdge + 10);
    }

    [Fact]
    public void The_task_button_returns_when_nothing_began_and_else_waits_for_the_room()
    {
        using var stage = PlaybackStage.Start();
        // With half the room's width at 540, a mark at 420 lies near the right edge, where a
        // bubble could easily run out of sight.
        Cast.Positions.Add(new("edge", new(420, 410)));
        Cast.SpawnIsometricCharacter("emma", "edge", null);
        ShowRoom();
        Assert.True(stage.Seconds(0.5).Element("Task bubble").IsInSight);
        // The room has not been told to accept payment yet, so the bubble comes back with its
        // price after the tap.
        Assert.True(stage.Tap("Mend the floor").Seconds(0.5).Sees("3"));
        PlaybackStage.Room.CanPay = true;
        // Once the room can pay, the bubble stays away until ShowTaskButtons is called again.
        Assert.False(stage.Tap("Mend the floor").Seconds(0.5).Sees("Mend the floor"));
        PlaybackStage.Room.Cost = -1;
        Cast.ShowTaskButtons();
        Assert.True(stage.Sees("Complete"));
        // The refused tap reaches the room as well as the accepted one.
        Assert.Equal(2, PlaybackStage.Room.Taps);
    }

    static void ShowRoom()
    {
        // The characters are loaded before the buttons are shown, because the task button is
        // placed relative to a character.
        Cast.LoadPersistedCharacters();
        Cast.UseRoomContainer();
        Cast.ShowTaskButtons();
    }
}
