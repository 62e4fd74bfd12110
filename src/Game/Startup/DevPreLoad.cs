namespace Kestrane.Game.Startup;

/// <summary>Stands in every scene that needs a started game: opened without one, it starts the game first.</summary>
public sealed class DevPreLoad : Component
{
    protected override void OnCreated()
    {
        if (Find.Named(PreloadScene.AppName) is null)
            Scenes.Load(PreloadScene.Name);
    }
}
