using System.Collections;
using SkiaSharp;

namespace Kestrane.Game.Ui.Transitions;

/// <summary>Changes scenes behind a curtain that closes and opens softly.</summary>
public sealed class Fader : Component
{
    FadeGroup curtain = null!;
    double seconds;
    string scene = "";
    Ease ease = Ease.OutQuad;
    bool holdsInput;

    /// <param name="scene">The scene that comes.</param>
    /// <param name="painting">What the curtain shows; a plain color where there is none.</param>
    /// <param name="color">That color, by default night.</param>
    /// <param name="seconds">How long the curtain takes to close, and again to open.</param>
    /// <param name="ease">How it moves in that time.</param>
    /// <param name="holdsInput">Whether the new scene must wait for the last of the curtain before it can be used.</param>
    /// <returns>The curtain.</returns>
    public static Node Load(
        string scene, Painting? painting = null, SKColor? color = null, double seconds = 0.37, Ease? ease = null,
        bool holdsInput = false)
    {
        var canvas = Parts.Overlay("Fader", Layers.Curtain);
        var cloth = canvas.Part("Curtain", Fill());
        cloth.Add(new Image
        {
            Painting = painting,
            Color = painting is null ? color ?? Palette.DeepNight : Palette.White,
            CatchesTouches = holdsInput,
        });
        var curtain = canvas.Add(new FadeGroup { Alpha = 0 });
        canvas.Add(new Fader
        {
            scene = scene,
            seconds = seconds,
            ease = ease ?? Ease.OutQuad,
            holdsInput = holdsInput,
            curtain = curtain,
        });
        return cloth;
    }

    protected override void OnCreated() => this.Run(Change());

    // Over a scene that cannot be loaded the curtain opens again.
    IEnumerator Change()
    {
        var blocker = Node.Add<InputBlocker>();
        yield return curtain.FadeTo(1, seconds).Ease(ease).Unscaled();
        SceneLoad? load = null;
        Log.Guard("[Fader]", () => load = Scenes.Load(scene));
        yield return load;
        if (!holdsInput)
            blocker.Destroy();
        yield return curtain.FadeTo(0, seconds).Ease(ease).Unscaled();
        Node.Destroy();
    }
}
