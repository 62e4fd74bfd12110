/*
 * Sets each volume on the mixer and stores the same number in the preferences, unclamped; the
 * getters ask the mixer, which LoadVolumes fills from the stored values.
 */
namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>The volumes, from 0 to 1, stored in the preferences.</content>
public abstract partial class QVGameManager<T>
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
    /// Sets the mixer directly, so loading writes nothing back. A missing key gives full volume.
    /// </summary>
    static void LoadVolumes()
    {
        Mixer.Current.Volume = QVPrefs.GetFloat("SoundVolume", 1);
        Mixer.Current.EffectsVolume = QVPrefs.GetFloat("SfxVolume", 1);
        Mixer.Current.MusicVolume = QVPrefs.GetFloat("MusicVolume", 1);
    }
}
