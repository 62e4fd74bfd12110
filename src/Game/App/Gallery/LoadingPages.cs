/*
 * Shows the loading screen in its two forms for a while, and loads the gallery scene anew to show
 * a change of scenes.
 */
namespace Kestrane.Game.App.Gallery;

/// <summary>What players see while something is on its way.</summary>
static class LoadingPages
{
    [GalleryPage("Loading")]
    static void Loading(Node page)
    {
        var loading = page.Part("Loading", Fill()).Add<LoadingScreen>();
        page.Button(Skin.Gold, "Something slow", Top(140), () => Wait(loading.SetActiveStatus), 760);
        page.Button(Skin.Violet, "Something quick", Top(380), () => Wait(loading.SetBackgroundOnlyVisible), 760);
        page.Button(Skin.Green, "Another scene", Top(620), () => Scenes.Load(GalleryScene.Name, "from", "Loading"), 760);
        // The buttons need the loading screen for their actions, so it is made before them and
        // must be raised to cover them.
        loading.Node.BringToFront();

        void Wait(Action<bool> show)
        {
            show(true);
            page.After(3, () => show(false));
        }
    }
}
