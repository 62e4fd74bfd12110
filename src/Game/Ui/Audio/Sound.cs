namespace Kestrane.Game.Ui.Audio;

/// <summary>Plays sound effects: the word game's by enum value, all others by their name in the content.</summary>
public static partial class Sound
{
    const string SwitchKey = "sound_enabled";

    static readonly PerGame<Player> player = new(() =>
    {
        var node = new Node("Sound");
        node.Persist();
        return node.Add<Player>();
    });

    static readonly float[] chime = [1, 4 / 3f, 3 / 2f, 2];

    // In half tones.
    static readonly int[] scale = [0, 2, 5, 7, 9];

    /// <summary>Raised with the name of each requested sound, even while muted.</summary>
    public static readonly Signal<string> OnPlay = new();

    public enum Button
    {
        Default,
    }

    /// <summary>The word game's sounds; each has its name in the content.</summary>
    public enum Others
    {
        Win,
        Incorrect,

        // One for each answer in quick succession.
        CorrectWordA,
        CorrectWordB,
        CorrectWordC,
        CorrectWordD,
        CorrectWordE,
        CorrectWordF,
        CorrectWordG,
        CorrectWordH,
        CorrectWord_I,
        CorrectWord_Final,

        // One for each letter of a traced word.
        LetterSelectA,
        LetterSelectB,
        LetterSelectC,
        LetterSelectD,
        LetterSelectE,
        LetterSelectF,
        LetterSelectG,
        MenuOpen,
        MenuExit,
        Hint,
        Shuffle,
        ExtraWord,
    }

    /// <summary>The player's sound setting.</summary>
    public static bool IsEnabled() => CPlayerPrefs.GetBool(SwitchKey, true);

    public static bool IsMuted() => !IsEnabled();

    public static void SetEnabled(bool enabled)
    {
        CPlayerPrefs.SetBool(SwitchKey, enabled);
        UpdateSetting();
    }

    /// <summary>Applies the player's sound setting, also to sounds that are playing.</summary>
    public static void UpdateSetting() => player.Value.Effects.Mute = player.Value.Looping.Mute = IsMuted();

    public static void Play(Others type, float volume = 1) => Play($"{type}", volume);

    /// <summary>
    /// The pitch of one of many bells that ring into each other. They climb in fourths and fifths, which sound well together and
    /// over every tune.
    /// </summary>
    public static float Chime(int place) => chime[place % chime.Length];

    /// <summary>The pitch of one of many notes that climb, in the scale of the tunes: 3 is a fifth higher, 5 an octave.</summary>
    public static float Climb(int steps) => MathF.Pow(2, steps / scale.Length + scale[steps % scale.Length] / 12f);

    public static void PlayButton(Button type = Button.Default) => Play($"Button{type}");

    /// <param name="name">The sound's name in the content.</param>
    /// <param name="volume">From 0 to 1.</param>
    /// <param name="pitch">2 is an octave higher.</param>
    public static void Play(string name, float volume = 1, float pitch = 1)
    {
        OnPlay.Raise(name);
        Play(Resources.Sound("Sounds/" + name), volume, pitch);
    }

    /// <summary>Plays any clip once, unless it has only just begun.</summary>
    public static void Play(SoundClip? clip, float volume = 1, float pitch = 1)
    {
        if (clip is not null && CanPlay(player.Value.Effects))
            player.Value.PlayOnce(clip, volume, pitch);
    }

    /// <summary>Whether a source may play now; logs the reason if not.</summary>
    public static bool CanPlay(SoundSource? source)
    {
        var obstacle =
            player.Value.IsPaused ? "skipped play because app is paused."
            : !source.IsAlive() ? "the source is missing."
            : player.Value.Effects.Mute ? "disabled in settings."
            : null;
        if (obstacle is not null)
            Log.Info($"Sound: {obstacle}");
        return obstacle is null;
    }

    sealed class Player : Component
    {
        // The ear takes copies that begin closer together for one sound that is far too loud.
        const double LeastGapSeconds = 0.03;

        readonly List<(SoundClip Clip, double Start)> justBegun = [];

        public SoundSource Effects { get; private set; } = null!;

        public SoundSource Looping { get; private set; } = null!;

        public bool IsPaused { get; private set; }

        public void PlayOnce(SoundClip clip, float volume, float pitch)
        {
            justBegun.RemoveAll(static sound => Time.UnscaledNow - sound.Start >= LeastGapSeconds);
            if (justBegun.Exists(sound => sound.Clip == clip))
                return;
            justBegun.Add((clip, Time.UnscaledNow));
            Effects.PlayOnce(clip, volume, pitch);
        }

        protected override void OnCreated()
        {
            Effects = Node.Add(new SoundSource { Mute = IsMuted() });
            Looping = Node.Add(new SoundSource { Mute = IsMuted() });
        }

        protected override void OnPause(bool paused) => IsPaused = paused;
    }
}
