/*
 * Checks which actions are heard, through Sound.OnPlay, and how loud they are, through the samples
 * that the mixer returns. NextPeak takes half a second out of the mixer with each call, so it also
 * moves the sounds on; the tests use it both to measure and to let sound pass.
 */
using Kestrane.Game.Features.Story.Shell;
using Kestrane.Game.Testing.Screens;

namespace Kestrane.Game.Tests.Ui;

public class SoundTests
{
    // Between them, these and those that sleep have every kind of control: buttons, switches, a slider, a field, a toast and a
    // backdrop.
    [Theory]
    [InlineData("Menu: settings")]
    [InlineData("Cards: inspection")]
    [InlineData("Daily: invitation")]
    public void A_tap_on_anything_pressable_makes_a_sound(string name)
    {
        var screen = GameScreen.All.Single(screen => screen.Name == name);
        int count;
        using (var stage = screen.Show())
            count = stage.Pressables.Count;

        // Without this an empty screen would pass. Each control then gets a new screen, since a
        // tap may change or close the one it is made on. The listener is added after the screen is
        // shown, so sounds of its opening do not count.
        Assert.NotEqual(0, count);
        Assert.All(Enumerable.Range(0, count), index =>
        {
            using var stage = screen.Show();
            var (node, heard) = (stage.Pressables[index], new List<string>());
            Sound.OnPlay.Add(heard.Add);
            stage.Tap(node).Frames();
            Assert.True(heard.Count > 0, $"{node} is silent");
        });
    }

    [Fact]
    public void Copies_of_a_sound_are_no_louder_than_one_in_the_same_frame_and_as_loud_later()
    {
        var one = PeakOf(copies: 1);

        Assert.InRange(one, 0.1f, 0.5f);
        // Five plays in one frame must not add up, hence the exact comparison.
        Assert.Equal(one, PeakOf(copies: 5));

        static float PeakOf(int copies)
        {
            using var stage = Stage.Start();
            for (var i = 0; i < copies; i++)
                Sound.Play("Coin");
            var peak = NextPeak();
            stage.Seconds(2);
            Sound.Play("Coin");
            Assert.Equal(peak, NextPeak());
            return peak;
        }
    }

    [Fact]
    public void Sounds_that_are_switched_off_fall_silent_at_once()
    {
        using var stage = Stage.Start();
        Sound.Play("Fanfare");
        Assert.True(NextPeak() > 0.1f);
        Sound.SetEnabled(false);
        // This half second is read and dropped; the check is on a sound that is started after it.
        NextPeak();
        Sound.Play("Fanfare");
        Assert.Equal(0, NextPeak());
    }

    [Fact]
    public void A_tune_goes_on_where_it_was_left_and_rests_below_a_cue()
    {
        using var stage = Stage.Start();
        Music.Play(Music.Type.Home);
        var tune = Find.All<SoundSource>().Single(source => source.IsMusic);
        stage.Until(() => tune.IsPlaying);
        Assert.True(NextPeak() > 0);
        Music.Play(Music.Type.Story);
        stage.Seconds(1).Until(() => tune is { Volume: 1, IsPlaying: true });
        // A tune moves on as the mixer is read, not with the stage's clock. Story has not been
        // read, so its place is still 0; Home was read for the half second of NextPeak above and
        // resumes at 0.5.
        Assert.Equal(0, tune.Place);
        Music.Play(Music.Type.Home);
        stage.Until(() => tune.Place > 0);
        Assert.InRange(tune.Volume, 0, 0.2f);
        stage.Seconds(1).Until(() => tune is { Volume: 1, IsPlaying: true });
        Assert.Equal(0.5, tune.Place, 0.01);

        MusicManager.Instance.PlaySuspensefulCue();
        stage.Seconds(1);
        Assert.Equal(0, tune.Volume);
        stage.Seconds(7);
        Assert.Equal(1, tune.Volume);
    }

    /// <summary>The highest of the next half second.</summary>
    static float NextPeak()
    {
        // Rate floats make half a second, since the samples of two channels alternate.
        var samples = new float[Mixer.Rate];
        Mixer.Current.Read(samples);
        return samples.Max(Math.Abs);
    }
}
