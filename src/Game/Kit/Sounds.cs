using Kestrane.Game.Foundation;

namespace Kestrane.Game.Kit;

/// <summary>Plays the game's short sounds by the names that they have in the content.</summary>
public static class Sounds
{
    const string SwitchKey = "sound_enabled";

    static readonly PerGame<SoundSource> source = new(() =>
    {
        var node = new Node("Sounds");
        node.Persist();
        return node.Add(new SoundSource { Mute = !IsEnabled });
    });

    /// <summary>Tells the name of each sound that is played, whether it can be heard or not.</summary>
    public static readonly Signal<string> OnPlay = new();

    /// <summary>The player's switch for all short sounds.</summary>
    public static bool IsEnabled
    {
        get => CPlayerPrefs.GetBool(SwitchKey, true);
        set
        {
            CPlayerPrefs.SetBool(SwitchKey, value);
            source.Value.Mute = !value;
        }
    }

    public static void Play(string name, float volume = 1, float pitch = 1)
    {
        OnPlay.Raise(name);
        source.Value.PlayOnce(Resources.Sound("Sounds/" + name), volume, pitch);
    }
}
