using SkiaSharp;

namespace Kestrane.Game.Dormant.Ui.Transitions;

/// <summary>
/// Changes scenes behind a cover that tells the player that something is being loaded. The game uses <c>Fader</c>.
/// </summary>
public static class Initiate
{
    /// <inheritdoc cref="SceneTransitionStarter.Fade"/>
    public static void Fade(string sceneName, SKColor color, float speed)
    {
        var cover = SceneTransitionStarter.Fade(sceneName, color, speed);
        cover.Picture("Sprites/Items/Cat/Cat", Middle(up: 120), 280).Node.Pulse().Restless();
        cover.Title("Loading ...", Middle(up: -110), 70);
    }

    [DebugOption("Story", "Reload Scene Behind a Cat")]
    static void Reload() => Fade(Scenes.Active.Name, Scenes.TransitionColor, Scenes.TransitionSpeed);
}
