using SkiaSharp;

namespace Kestrane.Game.Ui.Transitions;

/// <summary>Changes scenes behind a colour that closes in on its goal ever more slowly, and holds all input meanwhile.</summary>
public static class SceneTransitionStarter
{
    // The cover aims a tenth beyond whole and beyond clear; otherwise it would never arrive.
    const float FadeOutTargetAlpha = 1.1f;
    const float Reach = FadeOutTargetAlpha / (FadeOutTargetAlpha - 1);
    const float LeastSpeed = 0.01f;

    static readonly Ease damped = new(static part => FadeOutTargetAlpha * (1 - MathF.Pow(Reach, -part)));

    /// <param name="sceneName">The scene that comes.</param>
    /// <param name="color">What covers the screen.</param>
    /// <param name="speed">The share of its remaining way that the cover goes in a second.</param>
    /// <returns>The cover.</returns>
    public static Node Fade(string sceneName, SKColor color, float speed) =>
        Fader.Load(sceneName, color: color.WithAlpha(255), seconds: Math.Log(Reach) / Math.Max(speed, LeastSpeed), ease: damped,
            holdsInput: true);
}
