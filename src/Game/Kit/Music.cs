using System.Collections;
using Kestrane.Game.Foundation;

namespace Kestrane.Game.Kit;

/// <summary>Plays one tune at a time, from scene to scene. It fades out before the next one begins.</summary>
public static class Music
{
    const string SwitchKey = "music_enabled";

    static readonly PerGame<Player> player = new(() =>
    {
        var node = new Node("Music");
        node.Persist();
        return node.Add<Player>();
    });

    /// <summary>The player's switch for all music.</summary>
    public static bool IsEnabled
    {
        get => CPlayerPrefs.GetBool(SwitchKey, true);
        set
        {
            CPlayerPrefs.SetBool(SwitchKey, value);
            player.Value.Resume();
        }
    }

    public static void Play(string tune) => player.Value.Change(tune);

    sealed class Player : Component
    {
        SoundSource source = null!;
        string tune = "";
        Task<SoundClip?> loading = Task.FromResult<SoundClip?>(null);

        public void Change(string next)
        {
            if (tune == next)
                return;
            tune = next;
            this.StopRoutines();
            this.Run(Steps());

            IEnumerator Steps()
            {
                // Behind the one before, so that whoever waits for the last waits for all.
                loading = loading.ContinueWith(_ => Resources.Sound("Sounds/" + next), TaskScheduler.Default);
                if (source.IsPlaying)
                    yield return source.Change(static source => source.Volume, static (source, volume) => source.Volume = volume, 0, 0.5);
                yield return loading;
                source.Clip = loading.Result;
                source.Volume = 1;
                Resume();
            }
        }

        public void Resume()
        {
            if (IsEnabled)
                source.Play();
            else
                source.Stop();
        }

        // The content closes with the game.
        protected override void OnDestroyed() => loading.Wait();

        protected override void OnCreated() => source = Node.Add(new SoundSource { IsMusic = true, Loop = true });
    }
}
