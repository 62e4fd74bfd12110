/*
 * Checks the mixer by ear, so to speak, but without a device: sources play computed sine tones,
 * and the tests pull samples from Mixer.Current.Read. Sound is stereo with left and right
 * alternating, and the measurements use the left channel. Each read goes on where the one before
 * ended, so successive calls to Listen join into one continuous sound. The built-in sound files
 * are examined directly as samples.
 */
using System.Runtime.InteropServices;

namespace Kestrane.Engine.Tests;

public class SoundTests
{
    const int Rate = Mixer.Rate;

    [Fact]
    public void Twenty_at_once_are_as_clean_as_one()
    {
        using var stage = Stage.Start();
        var source = new Node("Source").Add<SoundSource>();
        for (var i = 0; i < 20; i++)
            source.PlayOnce(Tone(440, 1));
        // Two channels share the array, so it holds half a second.
        var sound = new float[Rate];
        Assert.Equal(0, Allocations.Of(() => Mixer.Current.Read(sound.AsSpan(0, 20))));
        Mixer.Current.Read(sound);

        var left = Left(sound);
        // Twenty full tones would add up to 20. Cutting them off flat at 1 would add overtones,
        // which the next check would report.
        Assert.InRange(left.Max(), 0.9f, 1);
        Assert.Equal(0, OtherThan(440, left), 0.001);
    }

    /// <summary>
    /// The clip holds 44 whole periods (440 × 0.1), so its end meets its beginning. A faulty seam
    /// would add other frequencies, as would poor resampling at pitch 1.5, where 660 is heard.
    /// </summary>
    [Theory]
    [InlineData(1, 440)]
    [InlineData(1.5, 660)]
    [InlineData(0.5, 220)]
    public void Pitch_raises_the_tone_and_the_loop_has_no_seam(float pitch, double heard)
    {
        using var stage = Stage.Start();
        var source = new Node("Source").Add(new SoundSource { Clip = Tone(440, 0.1), Loop = true, Pitch = pitch });
        source.Play();

        Assert.Equal(0, OtherThan(heard, Listen(1)), 0.001);
    }

    [Fact]
    public void Nothing_clicks_when_it_starts_changes_or_stops()
    {
        using var stage = Stage.Start();
        var source = new Node("Source").Add(new SoundSource { Clip = Tone(100, 1), Loop = true });
        source.Play();
        // 0.1234 seconds are 12.34 periods of 100 Hz, so the changes fall in mid-wave, where a
        // sudden one would show as a jump.
        var sound = Listen(0.1234);
        // This is 30.25 periods into the clip, right at a peak of the wave.
        source.Play(from: 0.3025);
        sound = [.. sound, .. Listen(0.1234)];
        source.Volume = 0.3f;
        sound = [.. sound, .. Listen(0.1234)];
        source.Mute = true;
        sound = [.. sound, .. Listen(0.1234)];
        source.Mute = false;
        sound = [.. sound, .. Listen(0.1234)];
        stage.Game.Pause(true);
        sound = [.. sound, .. Listen(0.1234)];
        stage.Game.Pause(false);
        sound = [.. sound, .. Listen(0.1234)];
        source.Node.Hide();
        sound = [.. sound, .. Listen(0.1234)];

        Assert.Equal(0, sound[^1]);
        // A full 100 Hz sine moves by at most 2π × 100 / Rate between two samples. The upper bound
        // leaves some room for fades, and the lower one rules out silence.
        Assert.InRange(sound.Zip(sound.Skip(1), (a, b) => Math.Abs(a - b)).Max(), 0.005, 0.02);
    }

    /// <summary>
    /// The tone's own 0.5 is multiplied by the source, call and effects volumes: 0.5 × 0.5 = 0.25
    /// when one of them is halved. Music volume does not touch effects, and 1.25 with 3 counts as
    /// 1.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1, 1, 0.5)]
    [InlineData(0.5, 1, 1, 1, 0.25)]
    [InlineData(1, 0.5, 1, 1, 0.25)]
    [InlineData(1, 1, 0.5, 1, 0.25)]
    [InlineData(1, 1, 1, 0.5, 0.5)]
    [InlineData(1.25, 3, 1, 1, 0.5)]
    public void Volumes_multiply_and_are_clamped_to_1(float own, float once, float effects, float music, double heard)
    {
        using var stage = Stage.Start();
        (Mixer.Current.EffectsVolume, Mixer.Current.MusicVolume) = (effects, music);
        new Node("Source").Add(new SoundSource { Volume = own }).PlayOnce(Tone(440, 1, volume: 0.5), once);

        Assert.Equal(heard, Listen(0.5).Max(), 0.01);
    }

