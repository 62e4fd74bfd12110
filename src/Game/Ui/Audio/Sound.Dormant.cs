namespace Kestrane.Game.Ui.Audio;

/// <content>Plays sounds that can be stopped. The game does not call these.</content>
public static partial class Sound
{
    /// <summary>Plays the caller's source if sound is enabled.</summary>
    public static void Play(SoundSource? source)
    {
        if (CanPlay(source))
            source!.Play();
    }

    /// <summary>Plays a sound that can be stopped before its end.</summary>
    public static void PlayLooping(Others type, float volume = 1)
    {
        var source = player.Value.Looping;
        (source.Clip, source.Volume) = (Resources.Sound($"Sounds/{type}"), volume);
        Play(source);
    }

    public static void StopLooping() => player.Value.Looping.Stop();
}
