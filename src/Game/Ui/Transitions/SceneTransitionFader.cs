using SkiaSharp;

namespace Kestrane.Game.Ui.Transitions;

/// <summary>A colour that closes in on its goal ever more slowly, and holds all input meanwhile.</summary>
/// <param name="targetScene">The scene that comes.</param>
/// <param name="fadeDamp">The share of its remaining way that the colour goes in a second.</param>
public sealed class SceneTransitionFader(string targetScene, float fadeDamp)
    : Fader(targetScene, Math.Log(Reach) / Math.Max(fadeDamp, LeastDamp), damped, holdsInput: true)
{
    // It aims a tenth beyond whole and beyond clear; otherwise it would never arrive.
    const float FadeOutTargetAlpha = 1.1f;
    const float Reach = FadeOutTargetAlpha / (FadeOutTargetAlpha - 1);
    const float LeastDamp = 0.01f;

    static readonly Ease damped = new(static part => FadeOutTargetAlpha * (1 - MathF.Pow(Reach, -part)));

    /// <summary>Covers the screen, and opens it again once the scene is there.</summary>
    /// <returns>The cover.</returns>
    public Node Start(SKColor color) => Hang("StoryModeSceneFader", this, painting: null, color.WithAlpha(255));
}