    [Fact]
    public void A_source_knows_how_long_it_plays_without_a_device()
    {
        using var stage = Stage.Start();
        var source = new Node("Source").Add(new SoundSource { Clip = Tone(440, 1) });
        // The tolerance is a little more than one frame of 1/60 second, because the end is noticed
        // only between frames.
        Assert.Equal(1, SecondsPlaying(), 0.02);
        source.Pitch = 2;
        Assert.Equal(0.5, SecondsPlaying(), 0.02);
        source.Loop = true;
        source.Play();
        stage.Seconds(5);
        Assert.True(source.IsPlaying);

        double SecondsPlaying()
        {
            source.Play();
            var start = Time.Now;
            stage.Until(() => !source.IsPlaying);
            return Time.Now - start;
        }
    }

    [Fact]
    public void The_built_in_sounds_neither_clip_nor_click()
    {
        using var stage = Stage.Start();
        var paths = Resources.Bundle.Paths(AssetKind.Sound).ToArray();
        Assert.NotEmpty(paths);
        foreach (var path in paths)
        {
            // The samples begin after the 44 bytes of a plain WAV header.
            var samples = MemoryMarshal.Cast<byte, short>(Resources.Bytes(path).AsSpan(44));
            var (peak, step, sum) = (0, 0, 0L);
            for (var i = 2; i < samples.Length; i++)
            {
                // The cast matters: Math.Abs throws for the lowest short, but not for the same
                // value as an int.
                peak = Math.Max(peak, Math.Abs((int)samples[i]));
                // Channels alternate, so the previous sample of the same channel is two back.
                step = Math.Max(step, Math.Abs(samples[i] - samples[i - 2]));
                sum += samples[i];
            }
            // Compares the first left sample with the last left one. A loop is smooth if this jump
            // is no larger than the steps within the sound.
            var seam = Math.Abs(samples[0] - samples[^2]);

            // The highest peak is 1 dB below full, the lowest loud enough to be heard.
            Assert.True(peak is > 3000 and < 29204, $"{path} has its peak at {peak}");
            Assert.True(seam <= step, $"{path} jumps by {seam} from its end to its beginning");
            Assert.True(Math.Abs(sum / samples.Length) < 10, $"{path} is off centre by {sum / samples.Length}");
        }
    }

    [Fact]
    public void A_truncated_file_is_refused()
    {
        using var stage = Stage.Start();
        var file = Resources.Bytes("Sounds/Tick")!;

        Assert.True(SoundClip.FromWav(file).Length > 0.05);
        // Cuts the file inside its header and early samples, starting with no bytes at all.
        for (var length = 0; length < 200; length++)
            Assert.Throws<InvalidDataException>(() => SoundClip.FromWav(file[..length]));
    }

    static SoundClip Tone(double frequency, double seconds, double volume = 1)
    {
        var samples = new short[(int)(seconds * Rate) * 2];
        // Integer division gives both channels of a pair the same moment, hence the same value.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)(volume * 32767 * Math.Sin(Math.Tau * frequency * (i / 2) / Rate));
        return new SoundClip(samples);
    }

    static float[] Listen(double seconds)
    {
        // Casting before doubling keeps the count even, so no pair of channels is split between
        // reads.
        var sound = new float[(int)(seconds * Rate) * 2];
        Mixer.Current.Read(sound);
        return Left(sound);
    }

    static float[] Left(float[] stereo) => [.. stereo.Where((_, i) => i % 2 == 0)];

    // What share of the sound's power is not the one tone that should be there.
    static double OtherThan(double frequency, float[] sound)
    {
        // Skips the first tenth of a second, where the sound may still fade in. The next tenth
        // holds whole periods of 220, 440 and 660 Hz, so the sums below come out even.
        var settled = sound.AsSpan(Rate / 10, Rate / 10);
        var (sine, cosine, power) = (0.0, 0.0, 0.0);
        for (var i = 0; i < settled.Length; i++)
        {
            var (sin, cos) = Math.SinCos(Math.Tau * frequency * i / Rate);
            sine += sin * settled[i];
            cosine += cos * settled[i];
            power += settled[i] * settled[i];
        }
        // For a pure tone of amplitude A over N samples, the squared sums make (A × N / 2)². Times
        // 2 / N that is A² × N / 2, which equals the power and leaves 0. Silence gives NaN.
        return 1 - (sine * sine + cosine * cosine) * 2 / settled.Length / power;
    }
}
