/*
 * Taps or presses on at a steady pace, as an impatient player does, and checks that this neither
 * closes a window that has just come up nor opens one after an episode. The point to tap is looked
 * up once at the start, so later taps land there whatever lies above it by then.
 */
using Kestrane.Game.Features.Story.Playback;

namespace Kestrane.Game.Tests.App;

public class StrayTapTests
{
    // In these windows the player taps beside the card, which would close it.
    [Theory]
    [InlineData("Treasure", "How to Play", 1280, 720)]
    [InlineData("Cards", "How to Play", 1280, 720)]
    [InlineData("Play", "Complete The Foyer?", 540, 960)]
    [InlineData("OK", "Your progress is not being saved", 540, 960)]
    public void What_comes_by_itself_is_seen_for_a_second_however_the_player_taps_on(
        string tapped, string text, int width, int height)
    {
        using var stage = StoryStage.Start(stars: 40, tasksDone: 2, level: 70).Resize(width, height).FinishTurning();
        if (tapped == "OK")
            Popups.CannotSave();
        var place = stage.PointOf(tapped);
        // The loop ends as soon as the text is seen; ten taps of 0.46 seconds give it 4.6 seconds
        // at most.
        for (var taps = 0; taps < 10 && !stage.Sees(text); taps++)
            TapOn();
        // Two more taps take 0.92 seconds, so the window must outlast nearly a second of tapping.
        TapOn();
        TapOn();
        Assert.True(stage.Sees(text));

        void TapOn() => stage.Press(place).Release(place).Seconds(0.46);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Space)]
    public void Who_reads_on_beyond_an_episode_opens_nothing_with_it(Key? key)
    {
        using var stage = StoryStage.Start(tasksDone: 2);
        var place = stage.PointOf("Play");
        StoryManager.Instance.PlayEpisode("ch1_ep1");
        while (StoryManager.Instance.IsEpisodePlaying)
            ReadOn();
        ReadOn();
        ReadOn();
        Assert.Empty(QVModal.OpenModals);
        // The same place does open a window now, which proves that the button was there to be hit
        // before.
        stage.Tap(place).Seconds(0.5);
        Assert.Single(QVModal.OpenModals);

        void ReadOn() => (key is { } pressed ? stage.Press(pressed) : stage.Press(place).Release(place)).Seconds(0.9);
    }
}
