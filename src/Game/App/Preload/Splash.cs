using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.App.Preload;

/// <summary>The first picture. It gives way to the loading screen as soon as that is ready.</summary>
sealed class Splash : Component
{
    public const string Name = "Splash";

    public static void Build(Node root)
    {
        var page = root.Canvas("Splash", turns: true);
        page.Landscape();
        page.Frame().Logo();
        page.Add<Splash>();
    }

    protected override void OnStart() => Scenes.LoadInBackground(SceneNames.Preload, allowActivation: true);
}
