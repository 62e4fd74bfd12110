using System.Collections;
using SkiaSharp;

namespace Kestrane.Game.Ui.Transitions;

/// <summary>Changes scenes behind a curtain that closes and opens softly.</summary>
public class Fader(string scene, double seconds, Ease ease, bool holdsInput) : Component
{
    FadeGroup curtain = null!;

    bool HoldsInput => holdsInput;

    /// <param name="scene">The scene that comes.</param>
    /// <param name="painting">What the curtain shows; a plain color where there is none.</param>
    /// <param name="color">That color, by default night.</param>
    /// <param name="seconds">How long the curtain takes to close, and again to open.</param>
    /// <returns>The curtain.</returns>
    public static Node Load(string scene, Painting? painting = null, SKColor? color = null, double seconds = 0.37) =>
        Hang("Fader", new(scene, seconds, Ease.OutQuad, holdsInput: false), painting, color ?? Palette.DeepNight);

    protected static Node Hang(string name, Fader fader, Painting? painting, SKColor color)
    {
        var canvas = Parts.Overlay(name, Layers.Curtain);
        var cloth = canvas.Part("Curtain", Fill());
        cloth.Add(new Image
        {
            Painting = painting,
            Color = painting is null ? color : Palette.White,
            CatchesTouches = fader.HoldsInput,
        });
        canvas.Add(fader);
        return cloth;
    }

    protected override void OnCreated()
    {
        curtain = Node.Add(new FadeGroup { Alpha = 0 });
        this.Run(Change());
    }

    // Over a scene that cannot be loaded the curtain opens again.
    IEnumerator Change()
    {
        var blocker = Node.Add<InputBlocker>();
        yield return curtain.FadeTo(1, seconds).Ease(ease).Unscaled();
        SceneLoad? load = null;
        Log.Guard("[Fader]", () => load = Scenes.Open(scene));
        yield return load;
        if (!HoldsInput)
            blocker.Destroy();
        yield return curtain.FadeTo(0, seconds).Ease(ease).Unscaled();
        Node.Destroy();
    }
}
