namespace Kestrane.Game.Core.Player.Providers;

/// <summary>Fills the empty slots of <see cref="GameServices"/> with the components of each scene that is loaded.</summary>
public static class GameServicesBootstrap
{
    public static void Start() => Scenes.OnLoaded.Add(static _ => RegisterServices());

    public static void RegisterServices()
    {
        foreach (var component in Find.All<Component>(inactiveToo: true))
        {
            GameServices.RegisterLevelProgress(component as ILevelProgressProvider);
            GameServices.RegisterOnDemandPacks(component as IOnDemandPackProvider);
            GameServices.RegisterSceneLoader(component as ISceneLoaderProvider);
            GameServices.RegisterAudioSettings(component as IAudioSettingsProvider);
        }
    }
}
