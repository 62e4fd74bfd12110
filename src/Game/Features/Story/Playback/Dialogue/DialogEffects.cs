/*
 * Plays the visual and audible accents of a story scene on layers that the constructor builds
 * hidden under the nodes it is given. ApplySceneEffects reads a scene's settings and calls the
 * single triggers. Flash, lightning, vignette and darkness share Set, which stops running tweens,
 * sets the opacity and switches the node on or off. The darkness can also be faded with Darken and
 * handed to another parent with LeaveDarknessOn, so Reset has to bring it home before the next
 * episode.
 */
using Kestrane.Game.Features.Story.Playback.Episodes;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>
/// The dramatic layers of a scene: rain, darkness, vignette, shake, flash and thunder.
/// </summary>
public sealed partial class DialogEffects
{
    static readonly ParticleEffect drops = new()
    {
        Shapes = [new Sign("M15 1L9 23") { Pen = 0.7f }],
        Size = (60, 110),
        Colors = [0x90CFD4FF, 0x50CFD4FF],
        Rate = 150,
        Seconds = double.PositiveInfinity,
        Life = (0.25f, 0.45f),
        Direction = (254, 256),
        Speed = (1700, 2300),
    };

    readonly Node scenery;
    readonly Node rain;
    readonly Node shaken;
    readonly Image vignette;
    readonly Image flash;
    readonly Image lightning;
    readonly Node mapMarker;

    /// <param name="scenery">Takes the layers that lie below the panel.</param>
    /// <param name="sky">The backdrop, which rooms hide together with the lightning.</param>
    /// <param name="top">Takes the flash.</param>
    /// <param name="shaken">The panel.</param>
    internal DialogEffects(Node scenery, Node sky, Node top, Node shaken)
    {
        (this.scenery, this.shaken) = (scenery, shaken);
        rain = scenery.Part("Rain", at => at.Fill(top: -300, right: -150)).Add(new Particles(drops)).Node;
        rain.Hide();
        vignette = Layer(scenery, "Vignette", SKColors.White);
        vignette.Painting = new Vignette();
        Darkness = Layer(scenery, "Darkness", SKColors.Black);
        flash = Layer(top, "FlashOverlay", SKColors.White);
        lightning = sky.Picture("Story/Lightning", Middle(right: 370, up: 430), 560);
        lightning.Node.Hide();
        mapMarker = scenery.Picture("UI/star_icon", Middle(), 96).Node;
        mapMarker.Hide();
    }

    public Image Darkness { get; }

    public void ApplySceneEffects(SceneEffects effects)
    {
        // Durations and strengths of zero or less fall back to half a second and 5, so a scene may
        // set the flag alone.
        if (effects.screenShake)
            TriggerScreenShake(
                effects.shakeDuration > 0 ? effects.shakeDuration : 0.5, effects.shakeIntensity > 0 ? effects.shakeIntensity : 5);
        if (effects.flash)
            TriggerFlash(0.3);
        if (effects.thunder)
            TriggerThunder();
        // A scene with zero keeps the vignette of the scene before it; Reset clears it between
        // episodes.
        if (effects.vignette > 0)
            SetVignette(effects.vignette);
        SoundCues.Play("ambient", effects.ambientSound);
        SoundCues.Play("music", effects.musicTrack);
    }

    public void SetRain(bool isRaining) => rain.ActiveSelf = isRaining;

    public void SetDarkenEffect(bool enabled) => Darken(enabled ? 0.5f : 0, 0.5);

    public void TriggerScreenShake(double seconds, float intensity) =>
        shaken.ShakePosition(new(intensity), seconds, vibrato: 40, fades: false);

    public void TriggerFlash(double seconds) => LightUp(flash, seconds);

    /// <summary>
    /// The sound and a flash of 0.1 seconds come at once. At 0.15 seconds, when that flash is over,
    /// a longer flash, the bolt and a short shake follow together.
    /// </summary>
    public void TriggerThunder()
    {
        SoundCues.Play("SFX", "thunder");
        TriggerFlash(0.1);
        scenery.After(0.15, () =>
        {
            TriggerFlash(0.2);
            LightUp(lightning, 1.5);
            TriggerScreenShake(0.3, 8);
        });
    }

    public void SetVignette(float intensity) => Set(vignette, intensity);

    internal void Darken(float alpha, double seconds)
    {
        Darkness.StopTweens();
        // Switches the layer on before a fade to dark, but leaves it on during a fade to clear, or
        // it would vanish at once; the callback switches it off at the end.
        Darkness.Node.ActiveSelf |= alpha > 0;
        Darkness.FadeTo(alpha, seconds).Then(() => Darkness.Node.ActiveSelf = alpha > 0);
    }

    internal void BlackOut() => Set(Darkness, 1);

    /// <summary>Moves the darkness out of the box, so that it stays when the box is gone.</summary>
    internal void LeaveDarknessOn(Node canvas) => Darkness.Node.SetParent(canvas);

    internal void ClearDarkOverlay()
    {
        // Another parent means that LeaveDarknessOn was called; the darkness of a scene still on
        // show is left alone.
        if (Darkness.Node.Parent != scenery)
            Darken(0, 0.3);
    }

    /// <summary>Clears all that the last episode has left.</summary>
    internal void Reset()
    {
        Darkness.Node.SetParent(scenery);
        Set(Darkness, 0);
        SetVignette(0);
    }

    static Image Layer(Node parent, string name, SKColor color)
    {
        // Touches pass through, so a tap on a lit or dark layer still reaches the dialogue box.
        var layer = parent.Part(name, Fill()).Add(new Image { Color = color, CatchesTouches = false });
        Set(layer, 0);
        return layer;
    }

    static void LightUp(Image layer, double seconds)
    {
        // Set also stops a fade under way, so a second flash starts again from full.
        Set(layer, 1);
        layer.FadeTo(0, seconds).Then(layer.Node.Hide);
    }

    static void Set(Image layer, float alpha)
    {
        layer.StopTweens();
        // Alpha goes back to full first, so that the result depends on the argument and not on
        // what an earlier call or fade left. Values above 1 count as 1.
        layer.Color = layer.Color.WithAlpha(255).Fade(Math.Min(alpha, 1));
        layer.Node.ActiveSelf = alpha > 0;
    }
}
