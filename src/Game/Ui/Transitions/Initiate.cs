using SkiaSharp;

namespace Kestrane.Game.Ui.Transitions;

/// <summary>Begins a long way to another scene, which tells the player that something is being loaded.</summary>
public static class Initiate
{
    static readonly Ease damped = new(static part => 1.1f * (1 - MathF.Pow(11, -part)));

    /// <param name="scene">The scene that comes.</param>
    /// <param name="color">What covers the screen.</param>
    /// <param name="damp">How fast: the cover goes this share of its remaining way in a second, and a tenth beyond.</param>
    public static void Fade(string scene, SKColor color, float damp)
    {
        var curtain = Fader.Load(scene, color: color, seconds: Math.Log(11) / Math.Max(damp, 0.01f), ease: damped,
            holdsInput: true);
        curtain.Title("Loading ...", Top(160), 60);
        curtain.Picture("Icons/Feather", Top(400), 250);
    }
}
