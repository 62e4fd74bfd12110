namespace Kestrane.Game.Features.Story.Playback.Packs;

/// <summary>Covers the scene while the story waits for a pack. It goes with the scene, so whoever leaves can play on.</summary>
public static class StoryLoadingSpinner
{
    const float RotateDegreesPerSecond = 220;

    static readonly Sign arc = new("M12 3A9 9 0 1 1 3 12");
    static readonly PerGame<Node?> overlay = new(() => null);

    public static bool IsShowing => overlay.Value.IsAlive();

    public static void Show()
    {
        if (IsShowing)
            return;
        var canvas = overlay.Value = Scenes.Active.Root.Canvas(nameof(StoryLoadingSpinner), Layers.Curtain, turns: true);
        canvas.Dim(0.45f);
        canvas.Sign(arc, Middle(), 120).Node.TurnBy(-RotateDegreesPerSecond, 1).Ease(Ease.Linear).Climb().Unscaled().Restless();
    }

    public static void Hide() => overlay.Value?.Destroy();
}
