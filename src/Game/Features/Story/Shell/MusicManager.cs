/*
 * Plays one suspense clip in place of the ordinary music, which is hushed until the clip's source
 * falls silent.
 */
using System.Collections;

namespace Kestrane.Game.Features.Story.Shell;

/// <summary>Plays the suspense cue of cliffhangers.</summary>
public sealed class MusicManager : Singleton<MusicManager>
{
    SoundSource suspenseSource = null!;

    public void SetMuted(bool muted) => suspenseSource.Mute = muted;

    public void PlaySuspensefulCue()
    {
        // A muted cue must not hush the music, or the player would hear neither.
        if (suspenseSource.Mute)
            return;
        suspenseSource.Play();
        Music.Hush(true);
        this.Run(Steps());

        IEnumerator Steps()
        {
            // Waiting for the source, not for a fixed time, also brings the music back after
            // StopSuspensefulCue.
            yield return Wait.Until(() => !suspenseSource.IsPlaying);
            Music.Hush(false);
        }
    }

    public void StopSuspensefulCue() => suspenseSource.Stop();

    protected override void OnCreated()
    {
        base.OnCreated();
        suspenseSource = Node.Add(new SoundSource { IsMusic = true, Clip = Resources.Sound("Sounds/Suspense") });
    }
}
