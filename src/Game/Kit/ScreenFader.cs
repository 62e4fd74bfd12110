using System.Collections;

namespace Kestrane.Game.Kit;

/// <summary>Changes scenes behind a curtain that closes and opens softly.</summary>
public sealed class ScreenFader : Component
{
    const double Seconds = 0.37;

    FadeGroup curtain = null!;
    string scene = "";

    /// <param name="scene">The scene that comes.</param>
    /// <param name="painting">What the curtain shows; plain night where there is none.</param>
    public static void Load(string scene, Painting? painting = null)
    {
        var canvas = Scenes.Active.Root.Canvas("Fader", Layers.Curtain);
        canvas.Persist();
        canvas.Part("Curtain", Fill()).Add(new Image
        {
            Painting = painting,
            Color = painting is null ? Palette.DeepNight : Palette.White,
            CatchesTouches = false,
        });
        canvas.Add(new ScreenFader { scene = scene, curtain = canvas.Add(new FadeGroup { Alpha = 0 }) });
    }

    protected override void OnCreated() => this.Run(Change());

    // Who sees the new scene may use it, even while the last of the curtain goes.
    IEnumerator Change()
    {
        var blocker = Node.Add<InputBlocker>();
        yield return curtain.FadeTo(1, Seconds).Unscaled();
        yield return Scenes.Load(scene);
        blocker.Destroy();
        yield return curtain.FadeTo(0, Seconds).Unscaled();
        Node.Destroy();
    }
}
