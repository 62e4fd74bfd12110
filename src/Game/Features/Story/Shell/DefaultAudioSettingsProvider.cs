using Kestrane.Game.Core.Player.Providers;

namespace Kestrane.Game.Features.Story.Shell;

/// <summary>Passes the story's switches on to its own music and voices, and to the rest of the game.</summary>
sealed class DefaultAudioSettingsProvider : IDefaultAudioSettingsProvider
{
    public void SetMusicEnabled(bool isEnabled)
    {
        MusicManager.Instance.SetMuted(!isEnabled);
        Music.SetEnabled(isEnabled);
    }

    public void SetSoundEnabled(bool isEnabled)
    {
        AudioManager.Instance.SetSoundEnabled(isEnabled);
        Sound.SetEnabled(isEnabled);
    }

    public void PlaySuspensefulCue() => MusicManager.Instance.PlaySuspensefulCue();

    public void StopSuspensefulCue() => MusicManager.Instance.StopSuspensefulCue();
}
