namespace Kestrane.Game.Core.Player.Providers;

/// <summary>The story's switches for music and sounds, and the cue below its cliffhangers.</summary>
public interface IAudioSettingsProvider
{
    void SetMusicEnabled(bool isEnabled);

    void SetSoundEnabled(bool isEnabled);

    void PlaySuspensefulCue();

    void StopSuspensefulCue();
}
