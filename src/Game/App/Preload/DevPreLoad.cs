using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.App.Preload;

/// <summary>Lets a scene that needs a started game be opened first: the game then starts instead.</summary>
static class DevPreLoad
{
    public static Action<Node> Guard(Action<Node> build) =>
        root =>
        {
            if (Find.Named(PreloadScene.AppName) is null)
                Scenes.Open(SceneNames.Preload);
            else
                build(root);
        };
}
