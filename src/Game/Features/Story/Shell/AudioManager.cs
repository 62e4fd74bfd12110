namespace Kestrane.Game.Features.Story.Shell;

/// <summary>The story's own switch for sounds.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    public bool IsSoundEnabled { get; private set; } = true;

    public void SetSoundEnabled(bool enabled) => IsSoundEnabled = enabled;
}
