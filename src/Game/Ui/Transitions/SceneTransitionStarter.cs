using SkiaSharp;

namespace Kestrane.Game.Ui.Transitions;

/// <summary>Changes scenes behind a colour.</summary>
public static class SceneTransitionStarter
{
    /// <param name="sceneName">The scene that comes.</param>
    /// <param name="color">What covers the screen.</param>
    /// <param name="speed">How fast it does; 1.4 takes 1.7 seconds each way.</param>
    /// <returns>The cover.</returns>
    public static Node Fade(string sceneName, SKColor color, float speed) =>
        new SceneTransitionFader(sceneName, speed).Start(color);
}
