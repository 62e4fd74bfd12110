/*
 * Carries the three volumes between the Mixer, which the getters read, and QVPrefs, which each
 * setter writes as well; BeginSound brings the saved values back into the Mixer.
 */
using Kestrane.Game.Foundation;

namespace Kestrane.Game.Startup;

/// <content>How loud the game is, from 0 to 1; kept from run to run.</content>
public sealed partial class QVGameManager
{
    public float SoundVolume
    {
        get => Mixer.Current.Volume;
        set => QVPrefs.SetFloat("SoundVolume", Mixer.Current.Volume = value);
    }

    public float SfxVolume
    {
        get => Mixer.Current.EffectsVolume;
        set => QVPrefs.SetFloat("SfxVolume", Mixer.Current.EffectsVolume = value);
    }

    public float MusicVolume
    {
        get => Mixer.Current.MusicVolume;
        set => QVPrefs.SetFloat("MusicVolume", Mixer.Current.MusicVolume = value);
    }

    /// <summary>
    /// Sets the Mixer directly, so the default of 1 for a volume never saved is not itself written
    /// to QVPrefs.
    /// </summary>
    static void BeginSound()
    {
        Mixer.Current.Volume = QVPrefs.GetFloat("SoundVolume", 1);
        Mixer.Current.EffectsVolume = QVPrefs.GetFloat("SfxVolume", 1);
        Mixer.Current.MusicVolume = QVPrefs.GetFloat("MusicVolume", 1);
    }
}
