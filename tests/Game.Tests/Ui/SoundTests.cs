using Kestrane.Game.Testing.Screens;

namespace Kestrane.Game.Tests.Ui;

public class SoundTests
{
    // Between them, these have every kind of control: buttons, switches, a slider, a field, a toast and a backdrop.
    [Theory]
    [InlineData("Menu: settings")]
    [InlineData("Achievements")]
    [InlineData("Booster: confirm")]
    [InlineData("Cards: inspection")]
    [InlineData("Daily: invitation")]
    public void A_tap_on_anything_pressable_makes_a_sound(string name)
    {
        var screen = GameScreen.All.Single(screen => screen.Name == name);
        int count;
        using (var stage = screen.Show())
            count = stage.Pressables.Count;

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
        NextPeak();
        Sound.Play("Fanfare");
        Assert.Equal(0, NextPeak());
    }

    /// <summary>The highest of the next half second.</summary>
    static float NextPeak()
    {
        var samples = new float[Mixer.Rate];
        Mixer.Current.Read(samples);
        return samples.Max(Math.Abs);
    }
}
