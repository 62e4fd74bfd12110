using System.Collections;

namespace Kestrane.Game.Ui.Audio;

/// <summary>Plays one track at a time, across scenes. A track fades out before the next goes on where it was left.</summary>
public static class Music
{
    const string SwitchKey = "music_enabled";

    static readonly PerGame<Player> player = new(() =>
    {
        var node = new Node("Music");
        node.Persist();
        return node.Add<Player>();
    });

    public enum Type
    {
        None,

        /// <summary>While levels are played.</summary>
        BG,

        /// <summary>On the home screen.</summary>
        Home,

        /// <summary>In the rooms of the story.</summary>
        Story,
    }

    /// <summary>The track requested last.</summary>
    public static Type CurrentType => player.Value.Type;

    /// <summary>The player's music setting.</summary>
    public static bool IsEnabled() => CPlayerPrefs.GetBool(SwitchKey, true);

    public static bool IsMuted() => !IsEnabled();

    /// <param name="enabled">The new setting.</param>
    /// <param name="apply">Whether the music follows now, not only from the next tune on.</param>
    public static void SetEnabled(bool enabled, bool apply = true)
    {
        CPlayerPrefs.SetBool(SwitchKey, enabled);
        if (apply)
            UpdateSetting();
    }

    /// <summary>Applies the player's music setting.</summary>
    public static void UpdateSetting()
    {
        if (IsEnabled())
            Play();
        else
            Stop();
    }

    /// <summary>Switches to a track, unless it is already playing.</summary>
    public static void Play(Type type) => player.Value.Change(type);

    /// <summary>Resumes the last track.</summary>
    public static void Play() => Play(CurrentType);

    public static void Stop() => player.Value.Source.Stop();

    /// <summary>Fades the music out below something that it would not go with, or in again.</summary>
    public static void Hush(bool isHushed) => player.Value.FadeTo(isHushed ? 0 : 1);

    sealed class Player : Component
    {
        readonly Dictionary<Type, double> places = [];
        Task<SoundClip?> loading = Task.FromResult<SoundClip?>(null);
        Routine? change;
        Type playing;

        public SoundSource Source { get; private set; } = null!;

        public Type Type { get; private set; }

        public Tween FadeTo(float volume) => Node.Drive(Source.Volume, volume, 0.5, now => Source.Volume = now);

        public void Change(Type next)
        {
            if (next == Type.None || (next == Type && (Source.IsPlaying || change is { IsOver: false })))
                return;
            Type = next;
            change?.Stop();
            change = this.Run(Steps());

            IEnumerator Steps()
            {
                // Loads are chained, so that waiting for the last waits for all.
                loading = loading.ContinueWith(_ => Resources.Sound($"Sounds/{next}Tune"), TaskScheduler.Default);
                if (Source.IsPlaying)
                    yield return FadeTo(0);
                yield return loading;
                places[playing] = Source.Place;
                (Source.Clip, playing) = (loading.Result, next);
                var place = places.GetValueOrDefault(next);
                Source.Volume = place > 0 ? 0 : 1; // From its middle it rises softly, or it would burst in.
                if (IsEnabled())
                    Source.Play(place);
                else
                    Source.Stop();
                FadeTo(1);
            }
        }

        // The content is disposed with the game, so loading must finish first.
        protected override void OnDestroyed() => loading.Wait();

        protected override void OnCreated() => Source = Node.Add(new SoundSource { IsMusic = true, Loop = true });
    }
}
