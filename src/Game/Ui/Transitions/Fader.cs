using System.Collections;
using SkiaSharp;

namespace Kestrane.Game.Ui.Transitions;

/// <summary>Changes scenes behind a curtain that closes and opens softly.</summary>
public sealed class Fader : Component
{
    FadeGroup curtain = null!;
    double seconds;
    string scene = "";

    /// <param name="scene">The scene that comes.</param>
    /// <param name="painting">What the curtain shows; a plain color where there is none.</param>
    /// <param name="color">That color, by default night.</param>
    /// <param name="seconds">How long the curtain takes to close, and again to open.</param>
    /// <returns>The curtain.</returns>
    public static Node Load(string scene, Painting? painting = null, SKColor? color = null, double seconds = 0.37)
    {
        var canvas = Parts.Overlay("Fader", Layers.Curtain);
        var cloth = canvas.Part("Curtain", Fill());
        cloth.Add(new Image
        {
            Painting = painting,
            Color = painting is null ? color ?? Palette.DeepNight : Palette.White,
            CatchesTouches = false,
        });
        canvas.Add(new Fader { scene = scene, seconds = seconds, curtain = canvas.Add(new FadeGroup { Alpha = 0 }) });
        return cloth;
    }

    protected override void OnCreated() => this.Run(Change());

    // Who sees the new scene may use it, even while the last of the curtain goes.
    IEnumerator Change()
    {
        var blocker = Node.Add<InputBlocker>();
        yield return curtain.FadeTo(1, seconds).Unscaled();
        yield return Scenes.Load(scene);
        blocker.Destroy();
        yield return curtain.FadeTo(0, seconds).Unscaled();
        Node.Destroy();
    }
}
