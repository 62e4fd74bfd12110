using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.Movers;

/// <summary>Lets a pattern drift.</summary>
public sealed class ScrollingRawImage(Pattern pattern) : Component
{
    /// <summary>The share of the picture that passes in a sixtieth of a second.</summary>
    public Vector2 ScrollingSpeed { get; init; } = new(0.0005f);

    protected override void OnUpdate() =>
        pattern.Offset += ScrollingSpeed * Time.Steps * (pattern.Picture?.Size ?? default) * pattern.Zoom;
}
