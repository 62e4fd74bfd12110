using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Sound;

/// <summary>Plays its own clip, which can loop, and any number of one-shot clips on top.</summary>
public sealed class SoundSource : Component
{
    Voice? playing;

    /// <summary>What <see cref="Play"/> plays.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>The volume of all that it plays, from 0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>The playback speed: 2 is an octave up. Clips started by <see cref="PlayOnce"/> keep their own.</summary>
    public float Pitch
    {
        get;
        set
        {
            field = Math.Clamp(value, 0.1f, 10);
            playing?.Pitch = field;
        }
    } = 1;

    /// <summary>Whether <see cref="Play"/> repeats the clip until it is stopped.</summary>
    public bool Loop { get; set; }

    /// <summary>Silences the source while its sounds run on.</summary>
    public bool Mute { get; set; }

    /// <summary>Whether the music volume applies to it instead of the effects volume.</summary>
    public bool IsMusic { get; set; }

    /// <summary>Whether the clip is still playing.</summary>
    public bool IsPlaying => playing?.End > Time.UnscaledNow;

    /// <summary>How far it is in the clip, in seconds.</summary>
    public double Place => playing?.Place ?? 0;

    /// <summary>Plays the clip.</summary>
    /// <param name="from">Where to begin, in seconds.</param>
    public void Play(double from = 0)
    {
        Stop();
        if (IsRunning && Clip is not null)
            playing = Start(Clip, 1, Pitch, Loop, from);
    }

    /// <summary>Ends the clip; what was started with <see cref="PlayOnce"/> rings out.</summary>
    public void Stop()
    {
        playing?.Stop();
        playing = null;
    }

    /// <summary>Plays a clip once, on top of all others. Null, as for a missing sound, is silent.</summary>
    /// <param name="clip">The sound.</param>
    /// <param name="volume">A factor on the source's volume, clamped to 1.</param>
    /// <param name="pitch">A factor on the source's pitch.</param>
    public void PlayOnce(SoundClip? clip, float volume = 1, float pitch = 1)
    {
        if (clip is not null)
            Start(clip, Math.Clamp(volume, 0, 1), Pitch * Math.Max(0.1f, pitch), loops: false, from: 0);
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Stop();

    Voice Start(SoundClip clip, float volume, float pitch, bool loops, double from)
    {
        var voice = new Voice(this, clip, volume, pitch, loops, from);
        Mixer.Of(Game).Add(voice);
        return voice;
    }
}
