namespace Kestrane.Game.App.DevTools;

/// <summary>
/// Marks where scripts play the game. They do it from outside, as people do, so nothing of it stays in the scene.
/// </summary>
public sealed class TestsPlayer : Component
{
    protected override void OnEnabled() => Destroy();
}
