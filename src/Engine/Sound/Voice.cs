using System.Numerics;
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Sound;

/// <summary>One playback of a clip: controlled by the main thread, mixed on the audio thread.</summary>
sealed class Voice(SoundSource source, SoundClip clip, float volume, float pitch, bool loops, double from)
{
    // A change from silence to full volume takes 10 ms, or it would be heard as a click.
    const float GainStep = 1 / (0.01f * Mixer.Rate);

    double place = from * clip.Rate;

    // What begins in its middle rises from silence.
    float? gain = from > 0 ? 0 : null;
    bool stopped;

    /// <summary>The end time on the game's clock, which works without a sound device.</summary>
    public double End { get; private set; } = loops ? double.PositiveInfinity : Time.UnscaledNow + (clip.Length - from) / pitch;

    /// <summary>The playback speed; changing it moves the end time.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            End = Time.UnscaledNow + (End - Time.UnscaledNow) * pitch / value;
            pitch = value;
        }
    }

    /// <summary>How many seconds of the clip have been mixed.</summary>
    public double Place => place / clip.Rate;

    public bool IsMusic => source.IsMusic;

    public void Stop() => stopped = true;

    /// <summary>Mixes its next block into the output, scaled by a factor; false once it has finished.</summary>
    public bool Mix(Span<Vector2> output, float share)
    {
        var target = stopped || source.Mute ? 0 : volume * source.Volume * share;
        var now = gain ?? target;
        var step = (double)pitch * clip.Rate / Mixer.Rate;
        foreach (ref var frame in output)
        {
            now += Math.Clamp(target - now, -GainStep, GainStep);
            frame += now * clip.At(place, loops);
            place += step;
            if (loops && place >= clip.Frames)
                place %= clip.Frames;
        }
        gain = now;
        return place < clip.Frames && !(stopped && now == 0);
    }
}
